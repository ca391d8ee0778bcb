import { HeldPictures } from '#core/Manager/HeldPictures';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { Sprite } from '#engine/Widgets/Sprite';
import type { HeroActor } from '../../Actor/HeroActor';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ChapterRoundCfg } from '../../Config/ChapterRoundCfg';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { ChapterType } from '../../Config/Ids/ChapterType';
import { GuideId } from '../../Config/Ids/GuideId';
import type { ChapterData } from '../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../Config/Item/ChapterRoundData';
import { AdMrg } from '../../Manager/AdMrg';
import { ItemRefreshMrg } from '../../Manager/ItemRefreshMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SettingMrg } from '../../Manager/SettingMrg';
import { groundOf } from '../../Utils/groundOf';
import { BattleHpBarCom } from './Com/BattleHpBarCom';
import type { DragItemCom } from './Com/DragItemCom';
import { FightSignsCom } from './Com/FightSignsCom';
import type { GridItemCom } from './Com/GridItemCom';
import { PathLineCom } from './Com/PathLineCom';
import type { PetSkillItemCom } from './Com/PetSkillItemCom';
import { RecordCom } from './Com/RecordCom';
import { Battle, type BattleDisplay, SHARED } from './Control/Battle';
import { BattleBoard } from './Control/BattleBoard';
import { BigSkillButton } from './Control/BigSkillButton';
import { battlePictures } from './Control/battlePictures';
import { HitPointBars } from './Control/HitPointBars';
import { markPaths } from './Control/markPaths';
import { RoundClock } from './Control/RoundClock';
import type { SelfOpr } from './Operation/SelfOpr';
import { type BattleVo, BattleVoType } from './Vo/BattleVo';
import { PauseOrExitVo } from './Vo/PauseOrExitVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BattlePanel: BattlePanel;
  }
}

/** Segments of the enemy's bar. */
const BOSS_SEGMENTS = 8;

/** Popups that close when a wave begins, and those that only close with the battle. */
const PREPARATION = ['BuyMoneyPanel', 'BattleAttrPanel', 'AttrDetailsPanel', 'SoulCardPanel'] as const;
const POPUPS = [
  ...PREPARATION,
  'GuidePanel',
  'ShadePanel',
  'PausePanel',
  'BlockingTipsPanel',
  'ChapterDescribePanel',
] as const;

/** The screen of a battle. It creates the board, shows how the battle is going, and lets the player pause and leave. */
export class BattlePanel extends UIPanel<BattleVo> implements BattleDisplay {
  static override readonly RES = new UIViewRes('BattleView', 'Battle', UILayer.MainLayer);

  /** The tutorial puts it around the things that it explains. */
  readonly guideFrame = this.node('guideFrame');
  private readonly enemyBar = this.addCom(BattleHpBarCom.create(this.node('top/enemyHpBar')));
  readonly bars = new HitPointBars(
    this.part(ProgressBar, 'top/selfHpBar'),
    this.part(Label, 'top/selfHpBar/txtValue'),
    this.enemyBar,
  );
  readonly clock = new RoundClock(this.part(Label, 'top/txtTime'), this.part(Label, 'top/txtBattleTips'));

  private readonly content = this.node('scrollView/view/content');
  private readonly cellTemplate = this.node('scrollView/view/content/GridItem');
  private readonly pathLine = this.addCom(
    PathLineCom.create(this.node('scrollView/view/content/scene/pathLine')),
  );
  readonly signs = this.addCom(FightSignsCom.create(this.node('uiHurt')));
  private readonly bigSkill = new BigSkillButton(this.part(Button, 'battle/btnSkill'));
  private leaveQuestion: AlertVO<PauseOrExitVo> | null = null;

  private readonly pictures = new HeldPictures();
  private board: BattleBoard | null = null;
  private _battle: Battle | null = null;

  static {
    ClassUtils.register('BattlePanel', this);
  }

  protected override onInit(): void {
    this.cellTemplate.removeFromParent();
    this.part(ScrollView, 'scrollView').enabled = false;
    this.guideFrame.active = false;
    this.node('battle/btnSkill').active = false;
    // The player's side brings its bars along.
    for (const bar of ['battle', 'bottom']) this.node(bar).active = false;
    this.onClick('top/btnPause', this.onPause);
    this.onClick('top/btnExit', this.onExit);
    this.onClick('top/btnRecord', this.onRecord);
    this.onClick('top/btnDescribe', this.onDescribe);
    this.onClick('battle/btnTimeScale', this.onTimeScale);
    this.onClick('battle/btnSkill', this.onBigSkill);
  }

