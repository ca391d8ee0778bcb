import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    HealthPanel: HealthPanel;
  }
}

/** The advice on playing in measure, as a screen of its own. */
export class HealthPanel extends UIPanel {
  static override readonly RES = new UIViewRes('HealthView', 'Loading', UILayer.MainLayer);

  static {
    ClassUtils.register('HealthPanel', this);
  }
}
