import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorType } from '#core/Actor/ActorType';
import { SceneEvent } from '#core/Scene/SceneEvent';
import type { BattleActor } from '#game/Actor/BattleActor';
import type { MonsterInfo } from '#game/Info/MonsterInfo';
import type { BattlePanel } from '#game/Module/Battle/BattlePanel';
import { BattleEvent } from '#game/Scene/BattleEvent';
import { BattleScene } from '#game/Scene/BattleScene';
import { BattleUtils } from '#game/Utils/BattleUtils';

/** The distance in pixels at which a monster has reached the king. */
const AT_THE_KING = 175;

/** Notes about a wave. */
export interface WaveNotes {
  round: number;
  seconds: number;
  /** Seconds until the first hit by the player's side. */
  firstBlow: number;
  /** The share of hit points that the king has lost. */
  loss: number;
  monsters: number;
  /** The number of monsters that reached the king, and the remaining cells for each of the others. */
  through: number;
  missing: number[];
  /** How many seconds the boss has lived. */
  boss: number;
}

/** Notes what happens in each wave. `look` has to be called regularly. */
export class Diary {
  readonly waves: WaveNotes[] = [];
  private wave: WaveNotes | null = null;
  private hp = 0;
  private bossAt = 0;

  constructor(private readonly battle: BattlePanel) {
    BattleScene.ins!.on(BattleEvent.Harm, this.onHarm, this);
    BattleScene.ins!.on(SceneEvent.AddActor, this.onAdd, this);
  }

  /** To be called after some seconds. */
  look(seconds: number): void {
    const king = this.battle.getSelfHero();
    if (!king) return;
    if (this.battle.isBattle) this.wave ??= this.open();
    const { wave } = this;
    if (!wave) return;
    wave.seconds += seconds;
    wave.loss += Math.max(this.hp - king.hp, 0) / king.hpMax;
    this.hp = king.hp;
    if (!this.battle.isBattle) this.wave = null;
  }

  private open(): WaveNotes {
    this.hp = this.battle.getSelfHero()!.hp;
    const wave: WaveNotes = {
      round: this.battle.round!.round,
      seconds: 0,
      firstBlow: 0,
      loss: 0,
      monsters: 0,
      through: 0,
      missing: [],
      boss: 0,
    };
    this.waves.push(wave);
    return wave;
  }

  private onHarm(): void {
    if (this.wave) this.wave.firstBlow ||= this.wave.seconds;
  }

  private onAdd(actor: AbsActor): void {
    if (actor.type !== ActorType.Monster || !this.wave) return;
    this.wave.monsters++;
    if (isBoss(actor)) this.bossAt = this.wave.seconds;
    actor.on(ActorEvent.Die, this.onDie, this);
  }

  private onDie(monster: AbsActor): void {
    const { wave } = this;
    if (!wave) return;
    const { x, y } = this.battle.getSelfHero()!.entity;
    const way = Math.hypot(monster.entity.x - x, monster.entity.y - y);
    if (way < AT_THE_KING) wave.through++;
    else wave.missing.push((monster as BattleActor).pathLength / BattleUtils.RowSpace);
    if (isBoss(monster)) wave.boss = wave.seconds - this.bossAt;
  }
}

function isBoss(monster: AbsActor): boolean {
  return ((monster as BattleActor).info as MonsterInfo).isBoss;
}
