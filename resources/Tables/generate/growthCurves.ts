import { equipmentAttack, round2 } from './battleCurves';

/**
 * The numbers of the king's equipment. Pieces and slots each bring half of what a player should get from it
 * (`equipmentAttack`): three of the six kinds in attack, three in dexterity.
 */

/** A piece has the level that the king had when he found it. */
export const PIECE_LEVELS = 60;

/** The king grows by five levels a chapter. */
const chapterAt = (level: number) => 1 + (level - 1) / 5;

/** Weapons, charts and skins raise attack alone, so that equipment gives more dexterity. */
const SHARE = { atk: 1, dex: 1.4 };

/** By quality, from 1. */
const QUALITY_SHARE = [0, 0.5, 0.7, 0.85, 1, 1.2, 1.45];

export const pieceValue = (attr: keyof typeof SHARE, level: number, quality: number) =>
  quality + Math.round(((SHARE[attr] * equipmentAttack(chapterAt(level))) / 6) * QUALITY_SHARE[quality]);

/** Forging ore and, from fine quality on, refining crystals of a piece that is broken up. */
export const pieceOre = (level: number, quality: number) => quality * (2 + Math.floor(level / 10));
export const pieceCrystals = (level: number, quality: number) => (quality - 1) * (1 + Math.floor(level / 20));

// --- Slots ---------------------------------------------------------------------------------------------------

/** Three levels of each slot a chapter, from the third on. */
export const SLOT_LEVELS = 40;
export const SLOT_STAGE = 5;

export const slotValue = (attr: keyof typeof SHARE, level: number) =>
  level === 0 ? 0 : Math.max(level + 1, Math.round((SHARE[attr] * equipmentAttack(3 + level / 3)) / 6));

export const slotOre = (level: number) => Math.round(3 * 1.145 ** level);
export const slotGold = (level: number) => round2(100 * 1.12 ** level);

// --- Refining ------------------------------------------------------------------------------------------------

/** Ranges of levels, and the crystals that refining takes there. */
export const refineRanges = [
  { levels: [1, 20], crystals: 5 },
  { levels: [21, 40], crystals: 8 },
  { levels: [41, PIECE_LEVELS], crystals: 12 },
];

/** Chance in per cent that an entry is a special one, by quality. */
export const specialChance = (quality: number) => 5 * (quality - 1);
