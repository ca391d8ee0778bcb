import { tableRow } from '#core/Config/TableRow';

/** A skill of a card, hero, pet or monster. Times are seconds, chances per cent, lengths scene units. */
export class SkillData extends tableRow('skill', {
  id: 'int',
  name: 'text',
  icon: 'string',
  /** See `SkillType`. */
  type: 'int',
  /** How it behaves: the number of its class. */
  kind: 'int',
  /** Parameters of successive casts. */
  roundFctor: 'floats',
  /** 0 without limit, 1 `roundTime` casts a wave, 2 `roundTime` casts a battle. */
  roundType: 'int',
  roundTime: 'int',
  /** From 100 on it is ready at once, below it begins cooling down. */
  cd: 'float',
  /** Factor of the damage; 0 deals none. */
  skillRate: 'float',
  /** How long its effect lives. */
  time: 'float',
  /** Time between two ticks of the effect. */
  interval: 'float',
  /** Number of ticks; 0 for as many as fit into `time`. */
  intervalNum: 'int',
  /** Reach around the hit point; for `collideType` 4 in rows and columns. */
  range: 'float',
  /** Distance at which it notices a target. */
  guard: 'float',
  /** Distance at which it attacks. */
  distance: 'float',
  /** Of the shot; a beam takes it as the milliseconds of its growth. */
  speed: 'float',
  /** Chance from 0 to 1 that it follows another skill. */
  castRate: 'float',
  /** 2 is cast whenever ready, with or without a target. */
  castType: 'int',
  /** 2 and 15 spread the casts of one attack over the circle, 3 casts the next stage at once. */
  attackType: 'int',
  /** Time between the casts of one attack. */
  attackDelay: 'float',
  /** Casts of one attack. */
  attackNum: 'int',
  /**
   * What hits: 0 distance, 1 its point within the victim's outline, 2 the victim's point within its outline,
   * 3 outlines that meet, 4 cells.
   */
  collideType: 'int',
  /** 0 no damage, 1 attack against defence, 2 a share of the victim's hit points. */
  dmgType: 'int',
  /** 0 damage, 1 clone, 2 takes the target buffs off, 3 heals, 4 soul out. */
  effectType: 'int',
  /** The pair of job attack and defence that counts, 0 for none. */
  jobAtkType: 'int',
  /** The skill that follows, 0 for none. */
  nextStage: 'int',
  /** It follows when this one 1 ends, 2 begins. */
  stageTrigger: 'int',
  /** "repel" or "diaup": what else happens to victims. */
  script: 'string',
  /** The chance, then the script's own values. */
  scriptParams: 'floats',
  /** 0 cast at a place, 1 at a target. */
  lockType: 'int',
  /** 1 own side, 4 the caster, else the enemy. */
  target: 'ints',
  /** 0 the caster, 1 nearest, 2 at random, 3 fewest, 4 most hit points. */
  targetType: 'int',
  /** The maximum number of victims in a tick. */
  targetNum: 'int',
  selfBuffRate: 'floats?',
  /** Its first buff is put on the caster. */
  selfbuff: 'ints',
  /** Chances of the target buffs, one for each. */
  targetBuffRate: 'floats',
  targetbuff: 'ints',
  anim: 'string?',
  model: 'string',
  /** Fades in and out. */
  isOpacity: 'bool',
  /** Drawn -1 or 0 above all, 1 beneath all, 2 above, 3 beneath the target, 4 and 5 by height. */
  zindex: 'int',
  hitEffect: 'string',
  audio: 'string',
  desc: 'text',
}) {}
