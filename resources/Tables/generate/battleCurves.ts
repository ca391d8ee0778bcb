/** The curves for battles and growth. BALANCE.md explains how they are related. */

/** The growth factor of an active player's attributes from one main chapter to the next. */
const GROWTH = 1.4;

/** The attributes of a hero with level 1 and quality 1, on which monsters and prices are based. */
export const HERO = { atk: 100, dex: 100, hp: 900, def: 5 };

/** Monsters have little dexterity, so without this accuracy they would miss most of the time. */
export const MONSTER_HIT = 60;

/**
 * A player's strength on reaching a chapter, relative to the first day. The monsters' strength follows the same curve.
 * It is steeper than that of single attributes, since these multiply each other.
 */
export const power = (chapter: number) => 1.5 ** (chapter - 1);

/**
 * The strength of the first wave, which leaves time to build, and the increase with each wave, as fractions of the
 * chapter's strength.
 */
const FIRST_WAVE = 0.65;
const WAVE_STEP = 0.24;

/** The factor on the attributes in the monsters' own table. */
export const waveGrowth = (chapter: number, round: number) =>
  power(chapter) * (FIRST_WAVE + WAVE_STEP * (round - 1));

/**
 * The main chapter with the same difficulty as a floor of a dungeon. The last floor is as hard as the end of the story.
 */
export const floorChapter = (open: number, part: number) => open + 1 + ((part - 1) * (12 - open)) / 10;

// --- In battle -----------------------------------------------------------------------------------------------

/** Levels that a piece can reach by merging. */
export const BATTLE_LEVELS = 6;

/**
 * The bonus for merging on attack and hit points, in per cent. One merged piece is slightly stronger than two separate
 * ones.
 */
export const battleBonus = (level: number) => Math.round((2.1 ** (level - 1) - 1) * 100);

/** Chance of a level in the offers. */
export const offerWeights = [100, 10, 1, 0, 0, 0];
export const videoWeights = [0, 60, 30, 10, 0, 0];

// --- Heroes --------------------------------------------------------------------------------------------------

export const CARD_LEVELS = 20;

/** By quality, from 1. */
export const qualityFactor = [0, 1, 1, 1.12, 1.28, 1.5];

export const cardGrowth = (level: number) => 1.15 ** (Math.max(level, 1) - 1);

/** The shards that unlock a hero of any quality, which takes two or three draws. */
const NEW_HERO = 30;
/** Shards for the next level, from the first on. */
const SHARDS = [5, 8, 12, 18, 25, 35, 45, 60, 80, 100, 120, 150, 180, 220, 260, 300, 350, 400, 450];
const SHARD_SHARE = [0, 1, 1, 0.8, 0.6, 0.4];

export const cardShards = (level: number, quality: number) =>
  level === 0 ? NEW_HERO : Math.round(SHARDS[Math.min(level, SHARDS.length) - 1] * SHARD_SHARE[quality]);

export const cardGold = (level: number) => round2(200 * 1.55 ** Math.max(level - 1, 0));

// --- The king and what he owns -------------------------------------------------------------------------------

export const KING_LEVELS = 60;

/** Five king levels for each chapter. */
export const kingGrowth = (level: number) => GROWTH ** ((level - 1) / 5);

export const kingGold = (level: number) => round2(150 * 1.11 ** (level - 1));

/** Levels of weapons, charts and skins, and how many belong to a stage. */
export const TREASURE = { weapon: 40, chart: 40, skin: 10, pet: 30, stage: 10 };

/** Attack that a weapon, a chart or a skin gives at a level. */
export const treasureAttack = (level: number, first: number) =>
  level === 0 ? 0 : Math.round(first * (1 + 0.5 * (level - 1)) * 1.08 ** (level - 1));

export const treasureCost = (level: number, first: number) => round2(first * 1.11 ** level);

/** The attack that a player should get from all equipment on reaching a chapter. */
export const equipmentAttack = (chapter: number) => (chapter < 3 ? 0 : 30 * 1.53 ** (chapter - 3));

// --- Income --------------------------------------------------------------------------------------------------

/** Gold for a won battle of a main chapter. */
export const chapterGold = (chapter: number) => round2(400 * 1.3 ** (chapter - 1));

/** Rounds to two leading digits, so that prices are easy to read. */
export function round2(value: number): number {
  const unit = 10 ** Math.max(Math.floor(Math.log10(value)) - 1, 0);
  return Math.round(value / unit) * unit;
}
