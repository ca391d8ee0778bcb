/*
 * Builds the game's models from their recipes and checks that they carry the animations, joints,
 * outlines and sizes that the game relies on. The maps below are filled once while the module
 * loads: pictures first, then skeletons and clips, then the prefabs, which find their assets
 * through `lookup`. The tests make fresh nodes from those prefabs with `models` or `build`.
 * Several of them take their expectations from the game's tables, so a new row there is tested
 * without a change here.
 */
import { describe, expect, it } from 'vitest';
import battle from '../../resources/Art/Battle';
import type { Recipes } from '../../resources/kit/build';
import effects from '../../resources/Model/effects';
import kings from '../../resources/Model/kings';
import monsters from '../../resources/Model/monsters';
import pets from '../../resources/Model/pets';
import skills from '../../resources/Model/skills';
import towers from '../../resources/Model/towers';
import '#engine/components';
import type { Atlas } from '#engine/Assets/Atlas';
import { createPage, SpriteFrame } from '#engine/Draw/SpriteFrame';
import { type ClipData, ClipSet } from '#engine/Motion/ClipSet';
import { MotionStreak } from '#engine/Motion/MotionStreak';
import { ParticleSystem } from '#engine/Motion/ParticleSystem';
import { Skeleton } from '#engine/Motion/Skeleton';
import { SkeletonData, type SkeletonFile } from '#engine/Motion/SkeletonData';
import { PolygonCollider } from '#engine/Physics/PolygonCollider';
import type { Node } from '#engine/Scene/Node';
import { Prefab } from '#engine/Scene/Prefab';
import { readGameTables } from '../../tools/tables/gameTables';
import { TypedTables } from '../../tools/tables/TypedTables';

/** Every picture, skeleton and clip as the game would load them. */
const frames = new Map<string, SpriteFrame>();
/**
 * The keys are the paths under which prefabs ask for these assets.
 */
const skeletons = new Map<string, SkeletonData>();
const clips = new Map<string, ClipSet>();
const prefabs = new Map<string, Prefab>();
/**
 * A type other than skeleton or clip is looked up among the pictures. A missing asset throws with
 * its type and path, so a dangling reference names itself.
 */
const lookup = (type: string, path: string) => {
  const asset = (type === 'skeleton' ? skeletons : type === 'clip' ? clips : frames).get(path);
  if (!asset) throw new Error(`there is no ${type} "${path}"`);
  return asset;
};
for (const recipes of [battle, effects, kings, monsters, pets, skills, towers] as Recipes[]) {
  // No pixels are needed: one page of 1 × 1 serves all pictures of a recipe, and their real size
  // goes in as the drawn size.
  const page = createPage(1, 1);
  for (const { path, width, height } of recipes.pictures ?? []) {
    frames.set(path, new SpriteFrame(page, { name: path, drawnWidth: width, drawnHeight: height }));
  }
  for (const [path, file] of Object.entries(recipes.skeletons ?? {}) as [string, SkeletonFile][]) {
    // SkeletonData gets an object that has nothing but `getFrame`, hence the cast. A picture
    // `fist` of an atlas `A` is found under the key `A/fist`.
    const found = { getFrame: (name: string) => lookup('frame', `${file.atlas}/${name}`) };
    skeletons.set(path, new SkeletonData(path, file, found as unknown as Atlas));
  }
  for (const [path, data] of Object.entries(recipes.clips ?? {}) as [string, Record<string, ClipData>][]) {
    clips.set(path, new ClipSet(path, data));
  }
  for (const [path, data] of Object.entries(recipes.prefabs ?? {}))
    prefabs.set(path, new Prefab(path, data, lookup));
}

/** The models of a folder, built. */
function models(folder: string): [name: string, node: Node][] {
  // The folder is cut from the name, and each call builds new nodes, so tests cannot disturb one
  // another's models.
  return [...prefabs]
    .filter(([path]) => path.startsWith(folder))
    .map(([path, prefab]) => [path.slice(folder.length), prefab.instantiate()]);
}

/**
 * The path must exist; an unknown one ends in a TypeError here.
 */
const build = (path: string) => prefabs.get(path)!.instantiate();

const tables = new TypedTables(readGameTables());
const rows = (table: string) => tables.rows(table).map(({ data }) => data);
/** Barracks are wider than the cell from which the monsters come. */
const BARRACKS = 701;

/**
 * A node without a skeleton or without data yields an empty list, so the comparison fails with the
 * model's name and not with an exception.
 */
const animationsOf = (node: Node) => node.getComponent(Skeleton)?.data?.animationNames ?? [];

