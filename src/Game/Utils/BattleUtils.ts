import { ActorType } from '#core/Actor/ActorType';
import { MathUtils } from '#core/Utils/MathUtils';
import { device } from '#engine/Device/Device';
import type { SkillData } from '../Config/Item/SkillData';
import { JobCfg } from '../Config/JobCfg';
import type { Attr } from '../Info/Attr';
import type { BattleInfo } from '../Info/BattleInfo';
import type { BattleUnit } from '../Info/BattleUnit';
import { HurtType } from './HurtType';

/** What the formulas read of a unit. */
export interface Fighter {
  readonly info: BattleInfo;
  readonly attr: Attr;
  readonly invincible: boolean;
}

/** `SkillData.dmgType`. */
enum DamageBase {
  AttackLessDefence = 1,
  ShareOfHp = 2,
}

/** The cost of a path through a cell: high if there is a tower, prohibitive if there is a wall. */
const CARD_WEIGHT = 1_000_000;
const WALL_WEIGHT = 1_000_000_000;
/** `BattleData.type` of what bars the way. */
const WALLS = [3, 5];

/** Trophies an hour that everybody gets. */
const LEAST_ARENA_OUTPUT = 380;

/** The numbers and formulas that are shared by the whole battle. */
export class BattleUtils {
  /** Width and height of a cell. */
  static readonly ColSpace = 75;
  static readonly RowSpace = 75;
  /** Opacity of a unit that a buff hides. */
  static readonly HideOpacity = 64;
  /** Seconds for which a bar of hit points stays after a change. */
  static readonly VisibleHPBarTime = 1.2;

  /** The damage and the type of a hit. */
  static calculate(attacker: Fighter, target: Fighter, skill: SkillData): [damage: number, type: HurtType] {
    if (target.invincible) return [0, HurtType.Invincible];
    const { random } = device.nature;
    const own = attacker.attr;
    const other = target.attr;
    const dexterity = other.dex === 0 ? 1 : own.dex / other.dex;
    const dodge = other.dodge * (1 + BattleUtils.getDodgeZjRate(target, skill));
    if (random() >= 0.01 * (100 * dexterity + own.hit - dodge)) return [0, HurtType.Miss];
    const isCritical = random() < 0.01 * (own.crit - other.tough);

    let damage: number;
    if (skill.dmgType === DamageBase.AttackLessDefence) damage = own.atk - other.def;
    else if (skill.dmgType === DamageBase.ShareOfHp) damage = other.hpMax;
    else return [0, HurtType.Common];
    damage *= skill.skillRate;
    damage *= 1 + 0.01 * own.incDmg - 0.01 * other.decDmg;
    damage *=
      BattleUtils.getJobFixPerRate(attacker, target) +
      BattleUtils.getJobAttrFixPerRate(attacker, target, skill);
    if (isCritical) damage *= 1.5 + 0.01 * own.critDmg;
    const spread = random() * 0.1 - 0.05;
    const total = Math.floor((Math.max(0, damage) + own.dmg) * (1 + spread));
    return [Math.max(1, total), isCritical ? HurtType.Crit : skill.jobAtkType];
  }

  /** Whether a random draw succeeds, by its chance in per cent. */
  static isDrawn(chance: number): boolean {
    return MathUtils.randomInt(0, 100) <= chance;
  }

  /** The factor by which the jobs of the two units are good or bad against each other. */
  static getJobFixPerRate(attacker: Fighter, target: Fighter): number {
    let percent = 0;
    for (const own of attacker.info.job) {
      for (const other of target.info.job) percent += JobCfg.ins.getJobData(own, other)?.jobFixPer ?? 0;
    }
    return 0.01 * percent;
  }

  /** The factor of the attack and defence for the skill's job. Without a job, both count as 1. */
  static getJobAttrFixPerRate(attacker: Fighter, target: Fighter, { jobAtkType }: SkillData): number {
    const hasJob = jobAtkType >= 1 && jobAtkType <= 7;
    const attack = hasJob ? attacker.attr[`atk${jobAtkType}` as 'atk1'] : 1;
    const defence = hasJob ? target.attr[`def${jobAtkType}` as 'def1'] : 1;
    return (1 + 0.01 * Math.max(-100, attack)) * (1 - 0.01 * Math.min(100, defence));
  }

  /** More dodge against skills of the first job. */
  static getDodgeZjRate(target: Fighter, { jobAtkType }: SkillData): number {
    return jobAtkType === 1 ? 0.01 * target.attr.dodgeZjPer : 0;
  }

  /** What a unit on a cell adds to the cost of the monsters' path. */
  static getGridWeight({ type, info }: Pick<BattleUnit, 'type' | 'info'>): number {
    if (type === ActorType.Card) return CARD_WEIGHT;
    const isBuilding = type === ActorType.Obstacle || type === ActorType.Barracks;
    return isBuilding && WALLS.includes(info.type) ? WALL_WEIGHT : 0;
  }

  /** What a place in the arena yields an hour, with a bonus in per cent; the rank is 0 without a place. */
  static calcArenaOutput(rank: number, incomePer: number): number {
    if (!rank) return LEAST_ARENA_OUTPUT;
    return Math.max(LEAST_ARENA_OUTPUT, Math.floor((2000 - rank / 3.1) * (1 + incomePer / 100)));
  }
}
