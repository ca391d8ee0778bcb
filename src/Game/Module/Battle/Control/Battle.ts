import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { AbsObject } from '#core/Base/AbsObject';
import { DataMrg } from '#core/Manager/DataMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import type { HeroActor } from '../../../Actor/HeroActor';
import { ChapterRoundCfg } from '../../../Config/ChapterRoundCfg';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { ChapterType } from '../../../Config/Ids/ChapterType';
import { Constant } from '../../../Config/Ids/Constant';
import { GuideId } from '../../../Config/Ids/GuideId';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import type { SoulCardData } from '../../../Config/Item/SoulCardData';
import type { RoleSceneInfo } from '../../../Info/RoleSceneInfo';
import { SyncEvent } from '../../../Manager/Event/SyncEvent';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { RoleMrg } from '../../../Manager/RoleMrg';
import { SceneMrg } from '../../../Manager/SceneMrg';
import { type SavedBattle, SettingMrg } from '../../../Manager/SettingMrg';
import { SoulCardMrg } from '../../../Manager/SoulCardMrg';
import { SyncMrg } from '../../../Manager/SyncMrg';
import { TeamMrg } from '../../../Manager/TeamMrg';
import { SyncType } from '../../../Protocol/BattleSync';
import { Camp } from '../../../Scene/Camp';
import { ShadePanel } from '../../Main/ShadePanel';
import type { AbsOperation } from '../Operation/AbsOperation';
import { EnemyOpr } from '../Operation/EnemyOpr';
import { OperationEvent } from '../Operation/OperationEvent';
import { RobotOpr } from '../Operation/RobotOpr';
import type { RoleOpr } from '../Operation/RoleOpr';
import { SelfOpr } from '../Operation/SelfOpr';
import { TeamOpr } from '../Operation/TeamOpr';
import { SoulCardVo } from '../Vo/SoulCardVo';
import type { BattleBoard } from './BattleBoard';
import { Forces } from './Forces';
import type { HitPointBars } from './HitPointBars';
import type { RoundClock } from './RoundClock';

/** Battles with two players, who have limited time to get ready. */
export const SHARED: readonly ChapterType[] = [ChapterType.Coop, ChapterType.Arena];

/** Seconds between the end of a wave and what follows, so that players see what has happened. */
const PAUSE = 1;
/** Seconds after which the first state is saved. */
const SAVE_DELAY = 0.2;

/**
 * The first battle, and the first with closed land. They are led by guides, and start again if they are interrupted.
 */
const BATTLE_GUIDES = [GuideId.FirstBattle, GuideId.Land];
const GUIDES_BEFORE_PETS = [...BATTLE_GUIDES, GuideId.Cards];

/** The screen as seen by the battle: it shows what happens, and decides nothing. */
export interface BattleDisplay {
  /** The screen's, in which the sides find their widgets. */
  readonly view: Node;
  readonly clock: RoundClock;
  readonly bars: HitPointBars;
  showRound(text: string): void;
  showBossInjury(total: number): void;
  /** The monsters' ways are seen while nobody walks them. */
  showPaths(isShown: boolean): void;
  /** The ways may have changed. */
  drawPaths(): void;
  /** A wave begins. */
  closePreparation(): void;
  /** It is decided: nobody can leave any more. */
  closeQuestions(): void;
}

/**
 * The course of one battle: in each wave all sides get ready, fight and pick soul cards, until somebody has won. It
 * ends with its screen, and so does everything that is still pending.
 */
export class Battle extends AbsObject {
  /** In the order of their creation: the player, the monsters, and other players. */
  private readonly operations: AbsOperation[] = [];
  private _selfOpr: SelfOpr | null = null;
  private _enemyOpr: EnemyOpr | null = null;

  private readonly forces: Forces;
  /** Until when players may get ready, in the server's milliseconds. */
  private readyUntil = 0;
  /** Milliseconds that are left of the last wave; no other has a limit. */
  private timeLeft = 0;

