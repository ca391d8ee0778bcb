import { ItemId } from '#game/Config/Ids/ItemId';
import { readSheet } from '../../../tools/tables/readSheet';
import {
  PIECE_LEVELS,
  pieceCrystals,
  pieceOre,
  pieceValue,
  refineRanges,
  SLOT_LEVELS,
  SLOT_STAGE,
  slotGold,
  slotOre,
  slotValue,
  specialChance,
} from './growthCurves';
import { levels } from './levels';

export interface Kind {
  /** The slot it is worn in, from 1. */
  id: number;
  icon: string;
  main: 'atk' | 'dex';
  ranges: number[];
  attr: string;
  amount: number;
  gain: string;
}

interface Affix {
  id: number;
  special: boolean;
  name: string;
  ranges: number[];
  attr: string;
  amount: number;
  step: number;
}

/** The quality from which on a piece can be refined. */
const FINE = 2;

export const kinds = readSheet<Kind>('growth/source/equipment');
export const qualities = [1, 2, 3, 4, 5, 6];
export const pieceId = (kind: Kind, quality: number) => 60000 + 10 * kind.id + quality;

export function tables() {
  const pieces = kinds.flatMap(kind =>
    qualities.map(quality => ({ kind, quality, id: pieceId(kind, quality) })),
  );
  return {
    fabao: pieces.flatMap(pieceRows),
    refine: pieces.flatMap(refineRows),
    qianghua: kinds.flatMap(slotRows),
    entry: [
      ...kinds.flatMap(stageEntries),
      ...readSheet<Affix>('growth/source/affixes').flatMap(affixEntries),
    ],
  };
}

const fill = (text: string, amount: number) => text.replace('{n}', String(amount));

interface Piece {
  id: number;
  kind: Kind;
  quality: number;
}

function pieceRows({ id, kind, quality }: Piece) {
  return levels(1, PIECE_LEVELS).map(level => ({
    id: id * 100 + level,
    fabaoId: id,
    level,
    recycle: [
      [ItemId.ForgeStone, pieceOre(level, quality)],
      [ItemId.RefineStone, pieceCrystals(level, quality)],
    ].filter(([, count]) => count > 0),
    [kind.main]: pieceValue(kind.main, level, quality),
  }));
}

// --- Slots ---------------------------------------------------------------------------------------------------

const stageEntryId = (kind: Kind, stage: number) => 5000 + 100 * kind.id + stage;

function slotRows(kind: Kind) {
  return levels(0, SLOT_LEVELS).map(level => {
    const stage = Math.floor(level / SLOT_STAGE);
    return {
      id: kind.id * 100 + level,
      type: 1,
      kind: kind.id,
      level,
      consume:
        level < SLOT_LEVELS
          ? [
              [ItemId.ForgeStone, slotOre(level)],
              [ItemId.Gold, slotGold(level)],
            ]
          : [],
      [kind.main]: slotValue(kind.main, level),
      txt: stage > 0 ? fill(kind.gain, kind.amount * stage) : '',
      stage,
      entrys: stage > 0 ? [stageEntryId(kind, stage)] : [],
    };
  });
}

function stageEntries(kind: Kind) {
  return levels(1, SLOT_LEVELS / SLOT_STAGE).map(stage => ({
    id: stageEntryId(kind, stage),
    name: fill(kind.gain, kind.amount * stage),
    type: 1,
    group: stageEntryId(kind, 0),
    ranges: kind.ranges,
    attr: kind.attr,
    param: kind.amount * stage,
  }));
}

// --- Refining ------------------------------------------------------------------------------------------------

/** A better piece and a higher level each raise the tier of the entries by one. */
const tierOf = (quality: number, range: number) => quality - FINE + 1 + range;
const TIERS = tierOf(6, refineRanges.length - 1);

/** The entries of a tier follow this id: the ordinary and the special ones. */
const ordinaryPool = (tier: number) => 6000 + 100 * tier;
const specialPool = (tier: number) => 7000 + 100 * tier;

/**
 * The rules for refining a piece: the server draws `quota` different entries, each with a chance of `weight` per cent
 * from the hundred ids after `attGroup`, otherwise from those after `group`.
 */
function refineRows({ id, quality }: Piece) {
  if (quality < FINE) return [{ id: id * 10, fabaoId: id, levels: [1, PIECE_LEVELS], maxCount: 0 }];
  return refineRanges.map(({ levels, crystals }, range) => ({
    id: id * 10 + range,
    fabaoId: id,
    levels,
    consume: [[ItemId.RefineStone, crystals]],
    maxCount: quality,
    quota: quality,
    group: ordinaryPool(tierOf(quality, range)),
    attGroup: specialPool(tierOf(quality, range)),
    weight: specialChance(quality),
  }));
}

function affixEntries({ id, special, name, ranges, attr, amount, step }: Affix) {
  const pool = special ? specialPool : ordinaryPool;
  return levels(1, TIERS).map(tier => {
    const param = amount * (1 + step * (tier - 1));
    return {
      id: pool(tier) + id,
      name: fill(name, param),
      type: 1,
      group: pool(0) + id,
      ranges,
      attr,
      param,
    };
  });
}
