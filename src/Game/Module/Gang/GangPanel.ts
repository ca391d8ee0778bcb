/*
 * Runs the guild hall popup. onInit builds the parts and wires the buttons and the events of
 * GangMrg and TaskMrg; from then on an event redraws only the part it concerns. The panel holds no
 * guild data of its own: the handlers read GangMrg.ins or get the value with the event. Showing it
 * calls for fresh info and bargain time, and draws rank and red dots at once from what is already
 * held. Losing the guild closes it.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { TaskMrg } from '../../Manager/TaskMrg';
import { GUILD_RANKS } from '../../Protocol/Gang';
import { RulesCom } from '../Coms/Button/RulesCom';
import { ExpoCom } from './Com/Hall/ExpoCom';
import { GuildSignCom } from './Com/Hall/GuildSignCom';
import { HearthCom } from './Com/Hall/HearthCom';
import { NookCom } from './Com/Hall/NookCom';
import { NOOKS } from './Com/Hall/nooks';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangPanel: GangPanel;
  }
}

const CONTENT = 'scrollView/view/content';
const COUNTDOWN = `${CONTENT}/bargain/title`;

/** The hall of the player's guild: who is there, and the ways to all that its members do together. */
export class GangPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangView', 'Gang', UILayer.PopLayer);

  /**
   * Built during construction, before the body of onInit can use it. Each nook's name is also the
   * name of its node under the content, so the two must be changed together.
   */
  private readonly nooks = NOOKS.map(nook =>
    this.addCom(NookCom.create(this.node(`${CONTENT}/${nook.name}`), nook)),
  );

  static {
    ClassUtils.register('GangPanel', this);
  }

  protected override onInit(): void {
    this.addCom(GuildSignCom.create(this.node('info')));
    this.addCom(HearthCom.create(this.node('hearth')));
    this.addCom(ExpoCom.create(this.node(`${CONTENT}/boss/actor`))).setModel(GangMrg.BossModel);
    this.closeBy('bottom/btnExit');
    this.addCom(RulesCom.create(this.node('info/btnDetails'), '公会领地', FeatureId.Guild));
    this.onClick('btnRank', this.onTouchRankHandler);
    const guild = GangMrg.ins;
    this.follow(guild, MrgEvent.GangLeave, this.closeSelf);
    this.follow(guild, MrgEvent.GangInfoChange, this.onGangRankChangeHandler);
    this.follow(guild, MrgEvent.GangRankChange, this.onGangRankChangeHandler);
    this.follow(guild, MrgEvent.BargainTimeChange, this.onBargainTimeHandler);
    this.follow(guild, MrgEvent.RedDotStateChange, this.onRedDotStateChangeHandler);
    this.follow(TaskMrg.ins, MrgEvent.RedDotStateChange, this.onRedDotStateChangeHandler);
  }

  /** Also when the player comes back from a nook, where the guild may have reached another level. */
  protected override onDataChanged(): void {
    GangMrg.ins.upRank();
  }

  protected override onShow(): void {
    GangMrg.ins.upInfo();
    GangMrg.ins.upBargainTime();
    this.onGangRankChangeHandler();
    this.onRedDotStateChangeHandler();
  }

  /**
   * Serves both rank and info events as well as onShow. Without info the label keeps its text
   * until an event brings some.
   */
  private onGangRankChangeHandler(): void {
    const { info } = GangMrg.ins;
    if (!info) return;
    // A missing rank becomes 0, which lies outside the range below: 0 and GUILD_RANKS + 1 both
    // read as unranked, while 1 and GUILD_RANKS itself still get a place.
    const { myRank: n = 0 } = info;
    const isRanked = n >= 1 && n <= GUILD_RANKS;
    this.part(Label, 'btnRank/rank/txtRank').text = isRanked ? say('第{n}名', { n }) : say('未上榜');
  }

  private onRedDotStateChangeHandler(): void {
    for (const nook of this.nooks) nook.checkReddot();
  }

  /**
   * A quarter of a day left gives 0.25 - 1 = -0.75, so three quarters of the dial are filled; a
   * full day gives 0 and no time left gives -1.
   */
  private onBargainTimeHandler(left: number): void {
    this.part(Label, `${COUNTDOWN}/txtTime`).text = DateTimeUtils.formatCountdown(left, 3);
    // Below zero the dial fills the other way round: it shows how much of the day is over.
    this.part(Sprite, `${COUNTDOWN}/timer/imgtime`).fillRange = left / DateTimeUtils.Day2Millisecond - 1;
  }

  private onTouchRankHandler(): void {
    UIMrg.show('GangRankPanel');
  }
}