  private isBattling = false;
  private _isGameOver = false;
  private isWin = false;
  /** Whether this player's pick leads to the next wave, or a partner's has already done so. */
  private canNextRound = true;
  private isFinallyRound = false;

  constructor(
    readonly chapter: ChapterData,
    private _round: ChapterRoundData,
    private readonly board: BattleBoard,
    private readonly display: BattleDisplay,
    private saved: SavedBattle | null,
  ) {
    super();
    this.forces = new Forces(board, (camp, lost) => this.onForcesChange(camp, lost));
  }

  get round(): ChapterRoundData {
    return this._round;
  }

  /** Null until every player has set up the board. */
  get selfOpr(): SelfOpr | null {
    return this._selfOpr;
  }

  get enemyOpr(): EnemyOpr | null {
    return this._enemyOpr;
  }

  get isGameOver(): boolean {
    return this._isGameOver;
  }

  /** Whether a wave is being fought. */
  get isBattle(): boolean {
    return this.isBattling && !this._isGameOver;
  }

  getSelfHero(): HeroActor | null {
    return this.getHero(PlayerMrg.ins.rid);
  }

  private getHero(rid: number): HeroActor | null {
    return this.board.heros.find(hero => hero.rid === rid) ?? null;
  }

  private get isShared(): boolean {
    return SHARED.includes(this.chapter.type);
  }

  /** The hunt for a guild's boss, who is never beaten: what counts is the harm done to him. */
  private get isHunt(): boolean {
    return this.chapter.type === ChapterType.GuildBoss;
  }

  // The sides

  /** Without a partner the sides are there, and the first wave is prepared, when this returns. */
  start(): void {
    const sync = SyncMrg.ins;
    sync.once(SyncEvent.InitBattle, this.initOperation, this);
    sync.once(SyncEvent.SomeoneLiveScene, this.onSomeoneLeave, this);
    sync.on(SyncEvent.RoundChange, this.onRoundChange, this);
    sync.on(SyncEvent.RoundTime, this.onRoundTime, this);
    sync.addSync(SyncType.InitBattle);
    this.later(SAVE_DELAY, this.save);
  }

  private initOperation(): void {
    const { view } = this.display;
    const own = RoleMrg.ins.getMySelf()!;
    this._selfOpr = SelfOpr.create(view);
    this._selfOpr.on(OperationEvent.Save, this.save, this);
    this.addPlayer(this._selfOpr, own);
    this._enemyOpr = EnemyOpr.create(view, TeamMrg.ins.isLeader(own.rid));
    this._enemyOpr.on(OperationEvent.BossInjury, this.display.showBossInjury, this.display);
    this.addSide(this._enemyOpr);
    const other = RoleMrg.ins.getOther();
    if (other && this.isShared) {
      const isCoop = this.chapter.type === ChapterType.Coop;
      this.addPlayer(isCoop ? TeamOpr.create(view, false) : RobotOpr.create(view), other);
    }
    const { saved } = this;
    this.saved = null;
    this.upRound(saved);
    // Somebody may have left while this screen was still opening.
    if (other && !RoleMrg.ins.getRole(other.rid)) this.onSomeoneLeave(other.rid);
  }

  private addPlayer(side: RoleOpr, role: RoleSceneInfo): void {
    side.on(OperationEvent.DrawPath, this.display.drawPaths, this.display);
    side.on(OperationEvent.Ready, this.onBattleReadyHandler, this);
    side.info = role;
    this.addSide(side);
    side.hero = this.getHero(role.rid);
  }

  private addSide(side: AbsOperation): void {
    this.operations.push(side);
    side.scene = this.board.scene;
    side.setChapter(this.chapter);
  }