  // For others

  /** Null before and after a battle. */
  get battle(): Battle | null {
    return this._battle;
  }

  /** The wave. */
  get round(): ChapterRoundData | null {
    return this.battle?.round ?? null;
  }

  /** Whether a wave is being fought. */
  get isBattle(): boolean {
    return this.battle?.isBattle ?? false;
  }

  getSelfHero(): HeroActor | null {
    return this.battle?.getSelfHero() ?? null;
  }

  // The player's side, which is there once all players have set up their boards

  private get selfOpr(): SelfOpr {
    return this.battle!.selfOpr!;
  }

  get selfItem(): readonly DragItemCom[] {
    return this.selfOpr.items;
  }

  get selfGrid(): readonly (readonly GridItemCom[])[] {
    return this.selfOpr.grid;
  }

  get canBarMerge(): boolean {
    return this.selfOpr.canBarMerge;
  }

  set canBarMerge(value: boolean) {
    this.selfOpr.canBarMerge = value;
  }

  get petSkillCom(): PetSkillItemCom | null {
    return this.selfOpr.petSkillIs.ChangedCom;
  }

  getDragItem(index: number): DragItemCom | undefined {
    return this.selfOpr.getDragItem(index);
  }

  /** Counts the player's own cells only. */
  getGridItem(col: number, row: number): GridItemCom {
    return this.selfOpr.getGridItem(col, row);
  }

  getSummonBtn(): Node {
    return this.selfOpr.getSummonBtn();
  }

  getBattleBtn(): Node {
    return this.selfOpr.getBattleBtn();
  }

  // A battle

  protected override onShow(): void {
    const { data, type } = this.getData()!;
    const saved = type === BattleVoType.Resumed ? data : null;
    const chapter = saved ? ChapterCfg.ins.getData(saved.chapter)! : (data as ChapterData);
    const round = ChapterRoundCfg.ins.getDataByRound(chapter.id, saved?.round)!;
    this.pictures.hold(battlePictures(chapter));
    RecordCom.init(this.node('top/record'));
    this.board = this.openBoard(chapter);
    this.signs.start(this.board.scene);
    this.initControls(chapter);
    ItemRefreshMrg.ins.reset();
    AdMrg.ins.reset(chapter);
    SoundMrg.battleMusic();
    this._battle = Battle.create(chapter, round, this.board, this, saved);
    this._battle.start();
    this.setTimeScale(
      SHARED.includes(chapter.type) ? ConstantCfg.ins.getMaxScale() : SettingMrg.ins.timeScale,
    );
  }

  private openBoard(chapter: ChapterData): BattleBoard {
    const { content } = this;
    const background = content.find('background')!;
    const board = new BattleBoard(chapter, content.find('grid')!, this.cellTemplate);
    const { width, height } = board.map;
    content.setSize(width, height);
    background.setSize(width, height);
    ResMrg.clearSprite(background.getComponent(Sprite)!);
    ResMrg.loadSprite(background.getComponent(Sprite), groundOf(chapter), true);
    content.find('scene')!.addChild(board.scene.entity);
    return board;
  }

  private initControls({ type, readyTime }: ChapterData): void {
    const isCoop = type === ChapterType.Coop;
    const isBoss = type === ChapterType.GuildBoss;
    this.node('top/btnExit').active = isCoop;
    this.node('top/btnPause').active = !isCoop;
    if (isCoop) this.clock.showBegin(1000 * readyTime);
    else this.clock.hide();
    this.showPaths(true);
    this.showBossInjury(0);
    this.node('top/bossInjury').active = isBoss;
    this.content.find('background/arenaRiver')!.active = type === ChapterType.Arena;
    this.content.find('background/teamRiver')!.active = isCoop;
    this.node('battle/btnTimeScale').active = !SHARED.includes(type);
    this.enemyBar.setSegment(isBoss ? BOSS_SEGMENTS : 1);
    this.guideFrame.active = false;
  }

  protected override onUpdate(dt: number): void {
    this.board?.scene.update(dt);
    this.battle?.update(dt);
  }

