import { ResMrg } from '#core/Manager/ResMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArenaCfg } from '../../Config/ArenaCfg';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { ArenaMrg } from '../../Manager/ArenaMrg';
import type { ArenaStanding, ArenaState } from '../../Protocol/Arena';
import { ArenaTask, LADDER_PLACES, TaskState } from '../../Protocol/Arena';
import { RulesCom } from '../Coms/Button/RulesCom';
import { CurrencyCom } from '../Coms/Currency/CurrencyCom';
import { ArenaMineItemCom } from './Com/ArenaMineItemCom';
import { SelfOutputCom } from './Com/SelfOutputCom';
import { chooseRival } from './chooseRival';
import { tasksOf } from './Vo/ArenaTaskVo';
import { fillPlaces } from './Vo/emptyPlace';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaPanel: ArenaPanel;
  }
}

/** The arena's hall: the best of the ladder on their pedestals, the player's grade and wages, and the way to a fight. */
export class ArenaPanel extends UIPanel {
  static override readonly RES = new UIViewRes('ArenaView', 'Arena', UILayer.PopLayer);

  /** Shared with the arena's other screens, which change it in place. */
  private state: ArenaState | null = null;

  private readonly places = Array.from({ length: LADDER_PLACES }, (_, index) =>
    this.addCom(ArenaMineItemCom.create(this.node(`scrollView/view/content/MineItem${index}`))),
  );
  private readonly output = this.addCom(SelfOutputCom.create(this.node('bottom/btnOutput')));

  static {
    ClassUtils.register('ArenaPanel', this);
  }

  protected override onInit(): void {
    this.addCom(CurrencyCom.create(this.node('token'))).setCurrency(ArenaMrg.Token);
    this.closeBy('bottom/btnExit');
    this.addCom(RulesCom.create(this.node('title/btnRule'), '竞技场规则', FeatureId.Arena));
    this.onClick('bottom/btnBattle', this.onTouchBattleHandler);
    this.onClick('right/btnRecord', this.onTouchRecordHandler);
    this.onClick('right/btnToken', this.onTouchTokenHandler);
    this.onClick('right/btnShop', this.onTouchShopHandler);
    this.onClick('right/btnRank', this.onTouchRankHandler);
    this.onClick('bottom/stage', this.onTouchStageHandler);
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.ask);
    this.follow(GameClient.ins, replyTo(Command.ArenaInfoResp), this.onArenaInfo);
    this.follow(GameClient.ins, replyTo(Command.ArenaApChangeResp), this.onApChange);
    this.node('scrollView').active = false;
  }

  protected override onLang(): void {
    if (this.state) this.showGrade(this.state);
  }

  protected override onShow(): void {
    this.ask();
  }

  /** Repeated after a lost connection, since the answer may have been lost, too. */
  private ask(): void {
    GameClient.ins.send(Command.ArenaInfoReq);
  }

  protected override onUpdate(): void {
    if (!this.state) return;
    this.part(Label, 'time/txtTime').text = DateTimeUtils.convert2(
      Math.max(0, this.state.et - TimeMrg.serverTime),
    );
  }

  // Packets of the server

  private onArenaInfo(state: ArenaState): void {
    this.state = state;
    this.node('scrollView').active = true;
    this.showGrade(state);
    const { ap } = ArenaCfg.ins.getDataByGrade(state.grade)!;
    this.showPoints(`${state.ap}/${ap}`);
    ResMrg.loadSprite(this.part(Sprite, 'bottom/stage/imgStage'), ArenaCfg.ins.getIcon(state.grade));
    const entries = fillPlaces(state.l, LADDER_PLACES);
    for (const [index, place] of this.places.entries()) place.setData(entries[index]);
    this.output.setData(state);
    this.upTask();
    this.upAwardState();
  }

  /** Points have come or gone; they are counted within the grade until the whole state is told again. */
  private onApChange(standing: ArenaStanding): void {
    const { grade, ap, jnc, jnt } = standing;
    const start = ArenaCfg.ins.getUpgradeApByGrade(grade);
    this.showGrade(standing);
    this.showPoints(`${ap - start}/${ArenaCfg.ins.getDataByGrade(grade)!.ap - start}`);
    this.output.setState(jnc, jnt);
  }

  private showGrade({ grade, ap }: ArenaStanding): void {
    this.part(Label, 'bottom/stage/txtStage').text = ArenaCfg.ins.getName(grade);
    this.part(ProgressBar, 'bottom/stage/progressBar').progress = ArenaCfg.ins.getProgress(grade, ap);
  }

  private showPoints(text: string): void {
    this.part(Label, 'bottom/stage/progressBar/txrProgress').text = text;
  }

  /** The first token task whose award was not taken. */
  upTask(): void {
    const tasks = this.state ? tasksOf(this.state, ArenaTask.Token) : [];
    const next = tasks.find(({ entry }) => entry.st !== TaskState.Taken);
    this.part(Label, 'right/btnToken/txtTask').text = next ? `${next.entry.c}/${next.row.count}` : '';
    this.node('right/btnToken/Background/redot').active = next?.entry.st === TaskState.Done;
  }

  /** Whether an award for a grade that was reached waits. */
  upAwardState(): void {
    const { state } = this;
    const isWaiting = state?.gac.some(grade => !state.gaw.includes(grade)) ?? false;
    this.node('bottom/stage/award/checked').active = isWaiting;
  }

  // The buttons. Those that pass the state on need it first

  private onTouchRecordHandler(): void {
    UIMrg.show('ArenaRecordPanel');
  }

  private onTouchBattleHandler(): void {
    if (this.state) chooseRival(this.state.grade);
  }

  private onTouchTokenHandler(): void {
    if (this.state) UIMrg.show('ArenaAwardPanel', this.state);
  }

  private onTouchStageHandler(): void {
    if (this.state) UIMrg.show('ArenaStagePanel', this.state);
  }

  private onTouchShopHandler(): void {
    if (this.state) UIMrg.show('ArenaShopPanel', this.state.grade);
  }

  private onTouchRankHandler(): void {
    if (this.state) UIMrg.show('ArenaRankPanel', this.state);
  }
}
