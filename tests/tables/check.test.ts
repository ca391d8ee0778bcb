import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { ChapterMap } from '#game/Config/Item/ChapterMap';
import { checkTables } from '../../tools/tables/checkTables';
import { readTables } from '../../tools/tables/readTables';
import { checkMap } from '../../tools/tables/rules/maps';

type Tables = Record<string, Record<string, any>[]>;

/** A few valid rows. */
const soundTables = (): Tables => ({
  card: [
    {
      id: 1,
      cardId: 102,
      level: 0,
      type: 2,
      name: 'Archer',
      quality: 1,
      icon: 'Archer',
      levelUp: [[1, 10]],
      skill: [5],
    },
  ],
  quality: [{ id: 1, equipColor: ['FFFFFF'], otherColor: ['FFFFFF'], cardColor: ['FFFFFF', '000000'] }],
  skill: [{ id: 5, targetbuff: [3], targetBuffRate: [100] }],
  buff: [{ id: 3 }],
  item: [{ id: 1, quality: 1, icon: 'gold' }],
  hero: [{ id: 1, costChip: [[1, 5]] }, { id: 2 }],
  pet: [{ id: 1, petId: 1, level: 0, icon: 'Archer', model: 'Fox', stageLimit: 1 }],
  petStage: [{ id: 1, petId: 1, stage: 1 }],
  chapterRound: [
    { id: 1, chapterId: 1, round: 1, monsters: [[4, 4]], nums: [[2, 1]], rushTimes: [5] },
    { id: 2, chapterId: 1, round: 2, bossId: 4 },
  ],
  monster: [{ id: 4, scale: 1, hp: 10, dex: 1, speed: 50, model: 'Slime' }],
  constant: [
    { id: 8, values: [1, 20, 50] },
    { id: 50, values: [1, 3] },
  ],
  entry: [{ id: 1, type: 1, ranges: [3], attr: 'crit', param: 5 }],
  chapterGift: [{ id: 1, item: [[1, 10]] }],
  lang: [{ id: 1, zh_cn: '{n}天', zh_tw: '{n}天', en: '{n} days' }],
});

const assets = {
  frame: new Set(['Atlas/Cards/Archer', 'Atlas/Item/gold']),
  prefab: new Set(['Prefab/Monster/Slime', 'Prefab/Pet/Fox']),
  sound: new Set<string>(),
};

function faultsOf(tables: Tables): string[] {
  return checkTables(readTables('', [{ file: 'test', tables: () => tables }]), assets);
}

const known = faultsOf(soundTables());

