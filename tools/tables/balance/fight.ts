/*
 * Estimates a wave without random numbers, in small steps of time. In each step monsters are born,
 * walk on or strike the king, then heroes cast at those in reach, and the dead are removed last.
 * Damage comes from the averages in the imported helpers, so equal input gives equal loss. The
 * loss is not capped by the king's hit points.
 */
import type { ChapterRoundData } from '#game/Config/Item/ChapterRoundData';
import type { MonsterData } from '#game/Config/Item/MonsterData';
import { MonsterCfg } from '#game/Config/MonsterCfg';
import { SkillCfg } from '#game/Config/SkillCfg';
import { CELL, distanceOf, type Field, type Place } from './Field';
import { averageDamage, chainOf, type Fighter, hitsPerCast } from './Fighter';

export interface Shooter extends Fighter {
  place: Place;
  skills: readonly number[];
}

interface Walker extends Fighter {
  monster: MonsterData;
  road: Place[];
  /** Cells walked. */
  way: number;
  /**
   * Can drop below zero until the end of the step, when the walker is removed.
   */
  hp: number;
  hpMax: number;
}

const STEP = 0.15;
/** A hero that has struck needs as long for the next blow, whatever its skills allow. */
const SWING = 0.6;
const LONGEST_WAVE = 180;

/** Fights a wave with average hits and tells how many hit points the king loses. */
export function fightWave(
  wave: ChapterRoundData,
  field: Field,
  shooters: readonly Shooter[],
  kingDef: number,
): number {
  const births = scheduleOf(wave);
  const alive: Walker[] = [];
  // The rarest skill goes first, as heroes do it.
  const arms = shooters.map(({ skills }) => ({
    swing: 0,
    skills: skills
      .map(id => ({ id, cycle: cycleOf(id), cooling: cycleOf(id) }))
      .sort((a, b) => b.cycle - a.cycle),
  }));
  let loss = 0;

  for (let time = 0; time < LONGEST_WAVE && (births.length > 0 || alive.length > 0); time += STEP) {
    while (births.length > 0 && births[0].at <= time) {
      const { id } = births.shift()!;
      // The number of births left picks the road, so they take turns: five births on two roads use
      // 0, 1, 0, 1, 0.
      alive.push(bear(id, wave, field.roads[births.length % field.roads.length]));
    }
    for (const walker of alive) {
      // `way` counts from the first cell, so a road of 10 cells ends at 9.
      const arrived = walker.way >= walker.road.length - 1;
      // Blows are spread evenly over time: 13 points of attack above the defence cost 1.5 hit
      // points per step, or 10 per second.
      if (arrived) loss += (Math.max(walker.atk - kingDef, 1) * STEP) / 1.3;
      else walker.way += (walker.monster.speed * STEP) / CELL;
    }
    for (const [index, shooter] of shooters.entries()) {
      const arm = arms[index];
      arm.swing -= STEP;
      for (const skill of arm.skills) skill.cooling -= STEP;
      const skill = arm.swing <= 0 && arm.skills.find(({ cooling }) => cooling <= 0);
      // Without a target nothing is used up, and the skill stays ready for the next step.
      if (!skill || !cast(skill.id, shooter, alive)) continue;
      skill.cooling = skill.cycle;
      arm.swing = SWING;
    }
    // Runs backwards, because removing an entry shifts those behind it.
    for (let i = alive.length - 1; i >= 0; i--) if (alive[i].hp <= 0) alive.splice(i, 1);
  }
  return loss;
}

/**
 * Also the wait before the first cast: with a cooldown of 4 and a time of 1, a skill is first
 * ready after 5 seconds.
 */
const cycleOf = (id: number) => {
  const skill = SkillCfg.ins.getData(id)!;
  return skill.cd + skill.time;
};

function scheduleOf(wave: ChapterRoundData): { at: number; id: number }[] {
  const births: { at: number; id: number }[] = [];
  let start = 0;
  for (const [rush, seconds] of wave.rushTimes.entries()) {
    for (const [kind, id] of wave.monsters[rush].entries()) {
      const count = wave.nums[rush][kind];
      // Five monsters in a rush of 10 seconds come after 2, 4, 6, 8 and 10. Kinds of the same rush
      // overlap, and the next rush starts when this one's seconds are over.
      for (let i = 1; i <= count; i++) births.push({ at: start + (i * seconds) / count, id });
    }
    start += seconds;
  }
  if (wave.bossId > 0) births.push({ at: wave.bossTime, id: wave.bossId });
  // `fightWave` looks only at the first entry, so the order matters.
  return births.sort((a, b) => a.at - b.at);
}

/**
 * Growth scales hit points, attack, defence and dexterity; the percentages stay as they are. The
 * leading 0 in `resist` makes its index equal the number of the element.
 */
function bear(id: number, { monsterGrowth }: ChapterRoundData, road: Place[]): Walker {
  const monster = MonsterCfg.ins.getData(id)!;
  const { hit, dodge, crit, critDmg, incDmg, job: jobs } = monster;
  const { def1, def2, def3, def4, def5, def6, def7 } = monster;
  const hp = monster.hp * monsterGrowth;
  return {
    monster,
    road,
    way: 0,
    hp,
    hpMax: hp,
    atk: monster.atk * monsterGrowth,
    def: monster.def * monsterGrowth,
    dex: monster.dex * monsterGrowth,
    ...{ hit, dodge, crit, critDmg, incDmg, jobs },
    resist: [0, def1, def2, def3, def4, def5, def6, def7],
  };
}

const placeOf = ({ road, way }: Walker): Place => {
  const from = road[Math.floor(way)];
  const to = road[Math.min(Math.floor(way) + 1, road.length - 1)];
  // A `way` of 2.25 lies a quarter of the way from the cell at index 2 to the one at index 3.
  const part = way % 1;
  return { row: from.row + (to.row - from.row) * part, col: from.col + (to.col - from.col) * part };
};

/** Whether there was somebody to cast at. */
function cast(id: number, shooter: Shooter, alive: readonly Walker[]): boolean {
  const skills = chainOf(id);
  // The first skill of the chain alone decides on reach and target, and those that follow strike
  // around the same target.
  const [{ distance, targetType }] = skills;
  const near = alive.filter(
    walker => walker.hp > 0 && distanceOf(placeOf(walker), shooter.place) <= distance,
  );
  if (near.length === 0) return false;
  // Type 3 picks the fewest hit points, type 4 the most, and others the walker that has come
  // farthest.
  const target = near.sort((a, b) =>
    targetType === 3 ? a.hp - b.hp : targetType === 4 ? b.hp - a.hp : b.way - a.way,
  )[0];
  for (const skill of skills) {
    if (skill.skillRate === 0 || skill.effectType === 3) continue;
    // At least 50 units, two thirds of a cell, so a skill with no range still hits its target.
    const reach = skill.kind === 9 || skill.kind === 12 ? 150 : Math.max(skill.range, 50);
    const hit = alive
      .filter(walker => distanceOf(placeOf(walker), placeOf(target)) <= reach)
      .slice(0, skill.targetNum);
    for (const walker of hit) {
      walker.hp -= averageDamage(skill, shooter, walker, walker.hpMax) * hitsPerCast(skill);
    }
  }
  return true;
}
