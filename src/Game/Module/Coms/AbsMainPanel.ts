import { UIPanel } from '#core/UI/UIPanel';
import { glide } from '#engine/Motion/glide';
import { stopTweens, tween } from '#engine/Motion/Tween';

/** Seconds in which one screen gives way to the next. */
const FADE_TIME = 0.1;

/** A screen of the main tab bar. It fades in, and out again before it leaves the scene. */
export abstract class AbsMainPanel<Data = null> extends UIPanel<Data> {
  protected override onInit(): void {
    this.effect = true;
  }

  protected override onShow(): void {
    // It may be shown again before it has faded out.
    this.view.opacity = 0;
    glide(this.view, FADE_TIME, { opacity: 255 });
  }

  protected override onClose(): void {
    stopTweens(this.view);
    tween(this.view)
      .to(FADE_TIME, { opacity: 0 })
      .call(() => this.onEffectClose())
      .start();
  }

  protected onEffectClose(): void {
    this.view.removeFromParent();
  }
}