  /** From now on this device plays for the partner, and sends the monsters. */
  private onSomeoneLeave(rid: number): void {
    const side = this.operations.find(side => side.rid === rid);
    if (side?.isLeaved) return;
    GeneralTips.show(say('友方已离线'));
    if (this.enemyOpr) this.enemyOpr.isAuto = true;
    if (side instanceof TeamOpr && !side.hasTowers) this.enemyOpr?.spare(side.team);
    side?.leave();
  }

  // Every frame, in real seconds: neither the battle's pace nor its pauses count

  update(dt: number): void {
    if (this._isGameOver) return;
    for (const side of this.operations) side.update(dt);
    if (this.operations.length > 0) this.upRoundTime(dt);
    if (this.isBattle) this.judge();
    SyncMrg.ins.update();
  }

  private upRoundTime(dt: number): void {
    if (this.isBattling) this.spendTime(dt);
    else if (this.isShared) this.waitForReady();
  }

  /** Whoever survives until the end of the last wave has won. The time is only shown in the hunt for a guild's boss. */
  private spendTime(dt: number): void {
    if (this.timeLeft <= 0) return;
    this.timeLeft -= 1000 * dt;
    if (this.isHunt) this.display.clock.showEnd(this.timeLeft);
    if (this.timeLeft > 0) return;
    this.stopBattle();
    this.decide(true);
  }

  private waitForReady(): void {
    // Between two waves all are still ready for the last one, and nobody is awaited.
    if (this.isEverybodyReady) return;
    const { clock } = this.display;
    const left = this.readyUntil - TimeMrg.serverTime;
    if (left > 0) {
      clock.showBegin(left);
    } else {
      clock.hide();
      for (const side of this.operations) side.startReady();
    }
  }

  // Getting ready

  private upRound(saved: SavedBattle | null = null): void {
    const { chapter, round, display } = this;
    const count = ChapterRoundCfg.ins.getDataByChapter(chapter.id).length;
    this.isFinallyRound = !ChapterRoundCfg.ins.getDataByRound(chapter.id, round.round + 1);
    display.showRound(
      this.isHunt
        ? say('第{n}波', { n: round.round })
        : say('第{n}/{last}波', { n: round.round, last: count }),
    );
    this.timeLeft = this.isFinallyRound ? 1000 * ConstantCfg.ins.getValue(Constant.LastWaveTime) : 0;
    if (this.isShared) {
      this.readyUntil = TimeMrg.serverTime + 1000 * chapter.readyTime;
      SyncMrg.ins.addSync(SyncType.RoundTime, this.readyUntil);
    } else if (this.isHunt && this.isFinallyRound) {
      display.clock.showEnd(this.timeLeft);
    }
    for (const side of this.operations) side.setRound(round, saved);
    this.showEnemy();
    this.save();
    // At once, since the entry is paid, and the page may be closed at any moment.
    DataMrg.save();
  }

  private get isEverybodyReady(): boolean {
    return this.operations.every(({ isReady }) => isReady);
  }

  private onBattleReadyHandler(): void {
    if (!this._isGameOver && !this.isBattling && this.isEverybodyReady) this.startBattle();
  }

  private startBattle(): void {
    this.isBattling = true;
    this.display.showPaths(false);
    for (const side of this.operations) side.startBattle();
    for (const hero of this.board.heros) hero.startBattle();
    this.display.closePreparation();
    if (this.isShared) this.display.clock.hide();
  }

  private stopBattle(): void {
    this.isBattling = false;
    this.display.showPaths(!this._isGameOver && !this.isFinallyRound);
    for (const side of this.operations) side.stopBattle();
    for (const hero of this.board.heros) hero.stopBattle();
  }

  // Victory and defeat

  private onForcesChange(camp: Camp, lost: number): void {
    if (this._isGameOver) return;
    if (camp === Camp.Own) {
      this.showOwn();
    } else {
      if (this.isBattling) this.enemyOpr?.lose(lost);
      this.showEnemy();
    }
  }

  private showOwn(): void {
    this.display.bars.showOwn(this.forces.strengthOf(Camp.Own));
  }

