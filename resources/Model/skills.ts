/*
 * Builds the prefabs for shots and skill effects while the module loads, and exports what one
 * shared folder has collected. Layers of shape, color, size and motion become a rig, and the rig
 * becomes a prefab whose path contains its name. Most entries take that route through one helper;
 * the blizzard, beams, orbiting blades and comet assemble theirs by hand, because they need
 * particles, named children or extra parts. Motions carry their own times, so a new duration has
 * to be repeated in them.
 */
import { type ToneName, tones } from '../Art/style.ts';
import {
  effect,
  flicker,
  type Layer,
  type Motion,
  pop,
  pulse,
  rise,
  scatter,
  spin,
  spread,
} from '../kit/puppet/effect/effect.ts';
import { type ShapeName, shapes } from '../kit/puppet/effect/shapes.ts';
import { colliderOver, ModelFolder } from '../kit/puppet/ModelFolder.ts';
import { keys } from '../kit/puppet/timing.ts';

const folder = new ModelFolder('Skill');

/**
 * The name serves both the rig and the path, so 'Explosion' ends up at Prefab/Skill/Explosion and
 * names have to be unique. Layers are passed on in the order of the arguments.
 */
function add(name: string, duration: number, ...layers: Layer[]): void {
  const rig = effect(folder.rig(name), duration, layers);
  folder.addAround(`Prefab/Skill/${name}`, rig, { moves: ['animation'] });
}

/** The duration of an animation loop in flight. */
const BEAT = 0.4;
/**
 * Built once and shared by several shots, so a change here alters all that name it.
 */
const breathe = pulse(BEAT, 0.92, 1.08);
const whirl = spin(BEAT);

/** Single shapes that point up, and their motion in flight. */
const shots: Record<string, [shape: ShapeName, color: ToneName, size: number, motion?: Motion]> = {
  Arrow: ['arrow', 'red', 0.8],
  SwordWave: ['wave', 'blue', 0.8, breathe],
  HolyOrb: ['drop', 'teal', 0.8, breathe],
  Shuriken: ['shuriken', 'stone', 0.8, whirl],
  Bomb: ['bomb', 'red', 0.9, whirl],
  Bullet: ['bullet', 'gold', 0.6],
  Flask: ['flask', 'green', 0.9, whirl],
  Note: ['note', 'pink', 0.8, breathe],
  PalmWave: ['palm', 'orange', 1.1, breathe],
  Thorn: ['spike', 'green', 0.7],
  Cannonball: ['ball', 'night', 0.85],
  Bolt: ['harpoon', 'teal', 0.75],
  LancePierce: ['lance', 'blue', 1, breathe],
  SoulSkull: ['skull', 'purple', 0.85, breathe],
  StarShot: ['star', 'gold', 0.9, whirl],
  Feather: ['feather', 'blue', 0.9],
  Rock: ['rock', 'stone', 0.9, whirl],
  Bone: ['bone', 'parchment', 0.8, whirl],
  Spit: ['drop', 'green', 0.6],
  Dagger: ['dagger', 'purple', 0.7],
  Boomerang: ['boomerang', 'teal', 0.8, whirl],
  IcicleFall: ['icicle', 'blue', 1],
  SwordFall: ['sword', 'blue', 1.5],
  Meteor: ['meteor', 'orange', 1.5, flicker(BEAT)],
};
/** Fast shots, which leave a streak behind them. */
const streaks: Record<string, ToneName> = {
  Arrow: 'parchment',
  Bullet: 'gold',
  Cannonball: 'stone',
  Bolt: 'teal',
  Dagger: 'purple',
  Thorn: 'green',
  Shuriken: 'stone',
};
for (const [name, [shape, color, size, motion]] of Object.entries(shots)) {
  const trail = streaks[name];
  // The streak takes the shot's own size and comes before the shape: Arrow yields a parchment
  // streak of 0.8, then a red arrow of 0.8. Flask has no entry in streaks, so the spread adds
  // nothing.
  add(name, BEAT, ...(trail ? [{ shape: 'streak', color: trail, size, solid: false } as const] : []), {
    shape,
    color,
    size,
    motion,
  });
}

