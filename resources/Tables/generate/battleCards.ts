import { ItemId } from '#game/Config/Ids/ItemId';
import { readSheet } from '../../../tools/tables/readSheet';
import {
  BATTLE_LEVELS,
  battleBonus,
  CARD_LEVELS,
  cardGold,
  cardGrowth,
  cardShards,
  HERO,
  offerWeights,
  qualityFactor,
  videoWeights,
} from './battleCurves';
import { fillIn, highlight, text } from './battleTexts';
import { levels } from './levels';
import { readGain } from './readGain';

interface Card {
  id: number;
  model: string;
  element: number;
  quality: number;
  footprint: string;
  atk: number;
  dex: number;
  hp: number;
  skills: number[];
  perk3: string;
  perk5: string;
  tags: number[];
}

interface Talent {
  cardId: number;
  level: number;
  buff: number;
  /** Additional hit points, as a percentage of the card's own. */
  hp: number;
  desc: string;
}

interface SoulCard {
  id: number;
  for: 'hero' | 'king';
  quality: number;
  name: string;
  script: string;
  amount: number;
  weight: number;
  limit: number;
  icon: string;
  attrIcon: string;
  desc: string;
}

const cards = readSheet<Card>('battle/source/cards');
const talents = readSheet<Talent>('battle/source/talents');
const soulCards = readSheet<SoulCard>('battle/source/soulCards');
const buffs = new Map(readSheet('battle/buff').map(({ id, param }) => [id, param as number[]]));
const attributes = new Map(
  readSheet('battle/attr').map(({ attr, name, unitName }) => [attr, { name, unitName }]),
);

export function tables() {
  return {
    card: [sunflower, ...cards.flatMap(card => levels(0, CARD_LEVELS).map(level => cardRow(card, level)))],
    cardDesc: talents.map(talent => ({
      id: talent.cardId * 100 + talent.level,
      cardId: talent.cardId,
      level: talent.level,
      desc: describe(talent),
    })),
    battle: cards.flatMap(card => levels(1, BATTLE_LEVELS).map(level => battleRow(card, level))),
    soulCard: soulCards.flatMap(soulCardRows),
  };
}

/** Sunflowers are placed on the grid like heroes and need a card, but are not in the roster. */
const sunflower = {
  id: 10000,
  cardId: 100,
  name: '向日葵',
  type: 1,
  quality: 1,
  level: 0,
  icon: 'Sunflower',
  desc: '每波结束后掉落阳光。打不了架，但付得起账。',
  hp: HERO.hp,
};

function describe({ buff, hp, desc }: Talent): string {
  const params = (buffs.get(buff) ?? []).map((value, place) => [`p${place}`, value]);
  return highlight(fillIn(desc, { hp, ...Object.fromEntries(params) }));
}

function cardRow({ id, model, element, quality, skills: _, tags, ...card }: Card, level: number) {
  const growth = qualityFactor[quality] * cardGrowth(level);
  const learned = talents.filter(talent => talent.cardId === id && talent.level <= level);
  const tougher = 1 + learned.reduce((sum, { hp }) => sum + hp, 0) / 100;
  return {
    id: id * 100 + level,
    cardId: id,
    name: text(310000 + id),
    langNameId: 310000 + id,
    aka: text(311000 + id),
    langAkaId: 311000 + id,
    sort: id,
    quality,
    level,
    type: 2,
    job: [element],
    icon: model,
    levelUp: price(id, quality, level),
    buff: learned.map(({ buff }) => buff).filter(Boolean),
    tag: [element, ...tags],
    desc: text(312000 + id),
    langDescId: 312000 + id,
    atk: Math.round(HERO.atk * card.atk * growth),
    dex: Math.round(HERO.dex * card.dex * growth),
    hp: Math.round(HERO.hp * card.hp * growth * tougher),
    def: Math.round(HERO.def * card.hp * growth),
  };
}

/**
 * Unlocking a hero only costs shards, upgrades also cost gold. A shard has the id of its hero, which packs and shops
 * use to name the hero. The last level also names its shard, since heroes are found by it.
 */
function price(id: number, quality: number, level: number) {
  const shards = [id, cardShards(level, quality)];
  return level === 0 ? [shards] : [shards, [ItemId.Gold, cardGold(level)]];
}

function battleRow({ id, model, footprint, skills, perk3, perk5 }: Card, level: number) {
  const grid = footprint.split('/').map(line => [...line].map(Number));
  const perks = [level >= 3 ? perk3 : '', level >= 5 ? perk5 : ''].filter(Boolean).map(readGain);
  const bonus = battleBonus(level);
  const row: Record<string, unknown> = {
    id: id * 10 + level,
    cardId: id,
    type: 1,
    level,
    icon: model,
    model: `${model}${level}`,
    grid,
    gridCount: grid.flat().filter(Boolean).length,
    weight: offerWeights[level - 1],
    adWeight: videoWeights[level - 1],
    skillId: skills,
    atkPer: bonus,
    hpPer: bonus,
  };
  for (const { attr, amount } of perks) row[attr] = ((row[attr] as number) ?? 0) + amount;
  const gains = [...new Set(perks.map(({ attr }) => attr))].map(attr => {
    const { name, unitName } = attributes.get(attr)!;
    return `，${name}提高[${row[attr]}${unitName}]`;
  });
  row.desc = level === 1 ? '刚刚就位' : highlight(`攻击和生命提高[${bonus}%]${gains.join('')}`);
  return row;
}

function soulCardRows(soul: SoulCard) {
  const row = (cardId: number, name: string, icon: string) => ({
    id: cardId * 10 + soul.id,
    name: soul.name.replace('{name}', name),
    type: 1,
    quality: soul.quality,
    cardId,
    weight: soul.weight,
    limit: soul.limit,
    icon,
    attrIcon: soul.attrIcon,
    script: soul.script,
    param: [soul.amount],
    desc: soul.desc,
  });
  if (soul.for === 'king') return [row(0, '', soul.icon)];
  return cards.map(({ id, model }) => row(id, text(310000 + id), model));
}