test.each<[fault: string, spoil: (tables: Tables) => void]>([
  ['card 1, column "skill": there is no skill "77"', t => (t.card[0].skill = [5, 77])],
  ['card 1, column "icon": there is no picture "Knight"', t => (t.card[0].icon = 'Knight')],
  ['pet 1, column "model": there is no model ""', t => (t.pet[0].model = '')],
  ['hero 1, column "costChip": there is no item "9"', t => (t.hero[0].costChip = [[9, 5]])],
  ['constant 50, column "values": there is no item "9"', t => (t.constant[1].values = [9, 1])],
  ['constant 8, column "values": must have 3 values', t => (t.constant[0].values = [1, 20])],
  ['skill 5, column "targetBuffRate": must have a chance for each', t => (t.skill[0].targetBuffRate = [])],
  ['skill 5, column "targetbuff": "3;4" is no array<int>', t => (t.skill[0].targetbuff = '3;4')],
  [
    'skill 5, column "time": must be above 0, or the model',
    t => Object.assign(t.skill[0], { kind: 1, model: 'Arrow' }),
  ],
  ['skill 5, column "id": nobody in the game has it', t => (t.card[0].skill = [])],
  ['entry 1, column "attr": heroes would hardly feel it', t => (t.entry[0].attr = 'hpPer')],
  ['card 1, column "levelUp": its shards are to be had nowhere', t => (t.chapterGift[0].item = [])],
  [
    'chapter 1, column "reward": it opens a slot, but brings no hero',
    t => {
      t.chapter = [{ id: 1, type: 1, reward: [[1, 9]] }];
      t.constant.push({ id: 18, values: [0, 1] });
    },
  ],
  [
    'task 1, column "name": must tell the number that is asked for',
    t => (t.task = [{ id: 1, name: 'Win 3 battles', taskType: 6, count: 5 }]),
  ],
  [
    'lang 392028, column "en": must tell the 30 of payCard 1',
    t => {
      t.payCard = [{ id: 1, day: 30 }];
      t.lang.push({ id: 392028, zh_cn: '30天', zh_tw: '30天', en: 'For 31 days' });
    },
  ],
  [
    'chapter 2, column "tips": must tell that a battle takes 5 stamina',
    t => (t.chapter = [{ id: 2, type: 4, vit: 5, tips: '每次都要6点体力。' }]),
  ],
  [
    'lang 362001, column "en": must tell the 50 of payCard 1',
    t => {
      t.payCard = [{ id: 1, dailyItem: [[2, 50]] }];
      t.lang.push({ id: 362001, zh_cn: '50钻石', zh_tw: '50鑽石', en: '60 diamonds' });
    },
  ],
  ['card: there is no row with cardId 102, level 0, type 2', t => (t.card[0].type = 1)],
  ['hero 4, column "id": 3 was to follow here', t => t.hero.push({ id: 4 })],
  ['hero 2, column "id": there is another row with this id', t => t.hero.push({ id: 2 })],
  ['pet 1, column "stageLimit": it has no stage 2', t => (t.pet[0].stageLimit = 2)],
  ['chapterRound 1, column "nums": must match', t => (t.chapterRound[0].nums = [[2]])],
  ['chapterRound 2, column "monsters": must bring somebody', t => (t.chapterRound[1].bossId = 0)],
  ['lang 1, column "en": must have the places {n}', t => (t.lang[0].en = '{m} days')],
  ['the table "hero" has no column "price"', t => (t.hero[0].price = 5)],
  ['the game has no table "heros"', t => (t.heros = [{ id: 1 }])],
])('%s', (fault, spoil) => {
  const tables = soundTables();
  spoil(tables);
  const found = faultsOf(tables).filter(sentence => !known.includes(sentence));
  expect(found).toContainEqual(expect.stringContaining(fault));
});

/** Gold is cheaper in the second chapter, and so is what the store sells for gold. */
const store: Tables = {
  chapter: [1, 2].map(id => ({ id, type: 1 })),
  constant: [{ id: 61, values: [2, 50] }],
  pay: [
    { id: 1, payId: 1001, type: 1, amount: 6, gold: 60 },
    { id: 2, payId: 9001, type: 4, amount: 30 },
  ],
  shop: [
    { id: 1, priceType: 2, price: 10, itemId: 1, itemCount: 100, moneyAdd: [0, 100] },
    { id: 2, priceType: 1, price: 1000, itemId: 202, itemCount: 10 },
    { id: 3, priceType: 2, price: 40, itemId: 36, itemCount: 1, discount: 8 },
  ],
};

test.each<[found: string | null, offers: Tables]>([
  [null, { paySalePack: [{ id: 1, payId: 9001, payItem: [[202, 120]], rebate: 200 }] }],
  [
    'paySalePack 1, column "rebate": promises 300 % of the price, but holds 200 % by the store\'s prices in chapter 2',
    { paySalePack: [{ id: 1, payId: 9001, payItem: [[202, 120]], rebate: 300 }] },
  ],
  [null, { greatGift: [{ id: 1, consume: [[2, 40]], payItem: [[36, 2]], rebate: 5 }] }],
  [
    'greatGift 1, column "rebate": promises 200 % of the price, but holds 160 %',
    { greatGift: [{ id: 1, consume: [[2, 50]], payItem: [[36, 2]], rebate: 5 }] },
  ],
  [
    'chapterGift 1, column "rebate": promises 300 % of the price, but holds 200 %',
    { chapterGift: [{ id: 1, chapter: 1, cost: [[1, 1000]], item: [[202, 20]], rebate: 300 }] },
  ],
  [
    'gangBargain 1, column "gold": promises 100 % of the price, but holds 80 %',
    { gangBargain: [{ id: 1, item: 36, count: 10, gold: 500 }] },
  ],
  [
    'shop 4, column "discount": promises 200 % of the price, but holds 125 %',
    { shop: [...store.shop, { id: 4, priceType: 2, price: 40, itemId: 36, itemCount: 1, discount: 5 }] },
  ],
])('offers hold what they promise: %s', (fault, offers) => {
  const found = faultsOf({ ...store, ...offers }).filter(sentence => sentence.includes('promises'));
  expect(found).toEqual(fault === null ? [] : [expect.stringContaining(fault)]);
});