// The numbers are lower bounds for the models in a folder. They keep the loops from passing
// because a folder came out empty.
describe.each([
  [
    'Prefab/Monster/',
    45,
    ['run', 'stand', 'attack', 'idea', 'jump'],
    ['ATTACHED_NODE:hang', 'ATTACHED_NODE:hit'],
  ],
  [
    'Prefab/Pet/',
    8,
    ['stand', 'run', 'attack'],
    ['ATTACHED_NODE:hang', 'ATTACHED_NODE:hit', 'ATTACHED_NODE:weapon'],
  ],
  ['Prefab/Soldier/', 1, ['run', 'stand', 'attack'], ['ATTACHED_NODE:hit']],
  ['Prefab/Skin/', 7, ['stand', 'wait'], []],
])('the models of %s', (folder, count, animations, joints) => {
  it('can do what their actors ask of them', () => {
    const list = models(folder);
    expect(list.length).toBeGreaterThanOrEqual(count);
    for (const [name, node] of list) {
      // Further animations are allowed here, in contrast to the towers, whose list has to match
      // exactly.
      expect(animationsOf(node), name).toEqual(expect.arrayContaining(animations));
      for (const joint of joints) expect(node.find(joint), `${joint} of ${name}`).not.toBeNull();
      // A point halfway up the model has to lie within its outline. A model without a collider
      // stops the test at this line.
      expect(node.getComponent(PolygonCollider)!.contains({ x: 0, y: node.height / 2 }), name).toBe(true);
      expect(
        [node.width, node.height].every(size => size > 30),
        name,
      ).toBe(true);
    }
  });
});

it('attacks last long enough for the blow, which comes 0.3 seconds after their start', () => {
  const attacks = [...skeletons.values()].map(
    data => [data.path, data.getAnimation('attack')?.duration ?? 1] as const,
  );
  // The limit leaves 0.05 seconds after the blow. Comparing the offenders with an empty list
  // prints their paths and durations on failure.
  expect(attacks.filter(([, duration]) => duration <= 0.35)).toEqual([]);
});

it('towers have a fighter, a plinth for either side and marks, and fill their cells', () => {
  // A card's name ends in one digit from 1 to 6 that follows a non-digit, so a name ending in 12
  // is left out.
  const cards = models('Prefab/Tower/').filter(([name]) => /\D[1-6]$/.test(name) && !name.startsWith('Land'));
  // 27 towers of 6 levels each make 162 models.
  expect(cards.length).toBe(27 * 6);
  for (const [name, node] of cards) {
    const hero = node.find('hero')!;
    expect(animationsOf(hero), name).toEqual(['stand', 'attack']);
    for (const joint of ['hang', 'hit', 'weapon'])
      expect(hero.find(`ATTACHED_NODE:${joint}`), name).not.toBeNull();
    // A missing child gives undefined, which differs from false, so children that are expected to
    // be hidden must exist as well.
    const shown = ['base', 'base1', 'mask', 'kulutou', 'remind'].map(child => node.find(child)?.active);
    expect(shown, name).toEqual([true, false, true, false, false]);
    // Cells are 75 units wide and high.
    expect([node.width % 75, node.height % 75], name).toEqual([0, 0]);
  }
});

it('the king can stand, strike and be hit in every skin', () => {
  // Rows may share a model, and the set builds each model once.
  const skins = new Set(rows('fashion').map(({ model }) => model));
  // Without this check an empty table would let the loop pass with nothing tested.
  expect(skins.size).toBeGreaterThan(5);
  for (const name of skins) {
    const node = build(`Prefab/Tower/${name}`);
    const hero = node.find('hero')!;
    expect(animationsOf(hero), name).toEqual(['stand', 'attack']);
    for (const joint of ['hang', 'hit', 'weapon'])
      expect(hero.find(`ATTACHED_NODE:${joint}`), name).not.toBeNull();
    expect(node.find('txtCamp'), name).not.toBeNull();
    expect(node.getComponent(PolygonCollider), name).not.toBeNull();
    // The king covers two cells of 75 in both directions.
    expect([node.width, node.height], name).toEqual([150, 150]);
  }
});

it('what pieces cover on the board is as large as their cells', () => {
  for (const { model, grid, type } of rows('battle').filter(({ cardId }) => cardId !== BARRACKS)) {
    const { width, height } = build(`Prefab/Tower/${model}`);
    // Columns give the width and rows the height: a grid of 2 rows with 3 columns asks for 225 ×
    // 150.
    expect([width, height], `${model} of type ${type}`).toEqual([grid[0].length * 75, grid.length * 75]);
  }
});

