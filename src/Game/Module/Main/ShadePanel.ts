import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ShadePanel: ShadePanel;
  }
}

/** Keeps every touch from the screens while the game is busy with something of its own. */
export class ShadePanel extends UIPanel {
  static override readonly RES = new UIViewRes('ShadeView', 'Main', UILayer.ShadeLayer);

  static {
    ClassUtils.register('ShadePanel', this);
  }

  static show(): void {
    UIMrg.show(ShadePanel);
  }

  static close(): void {
    UIMrg.close(ShadePanel);
  }
}
