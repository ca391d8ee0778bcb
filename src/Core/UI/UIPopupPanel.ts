import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { UIMrg } from '../Manager/UIMrg';
import type { UIComponent } from './UIComponent';
import { UIPanel } from './UIPanel';

/** A popup that closes when a touch ends outside its content, the node "root". */
export class UIPopupPanel<Data = null> extends UIPanel<Data> {
  private readonly hotRects: UIComponent[] = [];

  /** A touch that ends inside this component's view does not close the popup. */
  addHotRect(component: UIComponent): void {
    this.hotRects.push(component);
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End) return;
    const point = event.location;
    if (this.hotRects.some(com => com.isValid && com.view.worldBox().contains(point))) return;
    const root = this.getNode('root');
    if (!root) return;
    if (!root.boundingBox().contains(root.parent!.toLocal(point))) UIMrg.close(this);
  }
}
