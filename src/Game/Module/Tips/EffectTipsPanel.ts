/*
 * Darkens the game and places a loaded effect prefab at the position given in the data. The prefab
 * loads asynchronously, so its arrival is checked against what the panel shows by then. Closing
 * resets the mask and destroys the effects, which leaves the panel empty for its next use.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { assets } from '#engine/Assets/assets';
import { glide } from '#engine/Motion/glide';
import type { EffectTipsVO } from './Vo/EffectTipsVO';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    EffectTipsPanel: EffectTipsPanel;
  }
}

/** Plays an effect in front of the darkened game, until the code closes it. */
export class EffectTipsPanel extends UIPanel<EffectTipsVO> {
  static override readonly RES = new UIViewRes('EffectTipsView', 'Tips', UILayer.TipsLayer);

  private readonly mask = this.node('mask');
  private readonly root = this.node('root');
  private readonly txtContinue = this.node('txtContinue');

  static {
    ClassUtils.register('EffectTipsPanel', this);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
  }

  protected override onShow(): void {
    const vo = this.getData();
    // Starts from full brightness, so that the mask fades in over 0.2 seconds. Without data
    // nothing is loaded and the panel closes itself after 0.1 seconds.
    this.hide();
    if (!vo) {
      this.closeAfter(0.1);
      return;
    }
    this.root.setPosition(vo.location.x, vo.location.y);
    glide(this.mask, 0.2, { opacity: vo.opacity });
    assets.load('prefab', vo.url, (_error, prefab) => {
      // The effect may come when another one is wanted, or none.
      if (prefab && this.isShow && this.getData() === vo) this.root.addChild(prefab.instantiate());
    });
  }

  protected override onClose(): void {
    this.hide();
    // Loops over a copy, because destroying a child may take it out of the list being walked.
    for (const effect of [...this.root.children]) effect.destroy();
  }

  private hide(): void {
    glide(this.mask, 0, { opacity: 0 });
    this.txtContinue.opacity = 0;
  }
}
