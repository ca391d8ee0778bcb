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
 * A screen or popup. The UI manager makes one of each class, on first use, from the view that the class's
 * static `RES` names, and hands it a data record on every show.
 */
export class UIPanel<Data = null> extends UIComponent {
  static readonly RES: UIViewRes;

  layer!: UILayer;
  /** The panel detaches its own view, after a closing animation. */
  effect = false;
  private data: Data | null = null;

  /** Hears the new record while `getData` still gives the one before. */
  protected onDataChanged(_data: Data | null): void {}

  setData(data: Data | null): void {
    // Whatever becomes of the old record, the panel's buttons act on the new one.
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

  /** Makes a node the way out: "root/btnClose", "bottom/btnExit". */
  protected closeBy(path: string): void {
    this.node(path).on(TouchType.End, this.onTouchCloseHandler, this);
  }

  /** Closes the panel after so many seconds, unless it is closed before. */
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

/** A panel whatever its data. */
export type AnyPanel = UIPanel<any>;
