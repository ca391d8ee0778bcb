import { UILayer } from '../../../Core/UI/UILayer';
import { UIPanel } from '../../../Core/UI/UIPanel';
import { UIViewRes } from '../../../Core/UI/UIViewRes';
import { ClassUtils } from '../../../Core/Utils/ClassUtils';

/** The advice on playing in measure, as a screen of its own. */
export class HealthPanel extends UIPanel {
  static override readonly RES = new UIViewRes('HealthView', 'Loading', UILayer.MainLayer);

  static {
    ClassUtils.register('HealthPanel', this);
  }
}
