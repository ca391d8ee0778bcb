import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { InfoEvent } from '#core/Info/InfoEvent';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Label } from '#engine/Widgets/Label';
import type { ProgressBar } from '#engine/Widgets/ProgressBar';
import { ChapterType } from '../../../Config/Ids/ChapterType';
import { Camp } from '../../../Scene/Camp';
import type { BattleHpBarCom } from '../Com/BattleHpBarCom';
import type { EnemyOpr } from '../Operation/EnemyOpr';
import type { BattleBoard } from './BattleBoard';
import { strengthOfCamp, strengthOfMonsters } from './strength';

const COUNTED: readonly ActorType[] = [ActorType.Hero, ActorType.Card, ActorType.City, ActorType.Monster];

/** Draws the consequences of hit points. */
export interface BattleJudge {
  /** A wave is being fought. */
  readonly isBattle: boolean;
  readonly isGameOver: boolean;
  onOwnFall(): void;
  /** The other player's king has fallen. */
  onRivalFall(): void;
  /** All monsters of the wave are dead. */
  onWaveCleared(): void;
}

/** Shows how strong the two camps are, and tells the judge when one of them is beaten. */
export class HitPointBars {
  /** Knows what is still to come of the wave. */
  enemy: EnemyOpr | null = null;
  private judge!: BattleJudge;
  private board: BattleBoard | null = null;

  constructor(
    private readonly ownBar: ProgressBar,
    private readonly ownText: Label,
    private readonly enemyBar: BattleHpBarCom,
  ) {}

  start(board: BattleBoard, judge: BattleJudge): void {
    this.judge = judge;
    this.board = board;
    board.scene.on(SceneEvent.AddActor, this.onAddActor, this);
    board.scene.on(SceneEvent.RemoveActor, this.onRemoveActor, this);
  }

  stop(): void {
    this.board?.scene.targetOff(this);
    this.board = null;
    this.enemy = null;
  }

  private onAddActor(actor: AbsActor): void {
    if (!COUNTED.includes(actor.type!)) return;
    const refresh = actor.camp === Camp.Own ? this.refreshOwn : this.refreshEnemy;
    refresh.call(this);
    actor.on(InfoEvent.HPChanged, refresh, this);
  }

  private onRemoveActor(actor: AbsActor): void {
    if (!COUNTED.includes(actor.type!)) return;
    actor.off(InfoEvent.HPChanged, this.refreshOwn, this);
    actor.off(InfoEvent.HPChanged, this.refreshEnemy, this);
    // The dead have told of it before.
    if (actor.isDie) return;
    if (actor.camp === Camp.Own) this.refreshOwn();
    else this.refreshEnemy();
  }

  refreshOwn(): void {
    const { board, judge } = this;
    if (!board || judge.isGameOver) return;
    const { hp, hpMax } = strengthOfCamp(Camp.Own, board.heros, board.scene.actors);
    this.ownBar.progress = hp / hpMax;
    this.ownText.text = [hp, hpMax].map(value => MathUtils.convertToUnits(value, 1)).join('/');
    if (!judge.isBattle) return;
    if (hp <= 0 || this.hasKingFallen) judge.onOwnFall();
    else if (this.isArena && this.areMonstersDead) judge.onWaveCleared();
  }

  /** Of two kings, each is needed: monsters stay with a dead one for ever. */
  private get hasKingFallen(): boolean {
    return this.board!.heros.some(({ camp, type, isDie }) => {
      return camp === Camp.Own && type === ActorType.Hero && isDie;
    });
  }

  refreshEnemy(lost = 0): void {
    const { board, judge } = this;
    if (!board || judge.isGameOver) return;
    const camp = strengthOfCamp(Camp.Enemy, board.heros, board.scene.actors);
    const { hp, hpMax } = this.isArena ? camp : this.withReserves(camp, lost);
    this.enemyBar.setProgress(hp, hpMax);
    if (!judge.isBattle) return;
    if (this.isArena && hp <= 0) judge.onRivalFall();
    else if (this.isArena ? this.areMonstersDead : hp <= 0 && !this.isMonsterArriving) judge.onWaveCleared();
  }

  /** Monsters that are still to come count as long as there are any. */
  private withReserves({ hp, hpMax }: { hp: number; hpMax: number }, lost: number) {
    const { enemy } = this;
    if (!enemy) return { hp, hpMax };
    const most = Math.max(hpMax, enemy.hpMax);
    if (!this.judge.isBattle) return { hp: enemy.hp, hpMax: most };
    enemy.hp -= lost;
    return { hp: enemy.actorCount > 0 ? Math.max(enemy.hp, hp) : hp, hpMax: most };
  }

  private get isArena(): boolean {
    return this.board!.scene.chapter.type === ChapterType.Arena;
  }

  private get areMonstersDead(): boolean {
    const isMoreComing = this.enemy !== null && this.enemy.actorCount > 0;
    return !isMoreComing && !this.isMonsterArriving && strengthOfMonsters(this.board!.scene.actors).hp <= 0;
  }

  /** Hits that a partner tells of come between the frames, when the newest monsters are not on the field yet. */
  private get isMonsterArriving(): boolean {
    return this.board!.scene.arriving.some(({ type }) => type === ActorType.Monster);
  }
}
