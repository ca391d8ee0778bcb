/*
 * Builds an animated rig for a small flying creature from a description that picks a body, a wing
 * kind and colours. Tables hold the drawing functions for bodies and wings, and another gives the
 * rhythm and angles of each wing kind. The builder looks up the chosen entries, hangs bones from a
 * root, puts the drawings on them as parts and then describes the movements. Order matters: parts
 * name bones made before them, and the movements ask the rig whether it has eyes. The creatures
 * face left, so faces are shifted towards negative x.
 */
import type { SlotChange } from '#engine/Motion/SkeletonData';
import { INK, type Tone, type ToneName, tones } from '../../Art/style.ts';
import { addEyes, type Mood } from './eyes.ts';
import { box, corners, oval, type Point } from './outlines.ts';
import { Rig, type RigOptions } from './Rig.ts';
import type { Sketch } from './Sketch.ts';
import { ATTACK, late, strike, sway } from './timing.ts';

/** The description of a flying creature. */
export interface FlyerLook {
  color: ToneName;
  /** The colour of belly, face or stripes. */
  light?: ToneName;
  body: keyof typeof bodies;
  /**
   * Left out, it counts as 'none': no wing parts are added, but the wing bones still exist for the
   * animations.
   */
  wings?: keyof typeof wings;
  /**
   * Falls back to color. It has no effect on 'clear' wings, which bring their own glass tone.
   */
  wingColor?: ToneName;
  mood?: Mood;
  /**
   * A colour value, not a tone name. Without it the mood decides, and without a mood addEyes draws
   * fierce eyes.
   */
  eyes?: string;
}

const { gold, parchment, stone } = tones;

/**
 * What a body supplies. Coordinates are relative to the body bone and y grows downwards, so ears
 * and horns have negative y.
 */
interface Body {
  /** The centres of the eyes. */
  eyes: readonly Point[];
  /**
   * For tails and the like, added as a part before the body. It is taken out of its object before
   * the call, so it must not use this.
   */
  behind?(sketch: Sketch, tone: Tone, light: Tone): void;
  draw(sketch: Sketch, tone: Tone, light: Tone): void;
}

const horns = (sketch: Sketch, tone: Tone) =>
  sketch
    .solid('M-12 -14C-20 -20 -20 -28 -16 -33C-14 -26 -8 -22 -4 -19Z', tone, { shade: 1.5 })
    .solid('M10 -15C18 -20 19 -28 16 -34C12 -27 7 -23 2 -20Z', tone, { shade: 1.5 });

/**
 * The satisfies at the end checks the entries but keeps their exact keys, from which FlyerLook
 * takes its body names.
 */
