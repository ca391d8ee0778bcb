/*
 * Writes the time that an event has left into a label, anew at each update. The event is looked up
 * by its type every time, so a changed end shows without any call from outside.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import type { ActivityType } from '../../../../Config/Ids/ActivityType';
import { ActivityMrg } from '../../../../Manager/ActivityMrg';

const TIME_LEFT = 203004;

/** How long an event still runs. */
export class EventTimeCom extends UIComponent {
  private readonly txtTimeLeft = this.part(Label, 'txtTimeLeft');

  constructor(
    view: Node,
    private readonly type: ActivityType,
  ) {
    super(view);
  }

  protected override onUpdate(): void {
    const event = ActivityMrg.ins.getActivityInfo(this.type);
    // Without such an event the label keeps its last text.
    if (!event) return;
    // Counted against the server's time, so a wrong clock on the device doesn't matter.
    const n = DateTimeUtils.formatCountdown(event.et - TimeMrg.serverTime, 4);
    this.txtTimeLeft.text = LangCfg.ins.getContent(TIME_LEFT, { n });
  }
}
