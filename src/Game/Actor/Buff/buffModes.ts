import { HurtType } from '../../Utils/HurtType';
import type { AbsBABuff } from './AbsBABuff';
import { AbsDotHarmBuff } from './AbsDotHarmBuff';
import { AttrBABuff } from './AttrBABuff';
import { JobAttrBABuff } from './JobAttrBABuff';
import { Buff1 } from './Mode/Buff1';
import { Buff2 } from './Mode/Buff2';
import { Buff3 } from './Mode/Buff3';
import { Buff4 } from './Mode/Buff4';
import { Buff9 } from './Mode/Buff9';
import { Buff10 } from './Mode/Buff10';
import { Buff11 } from './Mode/Buff11';
import { Buff12 } from './Mode/Buff12';
import { Buff15 } from './Mode/Buff15';
import { Buff16 } from './Mode/Buff16';
import { Buff101 } from './Mode/Buff101';
import { Buff102 } from './Mode/Buff102';
import { Buff121 } from './Mode/Buff121';
import { Buff122 } from './Mode/Buff122';
import { Buff123 } from './Mode/Buff123';
import { Buff124 } from './Mode/Buff124';
import { Buff203 } from './Mode/Buff203';
import { Buff204 } from './Mode/Buff204';
import { Buff205 } from './Mode/Buff205';
import { Buff206 } from './Mode/Buff206';
import { Buff207 } from './Mode/Buff207';
import { Buff208 } from './Mode/Buff208';

type MakeBuff = (id: number) => AbsBABuff;

/** The modes in the column `mod` of the table "buff", each with what creates its buffs. */
export const buffModes: Readonly<Record<number, MakeBuff>> = {
  /** Heals again and again. */
  1: id => new Buff1(id),
  /** Each monster that dies raises the attack. */
  2: id => new Buff2(id),
  /** Monsters that die heal. */
  3: id => new Buff3(id),
  /** Freezes. */
  4: id => new Buff4(id),
  /** Speed and attack in per cent. */
  5: id => new AttrBABuff(id, 'speedPer'),
  6: id => new AttrBABuff(id, 'atkPer'),
  /** Attack and defence of one job. */
  7: id => new JobAttrBABuff(id, 'atk'),
  8: id => new JobAttrBABuff(id, 'def'),
  /** A share of the giver's attack bonus. */
  9: id => new Buff9(id),
  /** Hides, and reveals. */
  10: id => new Buff10(id),
  11: id => new Buff11(id),
  /** Skills cool down faster. */
  12: id => new Buff12(id),
  /** Chance and damage of critical hits. */
  13: id => new AttrBABuff(id, 'crit'),
  14: id => new AttrBABuff(id, 'critDmg'),
  /** Exchanges skills. */
  15: id => new Buff15(id),
  /** Any attributes, for all jobs or for one. */
  16: id => new Buff16(id),

  /** Gives a skill to a unit that is badly hurt, or that is hit often. */
  101: id => new Buff101(id),
  102: id => new Buff102(id),

  /** Burn, poison, bleeding, frostbite. */
  111: id => new AbsDotHarmBuff(id, HurtType.Burnt),
  112: id => new AbsDotHarmBuff(id, HurtType.Poison),
  113: id => new AbsDotHarmBuff(id, HurtType.Bleed),
  114: id => new AbsDotHarmBuff(id, HurtType.Frostbite),
  /** Set these off at once. */
  121: id => new Buff121(id, HurtType.Burnt),
  122: id => new Buff122(id, HurtType.Poison),
  123: id => new Buff123(id, HurtType.Bleed),
  124: id => new Buff124(id, HurtType.Frostbite),

  /** Dodges the first job better. */
  201: id => new AttrBABuff(id, 'dodgeZjPer'),
  /** Less damage taken. */
  202: id => new AttrBABuff(id, 'decDmg'),
  /** A shield. */
  203: id => new Buff203(id),
  /** More damage from burns, poison and the like. */
  204: id => new Buff204(id),
  /** Invincible. */
  205: id => new Buff205(id),
  /** Another size. */
  206: id => new Buff206(id),
  /** A mark. */
  207: id => new Buff207(id),
  /** More healing received. */
  208: id => new Buff208(id),
};