const bodies = {
  bat: {
    eyes: [
      [-10, -4],
      [5, -4],
    ],
    // The ears come first because their lower ends, such as -14 -10, lie inside the trunk with
    // radii 18 and 17, which then hides them.
    draw: (sketch, tone, light) =>
      sketch
        .solid('M-14 -10C-22 -22 -20 -32 -16 -36C-8 -30 -4 -22 -3 -16Z', tone, { shade: 2 })
        .solid('M12 -10C20 -22 19 -32 16 -36C8 -30 3 -22 1 -16Z', tone, { shade: 2 })
        .solid(oval(0, 0, 18, 17), tone)
        .flat(oval(-3, 10, 9, 5.5), light.base)
        .trace('M-12 6C-8 9 -2 9 3 6', INK, 0.7)
        .flat(corners([-9, 7], [-5, 8], [-7.5, 13]), '#ffffff')
        .flat(corners([-2, 8], [2, 7], [0, 12.5]), '#ffffff'),
  },
  bee: {
    eyes: [
      [-15, -3],
      [-3, -4],
    ],
    behind: sketch => sketch.solid(corners([20, -3], [33, 3], [20, 8]), stone, { shade: 1.5 }),
    // The stripes are 40 high but the trunk only 34, so within has to cut them off at its edge.
    // They cover part of the outline, which is therefore traced again afterwards.
    draw: (sketch, tone, light) => {
      const trunk = oval(2, 0, 22, 17);
      sketch
        .trace('M-12 -14C-14 -22 -18 -26 -23 -26M-5 -16C-5 -24 -8 -28 -12 -30', INK, 0.9)
        .flat(oval(-23, -26, 2.6), INK)
        .flat(oval(-12, -30, 2.6), INK)
        .solid(trunk, tone)
        .within(trunk, `${box(4, -20, 6, 40)}${box(15, -20, 5, 40)}`, light.dark)
        .trace(trunk)
        .trace('M-14 6C-11 9 -8 9 -5 6', INK, 0.7);
    },
  },
  dragon: {
    eyes: [
      [-11, -8],
      [4, -9],
    ],
    behind: (sketch, tone) =>
      sketch
        .rod('M8 10C22 18 32 12 34 0', tone, 7)
        .solid(corners([28, 3], [36, -12], [42, 4]), gold, { shade: 1.5 }),
    // Horns and feet go under the trunk, the snout over it. Drawn earlier, the snout would lose
    // its right end, which reaches to -8 while the trunk starts near -18.
    draw: (sketch, tone, light) => {
      horns(sketch, parchment);
      sketch
        .solid(box(-9, 12, 9, 12, 4), tone, { shade: 1.5 })
        .solid(box(5, 12, 9, 12, 4), tone, { shade: 1.5 })
        .solid('M-18 -4C-19 -22 -6 -24 2 -23C16 -22 21 -10 20 2C19 15 8 19 0 18C-12 18 -17 8 -18 -4Z', tone, {
          shade: 5,
        })
        .flat(oval(-3, 10, 10, 7), light.base)
        .trace('M-10 8L4 8M-10 12L3 12', light.dark, 0.5)
        .solid('M-8 -4C-18 -6 -27 -4 -28 2C-28 8 -18 9 -8 7Z', tone, { shade: 2 })
        .flat(oval(-24, -0.5, 1.4), INK)
        .flat(oval(-20, -1, 1.4), INK)
        .solid(corners([2, -22], [7, -31], [12, -20]), gold, { shade: 1 });
    },
  },
  bird: {
    eyes: [
      [-11, -5],
      [5, -5],
    ],
    behind: (sketch, tone) =>
      sketch.solid('M12 4C24 2 32 6 36 12C30 14 28 16 26 20C18 18 12 14 12 4Z', tone, { shade: 3 }),
    draw: (sketch, tone, light) =>
      sketch
        .trace('M-6 16L-7 22M4 16L4 22', gold.dark, 1.3)
        .solid(
          'M-14 -13C-16 -22 -14 -26 -12 -28C-8 -25 -2 -24 4 -24C10 -26 12 -28 14 -28C14 -22 14 -18 14 -13Z',
          tone,
          { shade: 2 },
        )
        .solid(oval(0, 0, 19, 18), tone)
        .flat(oval(-10, -5, 8, 8.5), light.base)
        .flat(oval(5, -5, 8, 8.5), light.base)
        .flat(oval(-2, 11, 10, 5), light.base)
        .solid('M-6 -1C-10 0 -12 4 -11 8C-6 8 -2 6 0 2C-1 0 -3 -1 -6 -1Z', gold, { shade: 1, line: 0.8 }),
  },
  ghost: {
    eyes: [
      [-11, -8],
      [4, -8],
    ],
    draw: (sketch, tone, light) =>
      sketch
        .solid(
          'M-19 -2C-21 -24 -8 -31 1 -31C14 -31 22 -18 21 0C21 12 26 20 34 24C24 28 14 26 9 20C6 26 -2 28 -6 21C-10 25 -16 24 -18 18C-19 12 -19 4 -19 -2Z',
          tone,
          { shade: 6 },
        )
        .flat(oval(-4, 3, 4, 5.5), INK)
        .flat(oval(-17, 0, 3, 2), light.base, 0.6)
        .flat(oval(11, 0, 3.4, 2), light.base, 0.6),
  },
  eye: {
    eyes: [],
    behind: (sketch, tone) => {
      // Each row gives the tip of a stalk and its bend. The root is derived from the tip: -24, -26
      // gives -12, -10.4, which the ball with radii 26 and 25 hides. New rows need roots inside it
      // too.
      for (const [x, y, bend] of [
        [-24, -26, -8],
        [-6, -36, -3],
        [14, -34, 5],
        [30, -20, 9],
      ]) {
        // The bend is added near the root and subtracted near the tip: the first row gets control
        // points at x -22.4 and -16.
        sketch.rod(
          `M${x * 0.5} ${y * 0.4}C${x * 0.6 + bend} ${y * 0.7} ${x - bend} ${y * 0.8} ${x} ${y}`,
          tone,
          5,
        );
        sketch
          .solid(oval(x, y, 6), { ...gold, base: '#fff3d6' }, { shade: 1 })
          .flat(oval(x - 1.5, y, 2.6), INK);
      }
    },
    // This body draws its own pupil and has an empty eyes list, so it gets no eyes part and does
    // not blink.
    draw: (sketch, tone, light) =>
      sketch
        .solid(oval(0, 0, 26, 25), tone, { shade: 7 })
        .solid(
          oval(-5, -4, 15, 14),
          { dark: '#e2cfa6', base: '#fffaeb', light: '#ffffff', shine: '#ffffff' },
          { shade: 3 },
        )
        .solid(oval(-9, -4, 8, 8.5), light, { shade: 2, line: 0.8 })
        .flat(oval(-10, -4, 3, 6), INK)
        .flat(oval(-13, -8, 2.4), '#ffffff')
        .solid(
          'M-17 13C-8 20 6 20 15 12C10 26 -10 27 -17 13Z',
          { ...tone, base: '#7a1f34', dark: '#7a1f34' },
          { shade: 0, line: 0.8 },
        )
        .flat(corners([-11, 16], [-6, 17.5], [-9, 22]), '#ffffff')
        .flat(corners([2, 18], [8, 16.5], [5.5, 22]), '#ffffff'),
  },
  whale: {
    eyes: [[-18, -1]],
    behind: (sketch, tone) =>
      sketch.solid(
        'M20 0C30 0 34 -10 32 -18C38 -20 44 -16 46 -10C50 -14 56 -14 58 -8C54 0 46 6 34 9C28 11 22 10 20 0Z',
        tone,
        { shade: 3 },
      ),
    // The outline is written three times: filled, as the limit of the pale belly, and traced again
    // over the belly's edge. A change of shape must be made in all three.
    draw: (sketch, tone, light) =>
      sketch
        .solid(
          'M-31 0C-32 -16 -16 -21 0 -20C18 -19 30 -10 30 0C30 12 14 18 -2 18C-18 18 -30 12 -31 0Z',
          tone,
          { shade: 5 },
        )
        .within(
          'M-31 0C-32 -16 -16 -21 0 -20C18 -19 30 -10 30 0C30 12 14 18 -2 18C-18 18 -30 12 -31 0Z',
          'M-34 5C-20 10 8 12 34 4L34 24L-34 24Z',
          light.light,
        )
        .trace('M-31 0C-32 -16 -16 -21 0 -20C18 -19 30 -10 30 0C30 12 14 18 -2 18C-18 18 -30 12 -31 0Z')
        .trace('M-28 6C-24 8 -20 8 -16 7', INK, 0.7)
        .solid(
          'M-4 -19C-4 -28 -12 -28 -11 -34C-4 -35 0 -32 1 -28C3 -32 7 -35 13 -33C13 -27 5 -28 4 -19Z',
          { ...tones.blue, base: '#cdf1ff', dark: '#9fdcf8' },
          { shade: 1.5, line: 0.8 },
        )
        .flat(oval(-11, 4, 3.4, 2.2), '#ff6f61', 0.45),
  },
  imp: {
    eyes: [
      [-10, -6],
      [5, -6],
    ],
    behind: (sketch, tone) =>
      sketch
        .rod('M6 14C20 24 32 16 30 4', tone, 3.5)
        .solid(corners([24, 6], [31, -8], [37, 7]), tone, { shade: 1 }),
    draw: (sketch, tone, light) => {
      horns(sketch, stone);
      sketch
        .solid(box(-9, 12, 8, 13, 4), tone, { shade: 1.5 })
        .solid(box(4, 12, 8, 13, 4), tone, { shade: 1.5 })
        .solid(oval(0, 0, 18, 17), tone)
        .flat(oval(-2, 11, 9, 4.5), light.base)
        .solid(
          'M-13 3C-6 7 4 7 10 2C8 12 -8 14 -13 3Z',
          { ...tone, base: '#5a1430', dark: '#5a1430' },
          { shade: 0, line: 0.7 },
        )
        .flat(corners([-10, 4.5], [-6, 5.6], [-8, 9.5]), '#ffffff')
        .flat(corners([3, 5.6], [7, 4], [5.5, 9]), '#ffffff');
    },
  },
} satisfies Record<string, Body>;

