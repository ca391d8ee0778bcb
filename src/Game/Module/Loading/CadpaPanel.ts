import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    CadpaPanel: CadpaPanel;
  }
}

/** For which age the game is made. */
export class CadpaPanel extends UIPanel {
  static override readonly RES = new UIViewRes('CadpaView', 'Loading', UILayer.PopLayer);

  static {
    ClassUtils.register('CadpaPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End) UIMrg.close(this);
  }
}
