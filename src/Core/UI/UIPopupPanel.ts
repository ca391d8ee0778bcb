import { device } from '#engine/Device/Device';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { UIMrg } from '../Manager/UIMrg';
import type { UIComponent } from './UIComponent';
import { UIPanel } from './UIPanel';

/** Milliseconds for which a new popup stays open: a touch that ends so soon was not meant for it. */
const SURPRISE = 300;

/** A popup that closes when a touch ends outside its content, the node "root". */
export class UIPopupPanel<Data = null> extends UIPanel<Data> {
  private readonly hotRects: UIComponent[] = [];
  private openedAt = 0;

  override show(): void {
    if (!this.isShow) this.openedAt = device.nature.now();
    super.show();
  }

  /** A touch that ends inside this component's view does not close the popup. */
  addHotRect(component: UIComponent): void {
    this.hotRects.push(component);
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || device.nature.now() - this.openedAt < SURPRISE) return;
    const point = event.location;
    if (this.hotRects.some(com => com.isValid && com.view.worldBox().contains(point))) return;
    const root = this.getNode('root');
    if (!root) return;
    if (!root.boundingBox().contains(root.parent!.toLocal(point))) UIMrg.close(this);
  }
}
