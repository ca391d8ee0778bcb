/*
 * Builds the models of the battle effects when the module is loaded: hits, buffs, effects shown by
 * name, the marker of cells, the shadow and the star chart. Most of the data flows the same way: a
 * list of layers, each a shape with a colour and a motion, becomes an animated rig, which is then
 * added to one shared folder under a prefab path. The marker and the cloud get further animations
 * of their own before they are added. The collected recipes are exported at the end, after all
 * additions.
 */
import { type ToneName, tones } from '../Art/style.ts';
import { UNIT_SCALE } from '../kit/puppet/board.ts';
import {
  effect,
  flicker,
  float,
  type Layer,
  pop,
  pulse,
  rise,
  scatter,
  spin,
  spread,
} from '../kit/puppet/effect/effect.ts';
import { type ShapeName, shapes } from '../kit/puppet/effect/shapes.ts';
import { ModelFolder } from '../kit/puppet/ModelFolder.ts';
import type { Draw, RigOptions } from '../kit/puppet/Rig.ts';
import { keys } from '../kit/puppet/timing.ts';

/**
 * Collects everything below, so each rig and prefab has to be added before the export in the last
 * line.
 */
const folder = new ModelFolder('Effect');

/**
 * Names the rig after the last part of the path, so Prefab/Hit/HitFire gives HitFire. Two paths
 * with the same last part would ask the folder for the same rig name. The only move offered is the
 * one called animation.
 */
function add(path: string, duration: number, layers: Layer[], options: Partial<RigOptions> = {}): void {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const rig = effect(folder.rig(name, options), duration, layers);
  folder.addAround(path, rig, { moves: ['animation'], collides: false });
}

/** Whatever is attached to a unit has the unit's scale. */
const onUnit = { enlarged: 1 / UNIT_SCALE };
/** The estimated position of a unit's body, which effects surround. */
const onTrunk = { ...onUnit, ground: 20 };

// Hits: a flash, and something that flies off.

const HIT = 0.34;
/**
 * The keys become the ends of prefab paths, so renaming one renames its prefab.
 */
const hits: Record<string, [flash: ShapeName, flashColor: ToneName, bits: ShapeName, bitColor: ToneName]> = {
  蓝色受击: ['burst', 'blue', 'spark', 'blue'],
  HitSlash: ['slash', 'gray', 'spark', 'gold'],
  HitArrow: ['burst', 'gold', 'spark', 'gold'],
  HitFire: ['burst', 'orange', 'flame', 'orange'],
  HitIce: ['burst', 'blue', 'shard', 'blue'],
  HitThunder: ['burst', 'gold', 'bolt', 'gold'],
  HitPoison: ['burst', 'green', 'bubble', 'green'],
  HitHoly: ['burst', 'gold', 'cross', 'gold'],
  HitShadow: ['burst', 'purple', 'flame', 'purple'],
  HitBlunt: ['burst', 'orange', 'rock', 'stone'],
};
for (const [name, [flash, flashColor, bits, bitColor]] of Object.entries(hits)) {
  // The gaps between the five directions vary from 65 to 80 degrees, so the bits surround the
  // target without looking regular.
  const flying = [25, 100, 170, 250, 320].map(
    (angle): Layer => ({ shape: bits, color: bitColor, size: 0.4, motion: scatter(HIT, angle, 38, 120) }),
  );
  add(
    `Prefab/Hit/${name}`,
    HIT,
    [{ shape: flash, color: flashColor, size: 0.8, motion: pop(HIT, 0.3, 1.1) }, ...flying],
    onUnit,
  );
}

// Buffs: repeated around a unit while they last.

const BUFF = 1.2;

/** Shapes that rise beside a unit, one after another. */
const rising = (shape: ShapeName, color: ToneName, way = 46, size = 0.42): Layer[] =>
  [-20, -4, 12, 22].map((x, index) => ({
    shape,
    color,
    size,
    at: [x, way < 0 ? 24 : -24],
    motion: rise(BUFF, way, [0, 0.5, 0.25, 0.75][index]),
  }));