/** Shots with a trail. */
const tail = (shape: ShapeName, color: ToneName, y: number, size: number): Layer => ({
  shape,
  color,
  size,
  at: [0, y],
  turn: 180,
  motion: flicker(0.6),
});
// The negative y puts the flame behind a shape that points up, and the half turn makes it point
// backwards. The flicker inside tail lasts 0.6, so effects that use tail need that duration too.
add('FireArrow', 0.6, tail('flame', 'orange', -10, 0.7), { shape: 'arrow', color: 'orange', size: 0.8 });
add('Fireball', 0.6, tail('flame', 'orange', -12, 1), {
  shape: 'ball',
  color: 'orange',
  size: 0.9,
  motion: pulse(0.6),
});
add(
  'IceShard',
  0.6,
  { shape: 'shard', color: 'blue', size: 0.9 },
  { shape: 'spark', color: 'blue', size: 0.5, at: [4, 10], motion: pulse(0.6, 0.3, 1.1) },
);
add('MagicMissile', 0.6, tail('flame', 'purple', -10, 0.7), {
  shape: 'orb',
  color: 'purple',
  size: 0.6,
  motion: pulse(0.6),
});
add('RisingStar', 0.6, tail('flame', 'red', -14, 0.9), {
  shape: 'star',
  color: 'gold',
  size: 1,
  motion: spin(0.6, 72),
});

/**
 * Copies a layer to evenly spaced points on an ellipse; flat squashes its height. With a radius of
 * 50 and flat 0.45 the points reach 50 sideways but at most 22.5 up or down, like a circle on the
 * ground. The copies share one motion and so move in step.
 */
const around = (count: number, radius: number, layer: Layer, flat = 1): Layer[] =>
  Array.from({ length: count }, (_, index) => {
    // The half step keeps the first copy off the angle 0: three copies stand at 60, 180 and 300
    // degrees.
    const angle = ((index + 0.5) / count) * Math.PI * 2;
    return { ...layer, at: [Math.cos(angle) * radius, Math.sin(angle) * radius * flat] as const };
  });

/** A wide shape on the ground, which hits everything inside it. */
const floor = (color: ToneName, halfWidth: number, duration: number): Layer => ({
  shape: 'circle',
  color,
  size: halfWidth / 46,
  motion: pulse(duration, 0.97, 1.03),
});

