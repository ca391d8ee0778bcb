import type { AbsBABuff } from './AbsBABuff';
import { AbsDotHarmBuff } from './AbsDotHarmBuff';
import { AttrBABuff } from './AttrBABuff';
import { Buff1 } from './Mode/Buff1';
import { Buff2 } from './Mode/Buff2';
import { Buff3 } from './Mode/Buff3';
import { Buff4 } from './Mode/Buff4';
import { Buff9 } from './Mode/Buff9';
import { Buff10 } from './Mode/Buff10';
import { Buff11 } from './Mode/Buff11';
import { Buff12 } from './Mode/Buff12';
import { Buff15 } from './Mode/Buff15';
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

export type BuffClass = new (id: number) => AbsBABuff;

/** What the column `mod` of the table "buff" means, and the class that does it. */
export const buffModes: Readonly<Record<number, BuffClass>> = {
  /** Heals again and again. */
  1: Buff1,
  /** Monsters that fall raise the attack. */
  2: Buff2,
  /** Monsters that fall heal. */
  3: Buff3,
  /** Freezes. */
  4: Buff4,
  /** Speed and attack in per cent. */
  5: AttrBABuff,
  6: AttrBABuff,
  /** Attack and defence of one job. */
  7: AttrBABuff,
  8: AttrBABuff,
  /** A share of the giver's attack bonus. */
  9: Buff9,
  /** Hides, and keeps from hiding. */
  10: Buff10,
  11: Buff11,
  /** Skills cool down faster. */
  12: Buff12,
  /** Chance and damage of critical hits. */
  13: AttrBABuff,
  14: AttrBABuff,
  /** Exchanges skills. */
  15: Buff15,
  /** Any attributes, for all jobs or for one. */
  16: AttrBABuff,

  /** A skill for who is badly hurt, and for who is hit often. */
  101: Buff101,
  102: Buff102,

  /** Burn, poison, bleeding, frostbite. */
  111: AbsDotHarmBuff,
  112: AbsDotHarmBuff,
  113: AbsDotHarmBuff,
  114: AbsDotHarmBuff,
  /** Set these off at once. */
  121: Buff121,
  122: Buff122,
  123: Buff123,
  124: Buff124,

  /** Dodges the first job better. */
  201: AttrBABuff,
  /** Less damage taken. */
  202: AttrBABuff,
  /** A shield. */
  203: Buff203,
  /** More harm from what burns, poisons and the like. */
  204: Buff204,
  /** Invincible. */
  205: Buff205,
  /** Another size. */
  206: Buff206,
  /** A mark. */
  207: Buff207,
  /** More healing received. */
  208: Buff208,
};
