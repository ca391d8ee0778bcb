/*
 * Turns a short description of a four-legged animal into a rig with joints, layered drawings, eyes
 * and five animations. Tables of drawing functions hold the variants, and their keys are the
 * values that the description accepts. Joints are laid out with y upwards, drawings with y
 * downwards from their joint, and the animal faces left. The order of calls matters: parts added
 * later cover earlier ones, and the eyes must exist before the animations can name their frames.
 */
import { INK, type Tone, type ToneName, tones } from '../../Art/style.ts';
import { addEyes, type Mood } from './eyes.ts';
import { blob, box, corners, oval, star } from './outlines.ts';
import { Rig, type RigOptions } from './Rig.ts';
import type { Sketch } from './Sketch.ts';
import { ATTACK, keys, late, strike, sway } from './timing.ts';

/** The description of a four-legged animal. */
export interface BeastLook {
  color: ToneName;
  /** The colour of muzzle, belly and inner ears. */
  light?: ToneName;
  /**
   * The one shape without a default; an animal without ears says so with 'none'.
   */
  ears: keyof typeof ears;
  muzzle?: keyof typeof muzzles;
  tail?: keyof typeof tails;
  /** Something special on the back or the head. */
  extras?: (keyof typeof extras)[];
  extraColor?: ToneName;
  mood?: Mood;
  eyes?: string;
}

const { parchment } = tones;

/**
 * Drawn before the head in the same sketch, so the head hides their lower ends: a base at y -14
 * lies inside the head, whose top is at -17.
 */
const ears = {
  pointed: (sketch: Sketch, tone: Tone, light: Tone) => {
    for (const [x, turn] of [
      [-11, -12],
      [11, 16],
    ]) {
      // `place` turns the ear around its own origin before moving it, so it tilts at its base. It
      // also renames the inner clip paths, which keeps those of the two ears apart.
      sketch.place(
        inner =>
          inner
            .solid('M-8 4C-8 -6 -4 -16 0 -21C5 -16 9 -6 8 4Z', tone, { shade: 2.5 })
            .flat('M-3.5 0C-3 -6 -1 -10 0 -13C2 -10 4 -6 3.5 0Z', light.base),
        x,
        -14,
        turn,
      );
    }
  },
  round: (sketch: Sketch, tone: Tone, light: Tone) => {
    for (const x of [-13, 13])
      sketch.solid(oval(x, -15, 7.5), tone, { shade: 2 }).flat(oval(x, -14.5, 3.8), light.base);
  },
  long: (sketch: Sketch, tone: Tone, light: Tone) => {
    for (const [x, turn] of [
      [-6, -14],
      [8, 12],
    ]) {
      sketch.place(
        inner =>
          inner.solid(oval(0, -14, 6.5, 19), tone, { shade: 2.5 }).flat(oval(0, -14, 2.8, 13), light.base),
        x,
        -14,
        turn,
      );
    }
  },
  flat: (sketch: Sketch, tone: Tone) => {
    sketch
      .solid('M-12 -12C-22 -18 -26 -14 -27 -8C-22 -5 -16 -5 -12 -7Z', tone, { shade: 2 })
      .solid('M12 -13C22 -20 27 -16 28 -9C22 -5 17 -5 12 -7Z', tone, { shade: 2 });
  },
  none: () => {},
};

/**
 * `beast` calls the chosen variant with the same three arguments, so an unused tone still keeps
 * its place in the list.
 */
const muzzles = {
  short: (sketch: Sketch, _tone: Tone, light: Tone) =>
    sketch
      .flat(oval(-9, 7, 9, 6.5), light.base)
      .flat(oval(-12, 3.5, 3.4, 2.4), INK)
      .trace('M-12 6L-12 8C-14 11 -17 10 -18 8M-12 8C-10 11 -7 11 -5 8.5', INK, 0.6),
  long: (sketch: Sketch, _tone: Tone, light: Tone) =>
    sketch
      .solid('M-10 -3C-18 -4 -29 0 -31 5C-31 11 -20 13 -8 13C-2 9 -3 0 -10 -3Z', light, { shade: 2.5 })
      .flat(oval(-29, 3, 3.6, 3), INK)
      .trace('M-28 9C-22 11 -16 10 -11 8', INK, 0.6)
      .flat(corners([-23, 10], [-20, 10], [-21.5, 14]), '#ffffff'),
  snout: (sketch: Sketch, _tone: Tone, light: Tone) =>
    sketch
      .solid('M-18 11C-22 15 -27 13 -28 6C-24 8 -21 7 -18 5Z', parchment, { shade: 1, line: 0.9 })
      .solid('M-2 12C-3 17 -8 18 -12 14C-9 13 -8 10 -7 7Z', parchment, { shade: 1, line: 0.9 })
      .solid(oval(-14, 6, 10, 7.5), light, { shade: 2 })
      .flat(oval(-18, 5.5, 1.8, 2.6), INK)
      .flat(oval(-11.5, 5.5, 1.8, 2.6), INK),
  wide: (sketch: Sketch, tone: Tone) =>
    sketch
      .trace('M-20 5C-12 12 6 12 16 4', INK, 0.8)
      .flat(oval(-14, -1, 1), tone.dark)
      .flat(oval(-10, -1, 1), tone.dark),
};

