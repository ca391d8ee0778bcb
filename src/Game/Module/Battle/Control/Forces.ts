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

/** Units whose hit points are watched. */
const COUNTED: readonly ActorType[] = [ActorType.Hero, ActorType.Card, ActorType.City, ActorType.Monster];
/** Units that do not count for the strength of their camp. */
const BYSTANDERS: readonly ActorType[] = [ActorType.Barracks, ActorType.Pet];

/** Measures the strength of the camps. The battle decides what follows from it. */
export class Forces {
  constructor(
    private readonly board: BattleBoard,
    /** Called when a unit of a camp has joined, left, or gained or lost hit points; `lost` is the number of these. */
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

  /** True even if only one of two kings on the player's side has fallen. */
  get hasKingFallen(): boolean {
    return this.board.heros.some(hero => isKing(hero) && hero.camp === Camp.Own && hero.isDie);
  }

  /** Hits from a partner arrive between two frames, when the newest monsters are not on the field yet. */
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
    // Deaths have been reported before.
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