add(
  'Explosion',
  0.5,
  { shape: 'burst', color: 'orange', size: 1.8, motion: pop(0.5) },
  { shape: 'ring', color: 'gold', size: 1.6, motion: spread(0.5) },
  ...[20, 95, 160, 230, 310].map(
    (angle): Layer => ({ shape: 'puff', color: 'parchment', size: 0.9, motion: scatter(0.5, angle, 62) }),
  ),
);
add(
  'FirePool',
  0.8,
  floor('orange', 80, 0.8),
  ...around(7, 50, { shape: 'flame', color: 'orange', size: 0.9, motion: flicker(0.8) }, 0.45),
  { shape: 'flame', color: 'red', size: 1.2, motion: flicker(0.8, 0.5) },
);
// The puffs keep the pulsing of their size while a single key holds alpha at 0.75. Alpha has to
// follow the spread, so that it wins over a value from pulse.
add(
  'PoisonCloud',
  1.6,
  floor('green', 105, 1.6),
  ...around(
    6,
    62,
    { shape: 'puff', color: 'green', size: 1.6, motion: { ...pulse(1.6, 0.85, 1.1), alpha: keys('0 0.75') } },
    0.5,
  ),
  { shape: 'skull', color: 'green', size: 0.9, at: [0, 14], motion: rise(1.6, 34) },
);
// The bolt shoots to its full length within 0.1 seconds, stays opaque until 0.25 and is gone at
// 0.45, just before the effect ends.
add(
  'ThunderStrike',
  0.5,
  { shape: 'circle', color: 'gold', size: 1.3, motion: spread(0.5, 0.4) },
  {
    shape: 'bolt',
    color: 'gold',
    size: 2.2,
    at: [0, 74],
    motion: { scaleY: keys('0 0.3 cubicOut, 0.1 1, 0.5 1'), alpha: keys('0 1, 0.25 1, 0.45 0') },
  },
  { shape: 'burst', color: 'gold', size: 1, motion: pop(0.5) },
);
add(
  'QuakeCrack',
  0.6,
  {
    shape: 'crack',
    color: 'orange',
    size: 2.6,
    motion: { scale: keys('0 0.2 cubicOut, 0.18 1, 0.6 1'), alpha: keys('0 1, 0.4 1, 0.6 0') },
  },
  ...[25, 70, 115, 155].map(
    (angle): Layer => ({ shape: 'rock', color: 'stone', size: 0.7, motion: scatter(0.6, angle, 76, 200) }),
  ),
);
// The motions are set after the placing because each cross needs its own: index / 5 gives the
// offsets 0, 0.2, 0.4, 0.6 and 0.8, so the crosses rise in turn and not as one ring.
add(
  'HealCircle',
  1,
  floor('green', 70, 1),
  ...around(5, 42, { shape: 'cross', color: 'green', size: 0.6 }, 0.45).map(
    (layer, index): Layer => ({ ...layer, motion: rise(1, 70, index / 5) }),
  ),
);
add(
  'BattleCry',
  0.8,
  { shape: 'ring', color: 'orange', size: 2.4, motion: spread(0.8) },
  { shape: 'ring', color: 'gold', size: 1.6, motion: spread(0.8, 0.1, 1.1) },
  ...around(3, 30, { shape: 'note', color: 'gold', size: 0.7, motion: rise(0.8, 50) }),
);
// The king's sword sweeps around him and hits everybody within the ring.
add(
  'KingSweep',
  0.6,
  { shape: 'circle', color: 'gold', size: 2.6, motion: spread(0.6, 0.3, 1.1) },
  ...[0, 90, 180, 270].map(
    (angle): Layer => ({
      shape: 'wave',
      color: 'blue',
      size: 1.6,
      turn: angle - 90,
      motion: scatter(0.6, angle, 105, 90),
    }),
  ),
);
// The middle spike has the two limits of its pulse swapped, so it shrinks while the others grow.
add(
  'ThornField',
  1,
  floor('green', 95, 1),
  ...around(9, 62, { shape: 'spike', color: 'green', size: 1, motion: pulse(1, 0.94, 1.08) }, 0.45),
  { shape: 'spike', color: 'teal', size: 1.2, motion: pulse(1, 1.08, 0.94) },
);
// The first and last keys are equal, so the sway repeats without a jump.
add(
  'Tornado',
  0.6,
  { shape: 'shadow', color: 'gray', size: 4, motion: pulse(0.6) },
  {
    shape: 'twister',
    color: 'teal',
    size: 2,
    at: [0, 50],
    motion: { x: keys('0 -5, 0.3 5, 0.6 -5'), scaleX: keys('0 1, 0.15 0.9, 0.3 1.08, 0.6 1') },
  },
);
add(
  'HolyCircle',
  1,
  floor('gold', 85, 1),
  ...around(6, 52, { shape: 'spark', color: 'gold', size: 0.7 }, 0.45).map(
    (layer, index): Layer => ({ ...layer, motion: rise(1, 64, index / 6) }),
  ),
  { shape: 'shield', color: 'gold', size: 0.9, at: [0, 30], motion: pulse(1) },
);
add(
  'DarkCircle',
  1,
  floor('purple', 100, 1),
  ...around(6, 60, { shape: 'flame', color: 'purple', size: 0.9, motion: flicker(1) }, 0.45),
  { shape: 'eyes', color: 'purple', size: 1.1, at: [0, 26], motion: pulse(1) },
);
add(
  'Spikes',
  0.6,
  ...[-22, 0, 24].map(
    (x, index): Layer => ({
      shape: 'spike',
      color: 'wood',
      size: index === 1 ? 1.5 : 1.1,
      at: [x, 16],
      motion: { scaleY: keys('0 0.1 backOut, 0.14 1, 0.42 1, 0.6 0.1'), alpha: keys('0 1, 0.5 1, 0.6 0') },
    }),
  ),
);
// The arrows are turned to point down, and the negative distance makes rise move them down as
// well. Offsets of a quarter loop let them fall one after another.
add(
  'ArrowRain',
  0.5,
  ...[-26, -8, 10, 28].map(
    (x, index): Layer => ({
      shape: 'arrow',
      color: 'red',
      size: 0.8,
      at: [x, 20],
      turn: 180,
      motion: rise(0.5, -40, index / 4),
    }),
  ),
);
// These keys are written out up to 0.4, the value of BEAT, and have to be rewritten if BEAT
// changes.
add('FlameJet', BEAT, {
  shape: 'jet',
  color: 'orange',
  motion: {
    scaleX: keys('0 0.9, 0.1 1.06, 0.2 0.94, 0.3 1.04, 0.4 0.9'),
    scaleY: keys('0 1, 0.2 1.05, 0.4 1'),
  },
});

/**
 * Only the picture is wanted here, for the particles below. The assertion relies on still
 * returning at least one part; otherwise loading the module fails.
 */
