import { runSafely } from '#engine/Base/reportError';
import { ClipPlayer } from '#engine/Motion/ClipPlayer';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Alignment } from '#engine/Widgets/Alignment';
import { SoundMrg } from '../Manager/SoundMrg';
import { UIMrg } from '../Manager/UIMrg';
import { UIEvent } from './Event/UIEvent';
import { UIComponent } from './UIComponent';
import type { UILayer } from './UILayer';
import type { UIViewRes } from './UIViewRes';

/**
 * A screen or popup. `UIMrg` creates one for each class on first use, from the view that the static `RES` names, and
 * passes it a data record whenever it is shown.
 */
export class UIPanel<Data = null> extends UIComponent {
  static readonly RES: UIViewRes;

  layer!: UILayer;
  /** Whether the panel detaches its view itself, after a closing animation. */
  effect = false;
  private data: Data | null = null;

  /** Receives the new record while `getData` still returns the previous one. */
  protected onDataChanged(_data: Data | null): void {}

  setData(data: Data | null): void {
    // Even if the hook fails, the panel's buttons must use the new record.
    runSafely(() => this.onDataChanged(data));
    this.data = data;
  }

  getData(): Data | null {
    return this.data;
  }

  setLayer(layer: UILayer): void {
    this.layer = layer;
  }

  override show(): void {
    if (this.isShow) return;
    const clips = this.view.getComponent(ClipPlayer);
    if (clips?.defaultClip) clips.play();
    this.view.getComponent(Alignment)?.updateAlignment();
    super.show();
    this.emit(UIEvent.Show);
  }

  override close(): void {
    if (!this.isShow) return;
    this.removeDelayCall(this.closeSelf);
    super.close();
    this.emit(UIEvent.Close);
  }

  /** Makes a node close the panel: "root/btnClose", "bottom/btnExit". */
  protected closeBy(path: string): void {
    this.node(path).on(TouchType.End, this.onTouchCloseHandler, this);
  }

  /** Closes the panel after some seconds, unless it is closed earlier. */
  protected closeAfter(seconds: number): void {
    this.delayCall(seconds, this.closeSelf);
  }

  protected closeSelf(): void {
    UIMrg.close(this);
  }

  /** What close buttons do. */
  onTouchCloseHandler(): void {
    this.closeSelf();
    SoundMrg.click();
  }
}

/** A panel with any kind of data. */
export type AnyPanel = UIPanel<any>;