test('text files tell the line, and remarks are left out', () => {
  const folder = mkdtempSync(join(tmpdir(), 'tables-'));
  mkdirSync(join(folder, 'Tables/battle'), { recursive: true });
  const lines = ['# The king.', 'id\thp\tjob', 'int\tint\tint', '', '1\t100\t3', '# later', '2\tmany'];
  writeFileSync(join(folder, 'Tables/battle/hero.tsv'), lines.join('\r\n'));

  const { tables, faults } = readTables(folder, []);
  expect(tables.get('hero')?.rows.map(row => row.cells.id)).toEqual(['1', '2']);
  expect(faults).toEqual([
    'battle/hero.tsv, column "job": the type is array<int>, not "int"',
    'hero 2, column "hp": "many" is no float (battle/hero.tsv, line 7)',
  ]);
});

/** A field of five by five with the king below and monsters from above. */
function soundMap(): ChapterMap {
  const cell = (rw: number, cl: number, tp: number, d: number, cp = 1) => ({ rw, cl, cp, tm: 0, tp, d });
  const land = Array.from({ length: 25 }, (_, index) => cell(1 + Math.floor(index / 5), index % 5, 1, 1));
  return {
    col: 5,
    row: 7,
    width: 375,
    height: 525,
    grids: [cell(0, 2, 4, 1, 2), ...land, cell(6, 2, 1, 0)],
    heros: [{ camp: 1, team: 0, grid: [{ rw: 6, cl: 2 }] }],
  };
}

test.each<[fault: string, spoil: (map: ChapterMap) => void]>([
  ['row 7, column 0 lies outside', map => (map.grids[1].rw = 7)],
  ['row 1, column 0 is listed twice', map => map.grids.push({ ...map.grids[1] })],
  ['the half of a bridge at row 1, column 0', map => Object.assign(map.grids[1], { tp: 2, d: 2 })],
  ['there is no king hero of camp 1, team 0', map => (map.heros = [])],
  ['nobody plays camp 2, team 1', map => map.heros.push({ camp: 2, team: 1, grid: [] })],
  ["the hero's place at row 6, column 2 must be listed", map => map.grids.pop()],
  ['there is no place where monsters come from', map => map.grids.shift()],
  ['monsters at row 0, column 2 must be of camp 2', map => (map.grids[0].cp = 1)],
  ['row 1, column 0 must be of team 0', map => (map.grids[1].tm = 1)],
  [
    'barracks are for two players only',
    map => (map.barracks = [{ id: 1, camp: 2, team: 0, type: 1, grid: [] }]),
  ],
  ['needs at least five rows', map => map.grids.splice(21, 1)],
])('a map: %s', (fault, spoil) => {
  const chapter = { id: 3, type: 1, hasSideLane: false };
  const map = soundMap();
  expect(checkMap(map, chapter)).toEqual([]);
  spoil(map);
  expect(checkMap(map, chapter)).toContainEqual(expect.stringContaining(fault));
});

test('the tutorial needs its places, and two players their barracks', () => {
  const faults = checkMap(soundMap(), { id: 1, type: 1, hasSideLane: false });
  expect(faults).toContain('the tutorial needs own cell (5,3) open and empty');
  expect(checkMap(soundMap(), { id: 201, type: 2, hasSideLane: true })).toEqual([
    'there is no king hero of camp 1, team 1',
    'monsters at row 0, column 2 need a barrack',
    'there is no barrack for the main lane',
    'there is no barrack for the side lane',
    expect.stringContaining('camp 1, team 1 needs at least five rows'),
  ]);
});
