import { ItemId } from '#game/Config/Ids/ItemId';
import { readSheet } from '../../../tools/tables/readSheet';
import {
  HERO,
  KING_LEVELS,
  kingGold,
  kingGrowth,
  TREASURE,
  treasureAttack,
  treasureCost,
} from './battleCurves';
import { fillIn, highlight } from './battleTexts';
import { levels } from './levels';
import { readGain } from './readGain';

interface Treasure {
  kind: 'weapon' | 'chart';
  id: number;
  name: string;
  icon: string;
  /** The sizes of heroes, in cells, to which a weapon applies, or the elements to which a chart applies. */
  serves: number[];
  first: number;
  also: string;
  points: unknown;
  stage1: string;
  stage2: string;
  stage3: string;
  stage4: string;
}

interface Skin {
  id: number;
  name: string;
  model: string;
  first: number;
  also: string;
}

interface Pet {
  id: number;
  name: string;
  model: string;
  atk: number;
  dex: number;
  speed: number;
  skills: number[];
  price: number;
  stage1: string;
  stage2: string;
  stage3: string;
}

type Row = Record<string, unknown>;

const treasures = readSheet<Treasure>('battle/source/treasures');
const weapons = treasures.filter(({ kind }) => kind === 'weapon');
const charts = treasures.filter(({ kind }) => kind === 'chart');
const pets = readSheet<Pet>('battle/source/pets');

/** The units to which a row of the table "entry" applies (column ranges). */
const PETS = 4;
const CARDS_OF_SIZE = 5;
const CARDS_OF_ELEMENT = 6;

/** What an entry gives (column type) when it is no attribute. */
const ENTRY_TYPES: Readonly<Record<string, number>> = { skill: 2, buff: 3 };

export function tables() {
  return {
    hero: levels(1, KING_LEVELS).map(kingRow),
    artifact: weapons.flatMap(({ serves, ...weapon }) =>
      treasureRows(weapon, TREASURE.weapon, 'artifactId', 30000, 202, { gridCount: serves }),
    ),
    artifactStage: weapons.flatMap(weapon => stageRows(weapon, 'artifactId', weaponEntry(weapon), 203)),
    formation: charts.flatMap(({ serves, points, ...chart }) =>
      treasureRows(chart, TREASURE.chart, 'formationId', 40000, 204, { jobs: serves, points }),
    ),
    formationStage: charts.flatMap(chart => stageRows(chart, 'formationId', chartEntry(chart), 205)),
    fashion: readSheet<Skin>('battle/source/skins').flatMap(skinRows),
    pet: pets.flatMap(petRows),
    petStage: pets.flatMap(pet => stageRows(pet, 'petId', petEntry(pet), 208)),
    entry: [
      ...weapons.flatMap(weapon =>
        entries(weapon, weaponEntry(weapon), { ranges: [CARDS_OF_SIZE], gridCount: weapon.serves }),
      ),
      ...charts.flatMap(chart =>
        entries(chart, chartEntry(chart), { ranges: [CARDS_OF_ELEMENT], cardJobs: chart.serves }),
      ),
      ...pets.flatMap(pet => entries(pet, petEntry(pet), { ranges: [PETS], petIds: [pet.id] })),
    ],
  };
}

/** Entries of the stages follow these ids. */
const weaponEntry = ({ id }: Treasure) => 1000 + 10 * id;
const chartEntry = ({ id }: Treasure) => 2000 + 10 * id;
const petEntry = ({ id }: Pet) => 10 * id;

/** The last levels before the next stage is required. */
const stageOf = (level: number) => Math.max(Math.ceil(level / TREASURE.stage) - 1, 0);

// --- The king ------------------------------------------------------------------------------------------------

/** The king's skills, and the levels at which he learns them. */
const kingSkills = [
  { level: 1, skill: 2001 },
  { level: 5, skill: 2010 },
  { level: 10, skill: 2006 },
  { level: 18, skill: 2008 },
  { level: 26, skill: 2007 },
  { level: 35, skill: 2009 },
];