/** A row of shapes above a unit's head. */
const overhead = (shape: ShapeName, color: ToneName, size = 0.5): Layer => ({
  shape,
  color,
  size,
  at: [0, 44],
  motion: pulse(BUFF, 0.88, 1.12),
});

/**
 * Shapes with a negative way fall instead of rising, and start at y 24 instead of -24. Bleeding
 * and Slowed work like this, and so does Weakened, which also turns its upward arrows by 180 to
 * point down. The outer shards of Frozen sit at x -20 and 20 and lean by 16 and -16.
 */
const buffs: Record<string, Layer[]> = {
  Burning: [-18, 0, 18].map(
    (x, index): Layer => ({
      shape: 'flame',
      color: 'orange',
      size: index === 1 ? 0.9 : 0.65,
      at: [x, -14],
      motion: flicker(BUFF, index / 3),
    }),
  ),
  Frozen: [-20, 0, 20].map(
    (x, index): Layer => ({
      shape: 'shard',
      color: 'blue',
      size: index === 1 ? 1.2 : 0.9,
      at: [x, index === 1 ? -8 : -16],
      turn: -x * 0.8,
      motion: pulse(BUFF, 0.99, 1.02),
    }),
  ),
  Poisoned: rising('bubble', 'green'),
  Bleeding: rising('drop', 'red', -30, 0.35),
  Cursed: [overhead('skull', 'purple'), ...rising('flame', 'purple', 36, 0.35)],
  Slowed: rising('snow', 'blue', -34, 0.4),
  Weakened: rising('arrowUp', 'purple', -36, 0.4).map(layer => ({ ...layer, turn: 180 })),
  Strengthened: rising('arrowUp', 'orange', 40, 0.45),
  Hasted: rising('feather', 'teal', 48, 0.4),
  Inspired: rising('note', 'gold', 44, 0.42),
  Regenerating: rising('cross', 'green', 42, 0.42),
  Shielded: [
    {
      shape: 'shield',
      color: 'blue',
      size: 0.75,
      at: [-24, -2],
      motion: pulse(BUFF, 0.94, 1.06),
    },
  ],
  Invincible: [
    { shape: 'ring', color: 'gold', size: 1.35, motion: pulse(BUFF, 0.95, 1.05) },
    overhead('star', 'gold'),
  ],
  Stunned: [0, 1, 2].map((index): Layer => {
    // Three stars share one orbit, a third of a circle apart: 0, 120 and 240 degrees.
    const angle = (index / 3) * Math.PI * 2;
    // Nine keys for eight steps of 45 degrees. The last is a full turn after the first, so the
    // loop closes without a jump.
    const way = Array.from({ length: 9 }, (_, step) => angle + (step / 8) * Math.PI * 2);
    // Step 4 falls at 0.6 seconds and step 8 at 1.2, the end of the loop.
    const time = (step: number) => (BUFF * step) / 8;
    // The orbit is 52 wide but only 16 high, so it looks like a circle seen from the side. Linear
    // keys keep the stars from slowing down at each step.
    return {
      shape: 'star',
      color: 'gold',
      size: 0.42,
      at: [0, 40],
      motion: {
        x: way.map((turn, step) => [time(step), Math.cos(turn) * 26, 'linear']),
        y: way.map((turn, step) => [time(step), Math.sin(turn) * 8, 'linear']),
      },
    };
  }),
};
// Every motion in the table is built with the same duration as the effect itself. A different one
// would no longer fit the repetition.
for (const [name, layers] of Object.entries(buffs)) add(`Prefab/Buff/${name}`, BUFF, layers, onTrunk);

// Effects that the code shows by name.

const puffs = (duration: number, way: number, color: ToneName = 'parchment'): Layer[] =>
  [10, 80, 150, 200, 330].map(angle => ({
    shape: 'puff',
    color,
    size: 0.8,
    motion: scatter(duration, angle, way, 60),
  }));