const tails = {
  // The jagged tip is cut off at the tail's own outline and does not enlarge the picture, because
  // `within` leaves the box alone. It covers the inner half of the outline there, so the path is
  // traced again at the end.
  bushy: (sketch: Sketch, tone: Tone, light: Tone) =>
    sketch
      .solid('M-2 4C8 6 14 -2 14 -12C16 -22 24 -28 32 -28C36 -16 34 2 24 10C14 16 4 14 -2 4Z', tone, {
        shade: 4,
      })
      .within(
        'M-2 4C8 6 14 -2 14 -12C16 -22 24 -28 32 -28C36 -16 34 2 24 10C14 16 4 14 -2 4Z',
        'M14 -32L40 -32L40 -12L32 -17L26 -11L21 -17L14 -13Z',
        light.light,
      )
      .trace('M-2 4C8 6 14 -2 14 -12C16 -22 24 -28 32 -28C36 -16 34 2 24 10C14 16 4 14 -2 4Z'),
  thin: (sketch: Sketch, tone: Tone) => sketch.rod('M0 2C10 4 18 -2 18 -12C18 -18 22 -20 25 -18', tone, 4),
  stub: (sketch: Sketch, tone: Tone) => sketch.solid(oval(4, 0, 6), tone, { shade: 2 }),
};

const extras = {
  mane: (sketch: Sketch, tone: Tone) => sketch.solid(blob(star(2, 0, 25, 19, 11), 0.25), tone, { shade: 4 }),
  shell: (sketch: Sketch, tone: Tone) =>
    sketch
      .solid('M-20 6C-24 -18 -10 -28 4 -28C20 -28 30 -14 26 6C12 11 -8 11 -20 6Z', tone, { shade: 6 })
      .trace(
        'M-8 -8L4 -14L16 -8L12 3L-4 3ZM4 -14L4 -27M16 -8L25 -12M-8 -8L-18 -12M12 3L16 8M-4 3L-8 8',
        tone.dark,
        0.9,
      ),
  // The bases lie lower than the back, so the body, added later, hides them: the middle spike runs
  // from y -10 to -27, while the back is near -15.
  spikes: (sketch: Sketch, tone: Tone) => {
    for (const [x, y, height] of [
      [-10, -11, 9],
      [0, -14, 13],
      [11, -13, 11],
    ]) {
      sketch.solid(corners([x - 6, y + 4], [x + 2, y - height], [x + 7, y + 4]), tone, { shade: 2 });
    }
  },
};

const HEAD = oval(0, 0, 19, 17);