const flake = folder.still('', 'flake', sketch => shapes.snow(sketch, tones.blue)).parts![0].frame;
const storm = { width: 200, height: 90 };
const cold = {
  ...folder.still('ground', 'cold', sketch => shapes.circle(sketch, tones.blue)),
  scaleX: 2.1,
  scaleY: 2.1,
};
// A direction of -100 is ten degrees off straight down. At speed 80 a flake covers about 72 units
// in its life of 0.9, which roughly makes up for the 70 it starts above the middle.
folder.addPrefab('Prefab/Skill/Blizzard', {
  name: 'Blizzard',
  ...storm,
  parts: [
    {
      type: 'ParticleSystem',
      frame: flake,
      rate: 26,
      life: 0.9,
      lifeSpread: 0.2,
      width: 180,
      height: 70,
      offsetY: 70,
      direction: -100,
      speed: 80,
      spin: 120,
      startScale: 0.55,
      endScale: 0.4,
    },
    colliderOver(storm),
  ],
  children: [cold],
});

// Beams are stretched. The code of their shots finds these children by name.
for (const [name, shape, color, chained] of [
  ['ChainLightning', 'zigzag', 'gold', true],
  ['ChainSpirit', 'zigzag', 'purple', true],
  ['LightBeam', 'beam', 'gold', false],
  ['FrostBeam', 'beam', 'blue', false],
] as const) {
  // A negative scaleX mirrors the shape, so the beam seems to crackle with a single drawing. The
  // keys hold their value and jump; a smooth change from 1 to -1.15 would pass through 0, where
  // the beam has no width.
  const rig = effect(folder.rig(name), 0.2, [
    {
      shape,
      color,
      motion: { scaleX: keys('0 1 hold, 0.05 -1.15 hold, 0.1 0.85 hold, 0.15 -1') },
    },
  ]);
  const line = folder.animated(`Prefab/Skill/${name}`, rig, { moves: ['animation'], collides: false });
  const end = { name: 'end', y: 100 };
  // With anchorY 0 the beam grows away from its starting point when stretched. The name comes
  // after the spread so that it replaces the one from line. Only chained beams get an end, placed
  // at y 100, the full height.
  folder.addPrefab(`Prefab/Skill/${name}`, {
    name,
    width: 30,
    height: 100,
    anchorY: 0,
    children: [{ ...line, name: 'line' }, ...(chained ? [end] : [])],
  });
}

// Blades that orbit their caster also rotate.
for (const [name, shape, color] of [
  ['OrbitBlade', 'blade', 'blue'],
  ['OrbitFire', 'flame', 'orange'],
  ['OrbitShield', 'shield', 'gold'],
] as const) {
  const rig = effect(folder.rig(name), 0.5, [
    { shape, color, size: 0.9, motion: name === 'OrbitBlade' ? spin(0.5) : pulse(0.5) },
  ]);
  const round = folder.animated(`Prefab/Skill/${name}`, rig, { moves: ['animation'], collides: false });
  // One size for the prefab and its collider. The collider sits on the outer node, so it does not
  // turn with the spinning blade inside.
  const size = { width: 52, height: 52 };
  folder.addPrefab(`Prefab/Skill/${name}`, {
    name,
    ...size,
    parts: [colliderOver(size)],
    children: [{ ...round, name: 'round' }],
  });
}

const comet = effect(folder.rig('Comet'), 0.4, [
  { shape: 'comet', color: 'purple', size: 0.8, motion: pulse(0.4) },
]);
const flying = folder.animated('Prefab/Skill/Comet', comet, { moves: ['animation'] });
// Replacing parts would drop those that animated has set up, so they are copied before the streak
// is appended.
folder.addPrefab('Prefab/Skill/Comet', {
  ...flying,
  width: 30,
  height: 60,
  parts: [...flying.parts!, { type: 'MotionStreak', stroke: 12, fadeTime: 0.35 }],
});

// Shots for casters without one of their own.
const ball = effect(folder.rig('mofaqiu'), 0.6, [
  { shape: 'orb', color: 'blue', size: 0.7, motion: pulse(0.6) },
]);
// Written out because add would put it under Prefab/Skill.
folder.addAround('Prefab/mofaqiu', ball, { moves: ['animation'] });
const arrow = effect(folder.rig('gongjian'), 0.6, [{ shape: 'arrow', color: 'red', size: 0.8 }]);
folder.addAround('Prefab/gongjian', arrow, { moves: ['animation'] });

export default folder.recipes;
