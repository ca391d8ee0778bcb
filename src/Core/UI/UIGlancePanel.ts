import type { Vec2 } from '#engine/Math/Vec2';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { UIMrg } from '../Manager/UIMrg';
import { ComUtils } from '../Utils/ComUtils';
import { UIPanel } from './UIPanel';

/** A popup that any touch closes. Normally the touch also reaches what lies beneath. */
export class UIGlancePanel<Data = null> extends UIPanel<Data> {
  /** Whether a touch that starts here also reaches the nodes beneath. */
  protected letsThrough(point: Vec2): boolean {
    return this.view.worldBox().contains(point);
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.Start) {
      const goesOn = this.letsThrough(event.location);
      ComUtils.setSwallowTouches(this.view, !goesOn);
      if (goesOn) UIMrg.close(this);
    } else if (event.type === TouchType.End) {
      UIMrg.close(this);
    }
  }
}