/** A wing spread to the right of its joint. */
const wings = {
  skin: (sketch: Sketch, tone: Tone) =>
    sketch
      .solid(
        'M-3 4C4 -14 18 -28 38 -28C36 -20 38 -14 43 -9C35 -10 31 -6 30 1C24 -2 19 1 17 8C11 4 4 5 -3 4Z',
        tone,
        { shade: 4 },
      )
      .trace('M2 2C12 -8 22 -16 34 -24M6 3C14 -4 22 -8 32 -9', tone.dark, 0.7),
  feather: (sketch: Sketch, tone: Tone) =>
    sketch.solid(
      'M-4 2C2 -14 14 -24 32 -24C32 -18 30 -15 27 -12C31 -12 33 -10 33 -7C30 -3 26 -1 22 0C24 1 25 3 24 5C16 10 4 10 -4 2Z',
      tone,
      { shade: 4 },
    ),
  clear: (sketch: Sketch) => {
    const glass = { dark: '#b6dcec', base: '#e8f8ff', light: '#ffffff', shine: '#ffffff' };
    sketch
      .solid('M-2 2C-4 -16 4 -32 16 -34C26 -32 22 -12 6 2C4 4 0 5 -2 2Z', glass, { shade: 3, line: 0.8 })
      .solid('M0 2C8 -8 20 -14 28 -10C32 -2 18 6 4 5Z', glass, { shade: 2, line: 0.8 });
  },
  fin: (sketch: Sketch, tone: Tone) =>
    sketch.solid('M-6 -2C4 -4 14 2 18 12C10 16 -2 12 -6 -2Z', tone, { shade: 3 }),
  // Lets 'none' be the default and have a row in beats; flyer does not call it.
  none: () => {},
};