  private showEnemy(): void {
    const strength = this.forces.strengthOf(Camp.Enemy);
    const isRival = this.chapter.type === ChapterType.Arena;
    this.display.bars.showEnemy(isRival ? strength : (this.enemyOpr?.addReserves(strength) ?? strength));
  }

  /** Checks in every frame of a wave whether the wave, or the whole battle, has been decided. */
  private judge(): void {
    if (this.isLost) this.lose();
    else if (this.isRivalBeaten) this.decide(true);
    else if (this.isWaveWon) this.onWaveCleared();
  }

  /** If there are two kings on a side, neither may fall: monsters would stay with the fallen one for ever. */
  private get isLost(): boolean {
    return this.forces.hasKingFallen || this.forces.strengthOf(Camp.Own).hp <= 0;
  }

  private get isRivalBeaten(): boolean {
    return this.chapter.type === ChapterType.Arena && this.forces.strengthOf(Camp.Enemy).hp <= 0;
  }

  /** A wave is won when all its monsters have come and none of them lives any more. */
  private get isWaveWon(): boolean {
    return this.enemyOpr!.actorCount <= 0 && !this.forces.hasMonsters;
  }

  /** The harm done to a boss counts in any case. */
  private lose(): void {
    this.decide(this.isHunt);
    for (const actor of this.board.scene.actors) if (!actor.hasStatus(ActorStatus.Jump)) actor.stopBattle();
  }

  // From wave to wave

  private onWaveCleared(): void {
    this.canNextRound = true;
    this.endPetGuide();
    if (this.isFinallyRound && this.isHunt) {
      this.display.showRound(say('第{n}波', { n: this.enemyOpr!.infinite() }));
      return;
    }
    if (!this.isFinallyRound) this.passRound();
    this.stopBattle();
    if (this.isFinallyRound) {
      this.later(PAUSE, this.delayNext);
    } else {
      ShadePanel.show();
      this.later(PAUSE, this.showSoulCard);
    }
  }

  private endPetGuide(): void {
    const player = PlayerMrg.ins;
    const isDue = player.hasGuide(GuideId.PetSkills) && !GUIDES_BEFORE_PETS.some(id => player.hasGuide(id));
    if (isDue) UIMrg.close('GuidePanel');
  }

  private passRound(): void {
    const { chapter, round } = this;
    const { maxRound } = PlayerMrg.ins;
    if (!maxRound || maxRound.id < round.id) LogEventHelper.roundFirstPass(chapter.id, round.round);
    PlayerMrg.ins.nextRound(round, chapter.type);
  }

  private showSoulCard(): void {
    const { scene } = this.board;
    for (const actor of scene.actors) if (actor.type === ActorType.Monster) scene.removeActor(actor);
    const cards = SoulCardMrg.ins.genRandCards();
    UIMrg.show('SoulCardPanel', new SoulCardVo(cards, this.onSoulCards, this));
    ShadePanel.close();
  }

  private onSoulCards(picked: readonly SoulCardData[]): void {
    if (!this.isValid || this._isGameOver) return;
    SoulCardMrg.ins.addSelfSoulCards(picked);
    if (this.isHunt) this.nextRound();
    else this.delayNext();
  }

  /** Starts the next wave, unless a faster partner has already done so. */
  private delayNext(): void {
    if (this.canNextRound) {
      this.showOwn();
      this.nextRound();
    } else {
      this.windUpRound();
    }
  }

  private nextRound(): void {
    this.windUpRound();
    PlayerMrg.ins.nextRound(this.round, this.chapter.type);
    SyncMrg.ins.addSync(SyncType.RoundChange, this.round.round + 1);
  }

  /** After the last wave nobody builds any more: the field stays as it is until the result covers it. */
  private windUpRound(): void {
    if (this.isFinallyRound) return;
    for (const side of this.operations) side.windUpRound();
  }