  protected override onClose(): void {
    this.bigSkill.stop();
    this.signs.stop();
    this.battle?.destroy();
    this._battle = null;
    this.board = null;
    RecordCom.clear();
    RecordCom.close();
    this.closeQuestions();
    for (const popup of POPUPS) UIMrg.close(popup);
    PoolMrg.clearPool();
    this.pictures.release();
  }

  // What the battle shows

  showRound(text: string): void {
    this.part(Label, 'top/round/txtRound').text = text;
  }

  showBossInjury(total: number): void {
    this.part(Label, 'top/bossInjury/txtBossInjury').text = MathUtils.convertToUnits(total, 1);
  }

  showPaths(isShown: boolean): void {
    this.pathLine.active = isShown;
  }

  drawPaths(): void {
    const { board, pathLine } = this;
    if (!board) return;
    pathLine.blockingTeams = markPaths(board);
    pathLine.isBlocking = pathLine.blockingTeams.size > 0;
    pathLine.setData(board.scene.paths);
    this.showPaths(true);
    if (pathLine.isBlocking) this.explainBlocking();
  }

  /** Some players do not know that monsters attack what bars their way. */
  private explainBlocking(): void {
    if (PlayerMrg.ins.blockingTips <= 0 || this.isPicking) return;
    UIMrg.show('BlockingTipsPanel');
    PlayerMrg.ins.blockingTips--;
  }

  closePreparation(): void {
    for (const popup of PREPARATION) UIMrg.close(popup);
  }

  closeQuestions(): void {
    UIMrg.close('PausePanel');
    this.board?.scene.resume();
    const alert = UIMrg.getPanel('AlertPanel');
    if (this.leaveQuestion && alert?.getData() === this.leaveQuestion) UIMrg.close('AlertPanel');
    this.leaveQuestion = null;
  }

  // Buttons

  /** Soul cards wait on the layer of the other popups, which would take their place for good. */
  private get isPicking(): boolean {
    return UIMrg.isShowPanel('SoulCardPanel') || UIMrg.isShowPanel('ShadePanel');
  }

  private get isOpenToQuestions(): boolean {
    return this.battle !== null && !this.battle.isGameOver && !this.isPicking;
  }

  private onPause(): void {
    const player = PlayerMrg.ins;
    const isLesson = player.hasGuide(GuideId.FirstBattle) && player.chapter.id === 1;
    if (isLesson) GeneralTips.show(say('打完这一课就能暂停了'));
    if (isLesson || !this.isOpenToQuestions) return;
    this.board!.scene.pause();
    UIMrg.show('PausePanel', new PauseOrExitVo(this.onPauseOrExit, this));
  }

  private onExit(): void {
    if (!this.battle || this.battle.isGameOver) return;
    this.leaveQuestion = Object.assign(new AlertVO<PauseOrExitVo>(), {
      type: AlertType.ConfirmAndCancel,
      title: say('退出战斗'),
      content: say('是否退出联合战斗？'),
      cancelLabel: say('取消'),
      confirmLabel: say('退出'),
      data: new PauseOrExitVo(this.onPauseOrExit, this),
      confirm: leave,
    });
    UIMrg.show('AlertPanel', this.leaveQuestion);
  }

  private onPauseOrExit(isLeaving: boolean): void {
    if (isLeaving) this.battle?.quit();
    else this.board?.scene.resume();
  }

  private onRecord(): void {
    if (RecordCom.isShow) RecordCom.close();
    else RecordCom.show();
  }

  private onDescribe(): void {
    if (!this.isPicking) UIMrg.show('ChapterDescribePanel', { data: this.battle!.chapter, type: 2 });
  }

  private onTimeScale(): void {
    SettingMrg.ins.upTimeScale();
    this.setTimeScale(SettingMrg.ins.timeScale);
  }

  private setTimeScale(scale: number): void {
    if (!scale || !this.board) return;
    this.board.scene.timeScale = scale;
    const isNormal = scale === ConstantCfg.ins.getTimeScale();
    this.part(Label, 'battle/btnTimeScale/Background/txtTimeScale').text = isNormal ? 'x1' : 'x2';
  }

  private onBigSkill(): void {
    this.bigSkill.press();
  }
}

function leave(question: PauseOrExitVo | null): void {
  question?.callback.call(question.target, true);
}