it.each([
  ['Prefab/Tower/King', 'hero', ['stand', 'attack']],
  ['Prefab/Tower/RattleBush', '', ['stand', 'dou']],
  ['Prefab/Tower/Barracks', '', ['camp1', 'camp0']],
  ['Prefab/Tower/星图', 'cloud', ['fade-in', 'fade-out']],
  ['Prefab/Tower/星图', 'StarEffectItem', ['animation']],
  ['Prefab/Effect/Effect-格子', '', ['lv1', 'lv2', 'lv3', 'lv4']],
  ['Prefab/Skill/ChainLightning', 'line', ['animation']],
  ['Prefab/Skill/LightBeam', 'line', ['animation']],
  ['Prefab/Skill/OrbitBlade', 'round', ['animation']],
  ...['Effect-死亡', 'Effect-落地', 'Effect-升级', 'UpgradeEffect', '治疗效果'].map(
    (name): [string, string, string[]] => [`Prefab/Effect/${name}`, '', ['animation']],
  ),
  ['Prefab/mofaqiu', '', ['animation']],
  ['Prefab/gongjian', '', ['animation']],
])('%s has the animations of "%s"', (path, child, animations) => {
  const node = build(path);
  // The list must match in order too. A row that names no child looks at the model itself.
  expect(animationsOf(child ? node.find(child)! : node)).toEqual(animations);
});

it.each(['Prefab/Hit/', 'Prefab/Buff/'])('every effect of %s has its animation', folder => {
  for (const [name, node] of models(folder)) expect(animationsOf(node), name).toEqual(['animation']);
});

it('no two effects share a name, since the name alone tells them apart once they were used', () => {
  // Paths are unique already, so a clash can arise just between folders: `Prefab/Hit/x` and
  // `Prefab/Buff/x` would both become `x`.
  const names = ['Prefab/Effect/', 'Prefab/Hit/', 'Prefab/Buff/'].flatMap(folder =>
    models(folder).map(([name]) => name),
  );
  expect(new Set(names).size).toBe(names.length);
});

describe('the model of each skill has what its kind looks for:', () => {
  // Skills without a model have nothing to build.
  const skills = rows('skill').filter(({ model }) => model !== '');
  // Points are a flat list of x and y, so more than 5 numbers means at least three corners.
  const hasOutline = (node: Node) => (node.getComponent(PolygonCollider)?.points.length ?? 0) > 5;
  const moves = (node: Node | null) => node !== null && animationsOf(node).includes('animation');
  /** Snow falls in flakes, which need no skeleton. */
  const isAlive = (node: Node) => moves(node) || node.getComponent(ParticleSystem) !== null;

  // A row says which skills it concerns and what their model must have. A skill can fall under
  // several rows: kind 15 needs a tail and must be alive too. Kinds 7, 12 and 18 are exempt from
  // the last row because their animation sits on a child, `round` or `line`, and is checked there.
  it.each<[what: string, when: (skill: any) => boolean, has: (node: Node) => boolean]>([
    ['what hits by touch has an outline', ({ collideType }) => [2, 3].includes(collideType), hasOutline],
    ['what waits for its outline has one', ({ kind }) => [5, 6, 7, 8, 17].includes(kind), hasOutline],
    [
      'a beam has a line that can be stretched',
      ({ kind }) => [12, 18].includes(kind),
      node => moves(node.find('line')),
    ],
    ['a chain knows the length of its line', ({ kind }) => kind === 12, node => node.find('end')?.y === 100],
    ['a blade turns by itself', ({ kind }) => kind === 7, node => moves(node.find('round'))],
    ['a comet has a tail', ({ kind }) => kind === 15, node => node.getComponent(MotionStreak) !== null],
    ['all others are alive', ({ kind }) => ![7, 12, 18].includes(kind), isAlive],
  ])('%s', (_, when, has) => {
    const found = skills.filter(when);
    // A condition that matches no skill would otherwise pass unnoticed.
    expect(found).not.toEqual([]);
    // The ids of the failing skills are collected, so one run names them all.
    expect(found.filter(({ model }) => !has(build(`Prefab/Skill/${model}`))).map(({ id }) => id)).toEqual([]);
  });
});

it('what the code looks for by name is there', () => {
  const chart = build('Prefab/Tower/星图');
  expect(chart.find('StarEffectItem/centre')).not.toBeNull();
  // One child with a streak is enough.
  expect(chart.find('FlyStar')!.children.some(node => node.getComponent(MotionStreak))).toBe(true);
  const coin = build('Prefab/Effect/UIMoneyEffect');
  // The optional call gives undefined when the child is missing, which `not.toBeNull` would let
  // through.
  expect(coin.find('msTrailing')?.getComponent(MotionStreak)).toBeTruthy();
  expect(coin.find('imgIcon')).not.toBeNull();
  expect(prefabs.has('Prefab/shadow')).toBe(true);
});
