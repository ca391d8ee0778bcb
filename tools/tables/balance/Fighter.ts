import type { BattleData } from '#game/Config/Item/BattleData';
import type { SkillData } from '#game/Config/Item/SkillData';
import { JobCfg } from '#game/Config/JobCfg';
import { SkillCfg } from '#game/Config/SkillCfg';

/** The part of a unit's attributes that its hits depend on. */
export interface Fighter {
  atk: number;
  def: number;
  dex: number;
  hit: number;
  dodge: number;
  crit: number;
  critDmg: number;
  incDmg: number;
  jobs: readonly number[];
  /** Per cent off from each element, by its number. */
  resist: readonly number[];
}

/** What a hit of the skill takes on average. */
export function averageDamage(skill: SkillData, by: Fighter, to: Fighter, hpMax: number): number {
  const chance = clamp((100 * by.dex) / to.dex + by.hit - to.dodge) / 100;
  const critical = 1 + (clamp(by.crit) / 100) * (0.5 + by.critDmg / 100);
  const counter = by.jobs.flatMap(a => to.jobs.map(b => JobCfg.ins.getJobData(a, b)?.jobFixPer ?? 0));
  const element = 1 - (to.resist[skill.jobAtkType] ?? 0) / 100 + sum(counter) / 100;
  const base = skill.dmgType === 2 ? hpMax : Math.max(by.atk - to.def, 0);
  return Math.max(base * skill.skillRate * (1 + by.incDmg / 100) * element * critical, 1) * chance;
}

/** How many hits a cast deals to one who stands in its way: shots, blades and ticks. */
export function hitsPerCast({ kind, attackNum, time, interval, intervalNum, speed }: SkillData): number {
  const shots = Math.max(attackNum, 1);
  if (kind === 7) return (shots * time * speed) / 360;
  if (kind === 8) return 2;
  // Few of a fan's or a ring's shots meet the same monster.
  if (kind === 17 || kind === 21) return shots / 4;
  if (kind === 9 || kind === 14 || interval === 0) return shots;
  return shots * (intervalNum || Math.floor(time / interval));
}

/** A skill with those that follow from it. */
export function chainOf(id: number): SkillData[] {
  const skill = SkillCfg.ins.getData(id);
  if (!skill) return [];
  return [skill, ...(skill.nextStage && skill.nextStage !== id ? chainOf(skill.nextStage) : [])];
}

export const attackReach = ({ skillId }: BattleData) =>
  Math.max(...skillId.map(id => SkillCfg.ins.getData(id)?.distance ?? 0));

const clamp = (percent: number) => Math.min(Math.max(percent, 0), 100);
const sum = (values: number[]) => values.reduce((a, b) => a + b, 0);