  private onRoundChange(wave: number): void {
    // On a slow connection, a partner may announce a wave that has already begun.
    if (wave <= this.round.round) return;
    // A faster partner also ends the wave here. The pick after it then does not lead to another wave.
    if (this.isBattle && !this.isFinallyRound) this.onWaveCleared();
    this.canNextRound = false;
    this.board.scene.resume();
    if (this.isFinallyRound) {
      this.display.clock.hide();
      if (!this._isGameOver) this.decide(this.chapter.type !== ChapterType.Arena || this.isAhead);
      return;
    }
    const round = ChapterRoundCfg.ins.getDataByRound(this.chapter.id, wave);
    if (!round || round === this.round) return;
    this._round = round;
    this.upRound();
  }

  /** The partner is already preparing the next wave. */
  private onRoundTime(deadline: number): void {
    if (this.isBattle) this.onWaveCleared();
    this.readyUntil = deadline;
  }

  // The end

  /** Whether the player's king is at least as strong as the other one. */
  private get isAhead(): boolean {
    const own = this.getHero(PlayerMrg.ins.rid);
    const other = this.board.heros.find(hero => hero !== own);
    return (own?.hp ?? 0) >= (other?.hp ?? 0);
  }

  /** The player leaves. */
  quit(): void {
    if (this._isGameOver) return;
    this.end(this.isHunt);
    this.gameOver(true);
    // A partner fights on, and needs to know at once that these units are his.
    SceneMrg.ins.leaveScene();
  }

  private decide(isWin: boolean): void {
    this.end(isWin);
    this.later(PAUSE, this.onDecided);
  }

  private end(isWin: boolean): void {
    this._isGameOver = true;
    this.isWin = isWin;
    this.display.closeQuestions();
  }

  private onDecided(): void {
    this.gameOver(false);
  }

  private gameOver(isQuit: boolean): void {
    const { chapter, round, isWin } = this;
    this.stopBattle();
    if (isWin) PlayerMrg.ins.nextRound(round, chapter.type);
    else this.noteDefeat();
    if (!isQuit) for (const side of this.operations) side.gameOver();
    SceneMrg.ins.fbEnd(chapter.id, isWin, round.round, this.enemyOpr?.bossInjury ?? 0);
  }

  private noteDefeat(): void {
    const { chapter, round } = this;
    if (PlayerMrg.ins.maxLoseRoundId >= round.id) return;
    PlayerMrg.ins.maxLoseRoundId = round.id;
    LogEventHelper.roundFirstFail(chapter.id, round.round);
  }

  // Resuming

  /**
   * Saves battles of the main story, so that they can be resumed. This is also possible after the decision, until the
   * server knows of it.
   */
  private save(): void {
    const { chapter, round } = this;
    if (this._isGameOver) return;
    const isGuided = BATTLE_GUIDES.some(id => PlayerMrg.ins.hasGuide(id));
    if (chapter.type !== ChapterType.Main || isGuided) {
      SettingMrg.ins.battleData = null;
      return;
    }
    const data = this._selfOpr?.getData();
    if (!data) return;
    const { hp } = this.getSelfHero()!;
    SettingMrg.ins.battleData = { ...data, selfHpMax: hp, chapter: chapter.id, round: round.round };
  }

  private later(delay: number, callback: () => void): void {
    TimeMrg.timer.delayCall(callback, this, delay);
  }

  protected override onDestroy(): void {
    TimeMrg.timer.removeTarget(this);
    SyncMrg.ins.stop();
    SceneMrg.ins.fbKillMonsterReport(this.enemyOpr?.dieNum ?? 0);
    for (const side of this.operations) side.destroy();
    this.forces.destroy();
    this.board.destroy();
    TeamMrg.ins.leave();
    SyncMrg.ins.targetOff(this);
    SceneMrg.ins.leaveScene();
    SettingMrg.ins.battleData = null;
    super.onDestroy();
  }
}