// Passes no options, so the scale of units is not undone here as it is for hits and buffs.
add('Prefab/Effect/Effect-死亡', 0.7, [
  ...puffs(0.7, 34),
  {
    shape: 'skull',
    color: 'blue',
    size: 0.7,
    at: [0, 6],
    motion: float(0.7, 58),
  },
]);
// The directions form mirrored pairs, 5 with 175 and 30 with 150, so the dust leaves evenly to
// both sides.
add(
  'Prefab/Effect/Effect-落地',
  0.5,
  [
    { shape: 'circle', color: 'parchment', size: 1.2, motion: spread(0.5) },
    ...[5, 30, 150, 175].map(
      (angle): Layer => ({ shape: 'puff', color: 'parchment', size: 0.8, motion: scatter(0.5, angle, 54) }),
    ),
  ],
  onUnit,
);

/**
 * Each arrow gets 9 more way than the one before, from 60 to 87, and a later offset, so they do
 * not move in step. The beam is fully transparent at 0.75, shortly before the effect ends.
 */
const levelUp: Layer[] = [
  { shape: 'circle', color: 'gold', size: 1.1, at: [0, 4], motion: spread(0.8, 0.3) },
  {
    shape: 'beam',
    color: 'gold',
    size: 1.2,
    at: [0, 4],
    motion: {
      scaleX: keys('0 0.4 cubicOut, 0.25 1.9, 0.8 0.2'),
      scaleY: keys('0 0.2 cubicOut, 0.3 1, 0.8 1.1'),
      alpha: keys('0 0.7, 0.4 0.6, 0.75 0'),
    },
  },
  ...[-28, -8, 14, 30].map(
    (x, index): Layer => ({
      shape: 'arrowUp',
      color: 'gold',
      size: 0.55,
      at: [x, 10],
      motion: float(0.8, 60 + index * 9, index * 0.06),
    }),
  ),
];
// The same layers serve two prefabs, which differ only in size, so a change to them shows in both.
add('Prefab/Effect/Effect-升级', 0.8, levelUp, { enlarged: 1.4 });
add('Prefab/Effect/UpgradeEffect', 0.8, levelUp);
// The burst takes 0.6 seconds, while the ring and the stars use the full 0.7.
add('Prefab/Effect/获得特效', 0.7, [
  { shape: 'ring', color: 'gold', size: 1.5, motion: spread(0.7) },
  { shape: 'burst', color: 'gold', size: 1.2, motion: pop(0.6) },
  ...[15, 75, 140, 200, 265, 330].map(
    (angle): Layer => ({ shape: 'star', color: 'gold', size: 0.45, motion: scatter(0.7, angle, 66, 180) }),
  ),
]);
add(
  'Prefab/Effect/治疗效果',
  0.8,
  [-18, 2, 20].map((x, index) => ({
    shape: 'cross',
    color: 'green',
    size: 0.6,
    at: [x, 8],
    motion: float(0.8, 44 + index * 8, index * 0.08),
  })),
  onTrunk,
);

// The more areas overlap on a cell, the stronger its marker.
const marker = effect(folder.rig('Marker'), 1, [
  { shape: 'cell', color: 'teal', motion: pulse(1, 0.9, 0.96) },
  { shape: 'cell', color: 'gold', motion: pulse(1, 0.8, 0.9) },
  { shape: 'spark', color: 'gold', size: 0.8, motion: spin(1, 90) },
]);
/**
 * Starts and ends on the same value, so a loop of one second has no visible seam.
 */
const fade = (low: number, high: number): [number, number][] => [
  [0, low],
  [0.5, high],
  [1, low],
];
// Each row gives the strength of the outer cell, the inner cell and the spark. A 0 hides that
// layer: the first two levels show only the outer cell, the third adds the inner one, and the
// fourth adds the spark.
for (const [index, [outer, inner, spark]] of [
  [0.55, 0, 0],
  [0.85, 0, 0],
  [0.9, 0.8, 0],
  [1, 1, 1],
].entries()) {
  // Bones and slots are named after the shape and its position in the list of layers, so
  // reordering the marker's layers means renaming them here. For lv1 the outer cell fades between
  // 0.385 and 0.55.
  marker.animate(`lv${index + 1}`, {
    duration: 1,
    bones: {
      cell0: { scaleX: fade(0.92, 0.97), scaleY: fade(0.92, 0.97) },
      cell1: { scaleX: fade(0.74, 0.8), scaleY: fade(0.74, 0.8) },
      spark2: { rotation: keys('0 0 linear, 1 90') },
    },
    slots: {
      cell0: { alpha: fade(outer * 0.7, outer) },
      cell1: { alpha: fade(inner * 0.7, inner) },
      spark2: { alpha: fade(spark * 0.7, spark) },
    },
  });
}
// These names have to match the animations made in the loop, so a fifth row there also needs lv5
// here.
folder.addAround('Prefab/Effect/Effect-格子', marker, {
  moves: ['lv1', 'lv2', 'lv3', 'lv4'],
  collides: false,
});

