import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { InfoEvent } from '#core/Info/InfoEvent';
import { SceneEvent } from '#core/Scene/SceneEvent';
import type { BattleActor } from '../../../Actor/BattleActor';
import type { HeroActor } from '../../../Actor/HeroActor';
import { Camp } from '../../../Scene/Camp';
import type { BattleBoard } from './BattleBoard';

/** Hit points, and the most that they could be. */
export interface Strength {
  hp: number;
  hpMax: number;
}

/** Those whose hit points are watched. */
const COUNTED: readonly ActorType[] = [ActorType.Hero, ActorType.Card, ActorType.City, ActorType.Monster];
/** Those who do not count for their camp. */
const BYSTANDERS: readonly ActorType[] = [ActorType.Barracks, ActorType.Pet];

/** Measures the camps of a battle. What their strength decides is the battle's to say. */
export class Forces {
  constructor(
    private readonly board: BattleBoard,
    /** A camp has changed, by somebody who came, went, was healed, or lost so many hit points. */
    private readonly onChange: (camp: number, lost: number) => void,
  ) {
    board.scene.on(SceneEvent.AddActor, this.onAddActor, this);
    board.scene.on(SceneEvent.RemoveActor, this.onRemoveActor, this);
  }

  /** A camp is as strong as its king; without one, as all its units together. */
  strengthOf(camp: Camp): Strength {
    const { heros, scene } = this.board;
    const king = heros.find(hero => isKing(hero) && hero.camp === camp);
    if (king) return { hp: king.hp, hpMax: king.hpMax };
    return sumOf(scene.actors.filter(unit => unit.camp === camp && !BYSTANDERS.includes(unit.type)));
  }

  /** Of two kings on the player's side, too. */
  get hasKingFallen(): boolean {
    return this.board.heros.some(hero => isKing(hero) && hero.camp === Camp.Own && hero.isDie);
  }

  /** Hits that a partner tells of come between the frames, when the newest monsters are not on the field yet. */
  get hasMonsters(): boolean {
    const { arriving, actors } = this.board.scene;
    return arriving.some(isMonster) || sumOf(actors.filter(isMonster)).hp > 0;
  }

  private onAddActor(actor: AbsActor): void {
    if (!COUNTED.includes(actor.type!)) return;
    this.onChange(actor.camp, 0);
    actor.on(InfoEvent.HPChanged, actor.camp === Camp.Own ? this.onOwnChange : this.onEnemyChange, this);
  }

  private onRemoveActor(actor: AbsActor): void {
    if (!COUNTED.includes(actor.type!)) return;
    actor.off(InfoEvent.HPChanged, this.onOwnChange, this);
    actor.off(InfoEvent.HPChanged, this.onEnemyChange, this);
    // The dead have told of it before.
    if (!actor.isDie) this.onChange(actor.camp, 0);
  }

  private onOwnChange(lost: number): void {
    this.onChange(Camp.Own, lost);
  }

  private onEnemyChange(lost: number): void {
    this.onChange(Camp.Enemy, lost);
  }

  destroy(): void {
    this.board.scene.targetOff(this);
  }
}

function isKing({ type }: HeroActor): boolean {
  return type === ActorType.Hero;
}

function isMonster({ type }: BattleActor): boolean {
  return type === ActorType.Monster;
}

function sumOf(units: readonly BattleActor[]): Strength {
  const sum = { hp: 0, hpMax: 0 };
  for (const unit of units) {
    if (!unit.isValid || unit.isDie || unit.hasStatus(ActorStatus.Vanish)) continue;
    sum.hp += unit.hp;
    sum.hpMax += unit.hpMax;
  }
  return sum;
}
