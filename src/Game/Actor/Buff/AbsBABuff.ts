import { AbsBuff } from '#core/Actor/AbsBuff';
import { BuffCfg } from '../../Config/BuffCfg';
import type { BuffData } from '../../Config/Item/BuffData';
import type { Attr } from '../../Info/Attr';
import type { BattleActor } from '../BattleActor';
import { EffectActor } from '../EffectActor';
import { EffectType } from '../EffectType';

/** The part of a hit that gets through a shield, and the part that the shield loses. */
export interface HarmShare {
  hp: number;
  shield: number;
}

/**
 * A buff in a battle, with its row. Each mode has a class (see `buffModes`), which reacts to the buff's start, end and
 * interval by the hooks of `AbsBuff`, and to other events by those below.
 */
export abstract class AbsBABuff extends AbsBuff<BattleActor> {
  readonly data: BuffData;
  /** The attack per cent of the unit that gave it. */
  fromActorAtkPer = 0;
  /** Whether it comes from the holder's own skill. */
  isOwn = false;
  private effect: EffectActor | null = null;

  constructor(id: number) {
    super(id);
    this.data = BuffCfg.ins.getData(id)!;
    this.setTime(this.data.time);
  }

  protected get param(): readonly number[] {
    return this.data.param;
  }

  /** Whether the holder's attributes change with it. */
  get isAttr(): boolean {
    return false;
  }

  /** Adds its bonus to the holder's attributes. */
  addTo(_attr: Attr): void {}

  /** The holder has survived a hit. */
  onHurted(): void {}

  /** The holder has survived a skill that shows its hits. */
  onAttacked(): void {}

  /** How a hit is split while the holder has a shield; null for buffs that are not shields. */
  shareHarm(_damage: number): HarmShare | null {
    return null;
  }

  protected override onStart(): void {
    this.showBuffEffect();
  }

  protected override onStop(): void {
    const { effect, actor } = this;
    this.effect = null;
    // Effects are reused: by now it may play for somebody else.
    if (effect && effect.target === actor) effect.toPool();
  }

  protected showBuffEffect(): void {
    const { effect, loop, bind } = this.data;
    const { actor } = this;
    if (!effect || !actor) return;
    this.effect = EffectActor.get(effect, EffectType.Buff);
    this.effect.init(actor, { loop, bind, scale: bind ? 0 : actor.entity.scale });
  }
}