function kingRow(level: number): Row {
  const growth = kingGrowth(level);
  return {
    id: level,
    costChip:
      level < KING_LEVELS
        ? [
            [ItemId.Gold, kingGold(level)],
            [ItemId.KingScroll, Math.round(5 + 2 * level + 0.15 * level ** 2)],
          ]
        : [],
    skill: kingSkills.filter(skill => skill.level <= level).map(({ skill }) => skill),
    hp: Math.round(3000 * growth),
    atk: Math.round(HERO.atk * 1.2 * growth),
    dex: Math.round(HERO.dex * growth),
    def: Math.round(HERO.def * growth),
  };
}

// --- Weapons, charts and skins -------------------------------------------------------------------------------

type Named = Omit<Treasure, 'serves' | 'points'>;

function treasureRows(thing: Named, last: number, key: string, shard: number, material: number, serves: Row) {
  const { id, name, icon, first } = thing;
  return levels(0, last).map(level => ({
    id: id * 100 + level,
    [key]: id,
    level,
    name,
    icon,
    stageLimit: stageOf(level),
    costChip: level === 0 ? [[shard + id, 20]] : level < last ? [[material, treasureCost(level, 5)]] : [],
    ...serves,
    atk: treasureAttack(level, first),
    ...grown(thing.also, level),
  }));
}

function skinRows({ id, name, model, first, also }: Skin) {
  return levels(0, TREASURE.skin).map(level => ({
    id: id * 100 + level,
    fashionId: id,
    level,
    name,
    icon: model,
    model,
    costChip:
      level < TREASURE.skin
        ? [
            [50000 + id, level === 0 ? 30 : 10 * level],
            [ItemId.Silk, 10 + 10 * level],
          ]
        : [],
    atk: treasureAttack(level * 4, first),
    ...grown(also, level),
  }));
}

// --- Pets ----------------------------------------------------------------------------------------------------

function petRows({ id, name, model, atk, dex, speed, skills, price }: Pet) {
  return levels(0, TREASURE.pet).map(level => {
    const growth = 1.11 ** Math.max(level - 1, 0);
    return {
      id: id * 100 + level,
      petId: id,
      level,
      name,
      icon: model,
      model,
      stageLimit: stageOf(level),
      skill: skills,
      costChip:
        level === 0
          ? [[20000 + id, price]]
          : level < TREASURE.pet
            ? [[ItemId.PetCookie, treasureCost(level, 8)]]
            : [],
      hp: Math.round(HERO.hp * growth),
      atk: Math.round(HERO.atk * atk * growth),
      dex: Math.round(HERO.dex * dex * growth),
      speed,
    };
  });
}

// --- Stages --------------------------------------------------------------------------------------------------

const stageNames = ['', '一阶', '二阶', '三阶', '四阶'];

interface Stage {
  number: number;
  attr: string;
  amount: number;
  desc: string;
}

/** Reads the columns stage1 and on: `crit:15 Hits better by {n}`, or `skill:` and `buff:` with the id of one. */
function stagesOf(thing: object): Stage[] {
  const columns = Object.entries(thing).filter(([name, value]) => /^stage\d$/.test(name) && value);
  return columns.map(([name, value]) => {
    const [gain, desc] = String(value).split(/ (.*)/);
    const { attr, amount } = readGain(gain);
    return { number: Number(name.slice(5)), desc: fillIn(desc, { n: amount }), attr, amount };
  });
}

function stageRows(thing: { id: number }, key: string, firstEntry: number, material: number) {
  return stagesOf(thing).map(({ number, desc }) => ({
    id: thing.id * 10 + number,
    [key]: thing.id,
    stage: number,
    name: stageNames[number],
    levelLimit: number * TREASURE.stage,
    entrys: levels(1, number).map(stage => firstEntry + stage),
    costChip: [[material, 10 * 2 ** (number - 1)]],
    desc: highlight(desc),
  }));
}

/** Each stage includes the bonuses of the previous ones. */
function entries(thing: { name: string }, firstEntry: number, serves: Row) {
  return stagesOf(thing).map(stage => ({
    id: firstEntry + stage.number,
    name: thing.name,
    type: ENTRY_TYPES[stage.attr] ?? 1,
    group: firstEntry + stage.number,
    ...serves,
    attr: stage.attr in ENTRY_TYPES ? '' : stage.attr,
    param: stage.amount,
  }));
}

/** Reads `hp:20` as what each level adds. */
function grown(also: string, level: number): Row {
  const { attr, amount } = readGain(also);
  return { [attr]: Number((amount * level).toFixed(1)) };
}