// Sunlight that flies to the counter.
folder.addPrefab('Prefab/Effect/UIMoneyEffect', {
  name: 'UIMoneyEffect',
  width: 40,
  height: 40,
  children: [
    { name: 'msTrailing', color: '#ffe067', parts: [{ type: 'MotionStreak', stroke: 10, fadeTime: 0.3 }] },
    { name: 'imgIcon', width: 40, height: 40, parts: [{ type: 'Sprite', frame: 'Atlas/Battle/sun' }] },
  ],
});
// A shadow has the scale of its unit.
const shadow: Draw = sketch => sketch.place(shapes.shadow, 0, 0, 0, 1 / UNIT_SCALE);
folder.addPrefab('Prefab/shadow', folder.still('shadow', 'shadow', shadow));

// The king's star chart: stars at the corners of the board, and a cloud above its middle.
const bigStar = effect(folder.rig('ChartStar'), 2, [
  { shape: 'spark', color: 'blue', size: 2, motion: spin(2, 90) },
  { shape: 'star', color: 'gold', size: 1.3, motion: pulse(2, 0.94, 1.06) },
]);
/**
 * The layers have no motions of their own, because the two animations below move them. Their order
 * determines the names circle0, swirl1 and orb2 used there.
 */
const cloud = effect(folder.rig('ChartCloud'), 0.4, [
  { shape: 'circle', color: 'blue', size: 4 },
  { shape: 'swirl', color: 'purple', size: 3.4 },
  { shape: 'orb', color: 'blue', size: 1.6 },
]);
// Fading out starts at scale 1 and full strength, exactly where fading in ends, so the cloud does
// not jump between the two.
for (const [animation, from, to] of [
  ['fade-in', 0.3, 1],
  ['fade-out', 1, 1.5],
] as const) {
  // It covers the battle, so bosses must remain visible through it.
  const upTo = (full: number) => keys(animation === 'fade-in' ? `0 0, 0.4 ${full}` : `0 ${full}, 0.4 0`);
  const grow = keys(`0 ${from}, 0.4 ${to}`);
  // Scaling the root makes all three layers grow together, while only the swirl turns.
  cloud.animate(animation, {
    duration: 0.4,
    bones: {
      root: { scaleX: grow, scaleY: grow },
      swirl1: { rotation: keys('0 0, 0.4 120') },
    },
    slots: { circle0: { alpha: upTo(0.4) }, swirl1: { alpha: upTo(0.7) }, orb2: { alpha: upTo(0.7) } },
  });
}
// The names StarEffectItem and cloud come after the spread values on purpose: placed before them,
// they could be overwritten by a name from the folder.
folder.addPrefab('Prefab/Tower/星图', {
  name: '星图',
  width: 150,
  height: 150,
  children: [
    {
      ...folder.animated('ChartStar', bigStar, { moves: ['animation'], collides: false }),
      name: 'StarEffectItem',
      children: [{ name: 'centre' }],
    },
    {
      name: 'FlyStar',
      children: [
        { name: 'trail', color: '#cdf1ff', parts: [{ type: 'MotionStreak', stroke: 20, fadeTime: 0.35 }] },
        folder.still('star', 'flyingStar', sketch => shapes.spark(sketch, tones.blue)),
      ],
    },
    {
      ...folder.animated('ChartCloud', cloud, { moves: ['fade-in', 'fade-out'], collides: false }),
      name: 'cloud',
    },
  ],
});

/**
 * Importing the module runs all statements above first, so the recipes are complete here.
 */
export default folder.recipes;
