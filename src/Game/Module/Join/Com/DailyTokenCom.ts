import { SoundMrg } from '#core/Manager/SoundMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { Constant } from '../../../Config/Ids/Constant';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { TeamMrg } from '../../../Manager/TeamMrg';

/** The place of the daily limit among the values of `Constant.CoopTokens`. */
const DAILY = 3;
/** Hours, minutes and seconds. */
const CLOCK = 3;

/** Gives the co-op tokens of the day, one after a while. It says how many are left, or when the next one comes. */
export class DailyTokenCom extends UIComponent {
  private readonly button = this.part(Button);
  private readonly txtTime = this.part(Label, 'txtTime');
  private readonly txtCount = this.part(RichText, 'txtCount');

  protected override onInit(): void {
    this.on(TouchType.End, this.onTouchHandler, this);
    this.follow(TeamMrg.ins, MrgEvent.TeamTokenChange, this.refresh);
  }

  protected override onShow(): void {
    this.refresh();
  }

  protected override onUpdate(): void {
    const isWaiting = this.left > 0 && this.wait > 0;
    if (isWaiting) this.txtTime.text = DateTimeUtils.formatCountdown(this.wait, CLOCK);
    if (isWaiting !== this.txtTime.node.active) this.refresh();
  }

  /** Tokens that can still be taken today. */
  private get left(): number {
    const { token } = TeamMrg.ins;
    return token ? ConstantCfg.ins.getValue(Constant.CoopTokens, DAILY) - token.c : 0;
  }

  /** Milliseconds until the next one. */
  private get wait(): number {
    return (TeamMrg.ins.token?.nt ?? 0) - TimeMrg.serverTime;
  }

  private refresh(): void {
    const { left, wait } = this;
    const isWaiting = left > 0 && wait > 0;
    const isReady = left > 0 && !isWaiting;
    this.txtCount.text = say(
      '<b><outline width=3 color=#000000>今日剩余<color=#00ff00>{n}</c>次</outline></b>',
      { n: left },
    );
    this.txtTime.text = isWaiting ? DateTimeUtils.formatCountdown(wait, CLOCK) : '';
    this.txtTime.node.active = isWaiting;
    this.txtCount.node.active = !isWaiting;
    this.node('Background/redot').active = isReady;
    this.button.interactable = isReady;
    ComUtils.setGray(this.node('Background'), !isReady);
  }

  private onTouchHandler(): void {
    if (!this.button.interactable) return;
    TeamMrg.ins.receiveToken();
    SoundMrg.click();
  }
}