export function beast(options: RigOptions, look: BeastLook): Rig {
  const tone = tones[look.color];
  const light = tones[look.light ?? 'parchment'];
  const extraTone = tones[look.extraColor ?? 'stone'];
  const { muzzle = 'short', tail = 'stub', extras: worn = [] } = look;
  // All four legs use this drawing, which the book stores once. The foot ends 11 below its joint,
  // and the leg joints are 11 above the root, so the soles are level with the root.
  const paw = (sketch: Sketch) =>
    sketch
      .solid(box(-5, -6, 10, 17, 4.5), tone, { shade: 2 })
      .solid('M-7.5 11C-8 6 -4 5 0 5C5 5 6.5 7 6 11Z', light, { shade: 1.5 });
  // The legs hang from the root, so the feet stay in place while the body bobs; tail and head
  // follow the body. Offsets add up: the head rests at x 2 - 15 = -13 and y 19 + 15 = 34.
  const rig = new Rig(options)
    .bone('body', 'root', 2, 19)
    .bone('tail', 'body', 17, 3)
    .bone('farFront', 'root', -6, 11)
    .bone('farBack', 'root', 17, 11)
    .bone('nearFront', 'root', -11, 11)
    .bone('nearBack', 'root', 12, 11)
    .bone('head', 'body', -15, 15);
  // Not solid, so the tail does not widen the bounds from which size and collider are made.
  rig.part('tail', 'tail', sketch => void tails[tail](sketch, tone, light), { solid: false });
  rig.part('farFront', 'farFront', paw).part('farBack', 'farBack', paw);
  // Extras are added at their layer, whatever their order in the description: spikes behind the
  // body, the shell over it but under the near legs, the mane behind the head.
  if (worn.includes('spikes')) rig.part('spikes', 'body', sketch => extras.spikes(sketch, extraTone));
  rig.part('body', 'body', sketch =>
    sketch
      .solid('M-21 0C-22 -12 -10 -16 2 -15C15 -15 23 -9 22 2C20 12 8 13 -2 12C-12 12 -20 10 -21 0Z', tone, {
        shade: 4,
      })
      .flat(oval(-4, 8, 11, 3), light.base),
  );
  if (worn.includes('shell')) rig.part('shell', 'body', sketch => extras.shell(sketch, extraTone));
  rig.part('nearFront', 'nearFront', paw).part('nearBack', 'nearBack', paw);
  if (worn.includes('mane')) rig.part('mane', 'head', sketch => extras.mane(sketch, extraTone));
  rig.part('head', 'head', sketch => {
    ears[look.ears](sketch, tone, light);
    sketch.solid(HEAD, tone, { shade: 4 });
    muzzles[muzzle](sketch, tone, light);
  });
  addEyes(
    rig,
    'head',
    [
      [-12, -4],
      [5, -4],
    ],
    { mood: look.mood, color: look.eyes },
  );
  // Joints without drawings. `ModelFolder.animated` finds them by this prefix and gives each a
  // child node.
  rig
    .bone('ATTACHED_NODE:weapon', 'head', -20, -6)
    .bone('ATTACHED_NODE:hit', 'body', 0, 2)
    .bone('ATTACHED_NODE:hang', 'root', 0, 66);
  // The frame may bear the name of an equal drawing that was added earlier, so it is looked up and
  // not composed.
  const open = rig.look('eyes');
  const shut = rig.look('eyes', 'shut');

  // `animate` scales x and y from units of the drawing; rotations and scales pass unchanged. In
  // 'stand' the eyes are shut from 1 to 1.1. In 'attack' the root moves and carries the legs
  // along.
  return rig
    .animate('stand', {
      duration: 1.5,
      bones: {
        body: { y: sway(1.5, 0, -1.2), scaleY: sway(1.5, 1, 1.03) },
        head: { y: late(1.5, 0.5, -1, 0.1), rotation: late(1.5, -2, 2, 0.1) },
        tail: { rotation: sway(1.5, -10, 12) },
      },
      slots: {
        eyes: {
          picture: [
            [0, open],
            [1, shut],
            [1.1, open],
          ],
        },
      },
    })
    .animate('run', {
      duration: 0.5,
      bones: {
        body: { y: sway(0.5, 0, 5), rotation: late(0.5, -5, 6, 0) },
        head: { rotation: late(0.5, 6, -5, 0.1), y: late(0.5, 1, -1, 0.1) },
        tail: { rotation: late(0.5, -14, 16, 0.2) },
        nearFront: { rotation: sway(0.5, -42, 38) },
        farFront: { rotation: late(0.5, -42, 38, 0) },
        nearBack: { rotation: sway(0.5, 38, -42) },
        farBack: { rotation: late(0.5, 38, -42, 0) },
      },
    })
    .animate('attack', {
      duration: ATTACK,
      bones: {
        root: { x: strike(5, -13) },
        body: { rotation: strike(9, -7) },
        head: { rotation: strike(-14, 16), x: strike(3, -6), y: strike(2, -2) },
        tail: { rotation: strike(-20, 24) },
        nearFront: { rotation: strike(20, -44) },
        farFront: { rotation: strike(14, -36) },
      },
    })
    .animate('idea', {
      duration: 0.4,
      bones: {
        root: { rotation: keys('0 -14') },
        head: { rotation: sway(0.4, -14, -4) },
        tail: { rotation: sway(0.4, 20, 34) },
      },
      slots: { eyes: { picture: [[0, shut]] } },
    })
    .animate('jump', {
      duration: 1.7,
      bones: {
        body: {
          y: keys('0 0, 0.5 -6, 0.62 -6 cubicOut, 0.74 4, 1.7 2'),
          rotation: keys('0.6 0, 0.8 -12, 1.7 10'),
        },
        nearFront: { rotation: keys('0.6 0, 0.8 -60, 1.7 -40') },
        farFront: { rotation: keys('0.6 0, 0.8 -50, 1.7 -30') },
        nearBack: { rotation: keys('0.6 0, 0.8 60, 1.7 30') },
        farBack: { rotation: keys('0.6 0, 0.8 50, 1.7 20') },
      },
    });
}
