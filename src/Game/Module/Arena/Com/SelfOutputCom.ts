import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { throb } from '#engine/Motion/throb';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { type ArenaState, JADE_WINDOW } from '../../../Protocol/Arena';
import { chooseRival } from '../chooseRival';

/** After this time there is something to collect. */
const FIRST_JADE = DateTimeUtils.Minute2Millisecond;
const OUTPUT = 'Background/output';

/** The player's own wages. A player without a place on the ladder is asked to fight for one. */
export class SelfOutputCom extends UIComponent {
  private grade = 0;
  private isMember = false;
  /** Jade that the server has counted. */
  private jade = 0;
  private since = 0;
  private readonly flag = this.node(`${OUTPUT}/ndFlag`);

  protected override onInit(): void {
    throb(this.flag, 0.8);
    this.part(ProgressBar, `${OUTPUT}/progressBar`).progress = 0;
    this.onClick('Background', this.onTouchHandler);
    this.follow(GameClient.ins, replyTo(Command.ArenaJadeResp), this.onJade);
  }

  setData({ grade, jade, jnc, jnt }: ArenaState): void {
    this.grade = grade;
    this.jade = jade;
    this.setState(jnc, jnt);
  }

  /** Jade an hour, and since when it has been gathering. */
  setState(jnc: number, jnt: number): void {
    this.isMember = jnc > 0;
    this.since = jnt;
    this.part(Label, `${OUTPUT}/layout/txtValue`).text = say('{n}/小时', { n: jnc });
    this.node(OUTPUT).active = this.isMember;
    this.node('Background/txtParticipate').active = !this.isMember;
    this.onUpdate();
  }

  private get gathered(): number {
    return this.since > 0 ? Math.min(TimeMrg.serverTime - this.since, JADE_WINDOW) : 0;
  }

  private get isCollectable(): boolean {
    return this.isMember && (this.jade > 0 || this.gathered > FIRST_JADE);
  }

  protected override onUpdate(): void {
    const time = this.gathered;
    this.part(ProgressBar, `${OUTPUT}/progressBar`).progress = time / JADE_WINDOW;
    this.part(Label, `${OUTPUT}/progressBar/txtTime`).text = DateTimeUtils.formatCountdown(time, 3);
    this.flag.active = this.isCollectable;
  }

  private onTouchHandler(): void {
    if (this.isCollectable) GameClient.ins.send(Command.ArenaJadeReq);
    else if (!this.isMember && this.grade > 0) chooseRival(this.grade);
  }

  private onJade({ jade }: Pick<ArenaState, 'jade'>): void {
    this.jade = jade;
    this.since = TimeMrg.serverTime;
    this.onUpdate();
  }
}
