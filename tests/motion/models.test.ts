import { describe, expect, it } from 'vitest';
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
import { MotionStreak } from '#engine/Motion/MotionStreak';
import { Skeleton } from '#engine/Motion/Skeleton';
import { SkeletonData, type SkeletonFile } from '#engine/Motion/SkeletonData';
import { PolygonCollider } from '#engine/Physics/PolygonCollider';
import type { Node } from '#engine/Scene/Node';
import { Prefab } from '#engine/Scene/Prefab';

/** Every picture and skeleton as the game would load them. */
const frames = new Map<string, SpriteFrame>();
const skeletons = new Map<string, SkeletonData>();
const prefabs = new Map<string, Prefab>();
const lookup = (type: string, path: string) => {
  const asset = type === 'skeleton' ? skeletons.get(path) : frames.get(path);
  if (!asset) throw new Error(`there is no ${type} "${path}"`);
  return asset;
};
for (const recipes of [effects, kings, monsters, pets, skills, towers] as Recipes[]) {
  const page = createPage(1, 1);
  for (const { path, width, height } of recipes.pictures ?? []) {
    frames.set(path, new SpriteFrame(page, { name: path, drawnWidth: width, drawnHeight: height }));
  }
  for (const [path, file] of Object.entries(recipes.skeletons ?? {}) as [string, SkeletonFile][]) {
    const found = { getFrame: (name: string) => lookup('frame', `${file.atlas}/${name}`) };
    skeletons.set(path, new SkeletonData(path, file, found as unknown as Atlas));
  }
  for (const [path, data] of Object.entries(recipes.prefabs ?? {}))
    prefabs.set(path, new Prefab(path, data, lookup));
}

/** The models of a folder, built. */
function models(folder: string): [name: string, node: Node][] {
  return [...prefabs]
    .filter(([path]) => path.startsWith(folder))
    .map(([path, prefab]) => [path.slice(folder.length), prefab.instantiate()]);
}

const animationsOf = (node: Node) => node.getComponent(Skeleton)?.data?.animationNames ?? [];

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
      expect(animationsOf(node), name).toEqual(expect.arrayContaining(animations));
      for (const joint of joints) expect(node.find(joint), `${joint} of ${name}`).not.toBeNull();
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
  expect(attacks.filter(([, duration]) => duration <= 0.35)).toEqual([]);
});

it('towers have a fighter, a plinth for either side and marks, and fill their cells', () => {
  const cards = models('Prefab/Tower/').filter(([name]) => /\D[1-6]$/.test(name) && !name.startsWith('Land'));
  expect(cards.length).toBe(27 * 6);
  for (const [name, node] of cards) {
    const hero = node.find('hero')!;
    expect(animationsOf(hero), name).toEqual(['stand', 'attack']);
    for (const joint of ['hang', 'hit', 'weapon'])
      expect(hero.find(`ATTACHED_NODE:${joint}`), name).not.toBeNull();
    const shown = ['base', 'base1', 'mask', 'kulutou', 'remind'].map(child => node.find(child)?.active);
    expect(shown, name).toEqual([true, false, true, false, false]);
    expect([node.width % 75, node.height % 75], name).toEqual([0, 0]);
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
  ['Prefab/mofaqiu', '', ['animation']],
  ['Prefab/gongjian', '', ['animation']],
])('%s has the animations of "%s"', (path, child, animations) => {
  const node = prefabs.get(path)!.instantiate();
  expect(animationsOf(child ? node.find(child)! : node)).toEqual(animations);
});

it.each(['Prefab/Hit/', 'Prefab/Buff/'])('every effect of %s has its animation', folder => {
  for (const [name, node] of models(folder)) expect(animationsOf(node), name).toEqual(['animation']);
});

it('whatever flies or lies in wait has an outline to hit with', () => {
  const beams = /Chain|Beam/;
  for (const [name, node] of models('Prefab/Skill/')) {
    if (!beams.test(name)) expect(node.getComponent(PolygonCollider)?.points.length, name).toBeGreaterThan(5);
  }
  expect(prefabs.get('Prefab/Skill/ChainLightning')!.instantiate().find('end')!.y).toBe(100);
});

it('what the code looks for by name is there', () => {
  const chart = prefabs.get('Prefab/Tower/星图')!.instantiate();
  expect(chart.find('StarEffectItem/centre')).not.toBeNull();
  expect(chart.find('FlyStar')!.children.some(node => node.getComponent(MotionStreak))).toBe(true);
  const coin = prefabs.get('Prefab/Effect/UIMoneyEffect')!.instantiate();
  expect(coin.find('msTrailing')?.getComponent(MotionStreak)).toBeTruthy();
  expect(coin.find('imgIcon')).not.toBeNull();
  expect(prefabs.get('Prefab/Tower/King')!.instantiate().find('txtCamp')).not.toBeNull();
  expect(prefabs.has('Prefab/shadow')).toBe(true);
});