/** The wing beats of each kind: duration in seconds, and degrees up and down. */
const beats = {
  skin: [0.5, 32, -26],
  feather: [0.42, 34, -24],
  clear: [0.1, 14, -16],
  fin: [1.6, 16, -14],
  none: [1, 0, 0],
};

export function flyer(options: RigOptions, look: FlyerLook): Rig {
  const tone = tones[look.color];
  const light = tones[look.light ?? 'parchment'];
  const { wings: wing = 'none' } = look;
  // The annotation is needed to read behind, which some entries lack.
  const body: Body = bodies[look.body];
  const wingTone = tones[look.wingColor ?? look.color];
  // Insects have both wings above the back, others on both sides.
  const far = wing !== 'clear' && wing !== 'fin';
  // A mirrored far wing is jointed left of the centre, a clear wing or fin right beside the near
  // one. Unlike in the drawings, y of bones grows upwards.
  const rig = new Rig(options)
    .bone('body', 'root', 0, 40)
    .bone('farWing', 'body', far ? -8 : 4, 8)
    .bone('nearWing', 'body', 8, 4);
  if (wing !== 'none') {
    const draw = (sketch: Sketch) => void wings[wing](sketch, wingTone);
    // Wings are drawn spreading to the right, so the scale of -0.9 turns the far one over to the
    // left and makes it a little smaller.
    rig.part('farWing', 'farWing', far ? sketch => sketch.place(draw, 0, 0, 0, -0.9, 0.9) : draw, {
      solid: false,
    });
  }
  const { behind } = body;
  if (behind) rig.part('behind', 'body', sketch => behind(sketch, tone, light), { solid: false });
  rig.part('body', 'body', sketch => body.draw(sketch, tone, light));
  if (body.eyes.length > 0) addEyes(rig, 'body', body.eyes, { mood: look.mood, color: look.eyes });
  if (wing !== 'none')
    rig.part('nearWing', 'nearWing', sketch => void wings[wing](sketch, wingTone), { solid: false });
  // These bones carry no drawing. The hang node belongs to the root and so keeps its height while
  // the body bobs.
  rig
    .bone('ATTACHED_NODE:weapon', 'body', -22, -2)
    .bone('ATTACHED_NODE:hit', 'body', 0, 0)
    .bone('ATTACHED_NODE:hang', 'root', 0, 84);

  const [beat, up, down] = beats[wing];
  /** Wings beat a whole number of times, so that the animation can be repeated. */
  const flaps = (duration: number) => {
    // Skin at 0.5 s fits 3 times into 1.6 s. A fin at 1.6 s would round to 0 times in 0.4 s, and
    // the division below would give NaN, hence the minimum of 1.
    const times = Math.max(1, Math.round(duration / beat));
    // Two keys for each beat and one more, so that the wing ends raised as it began: 3 beats give
    // 7 keys.
    const keys = Array.from({ length: times * 2 + 1 }, (_, index): [number, number] => [
      (duration * index) / times / 2,
      index % 2 === 0 ? up : down,
    ]);
    // A mirrored wing turns the opposite way: 32 becomes -28.8. Otherwise the far wing follows the
    // near one with a smaller swing and an offset of 8: 14 becomes 19.2, -16 becomes -4.8.
    return {
      farWing: {
        rotation: keys.map(([time, angle]): [number, number] => [time, far ? -angle * 0.9 : angle * 0.8 + 8]),
      },
      nearWing: { rotation: keys },
    };
  };
  // Gives an empty object if the rig has no eyes part, so the animations need no check of their
  // own. It must run after addEyes.
  const eyes = (...keys: [time: number, look: string][]): Record<string, SlotChange> =>
    rig.hasPart('eyes')
      ? { eyes: { picture: keys.map(([time, name]) => [time, rig.look('eyes', name)]) } }
      : {};
  // In 'stand' the eyes are shut from 1 to 1.12 s, a short blink; in 'idea' they are shut from the
  // start and no later key opens them.
  return rig
    .animate('stand', {
      duration: 1.6,
      bones: { ...flaps(1.6), body: { y: sway(1.6, -3, 4), rotation: late(1.6, -2, 2, 0) } },
      slots: eyes([0, ''], [1, 'shut'], [1.12, '']),
    })
    .animate('run', {
      duration: 1,
      bones: { ...flaps(1), body: { y: sway(1, -4, 4), rotation: late(1, 5, 11, 0.1) } },
    })
    .animate('attack', {
      duration: ATTACK,
      bones: {
        ...flaps(ATTACK),
        body: {
          x: strike(8, -17),
          y: strike(7, -9),
          rotation: strike(-12, 16),
          scaleX: strike(0.94, 1.08, 1),
        },
      },
    })
    .animate('idea', {
      duration: 0.4,
      bones: { ...flaps(0.4), body: { rotation: sway(0.4, -22, -10) } },
      slots: eyes([0, 'shut']),
    })
    .animate('jump', { duration: 1.6, bones: { ...flaps(1.6), body: { y: sway(1.6, -4, 8) } } });
}
