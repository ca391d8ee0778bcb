import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';

const TIME_LEFT = 203004;

/** How long an event or an offer still runs. */
export class TimeLeftCom extends UIComponent {
  private readonly txtTimeLeft = this.part(Label, 'txtTimeLeft');

  constructor(
    view: Node,
    /** Gives the server's time at the end, if there is one. */
    private readonly end: () => number | undefined,
  ) {
    super(view);
  }

  protected override onUpdate(): void {
    const end = this.end();
    if (end === undefined || !this.view.live) return;
    const n = DateTimeUtils.formatCountdown(end - TimeMrg.serverTime, 4);
    this.txtTimeLeft.text = LangCfg.ins.getContent(TIME_LEFT, { n });
  }
}
