/*
 * Builds a puppet for a legless creature that moves by squashing, stretching and hopping. A look
 * picks one entry of a table with eye positions, a height and a drawing function; the builder
 * hangs the drawing on a body bone, adds eyes and perhaps a crown, then places attachment bones
 * and animations. Some bone heights are derived from the table's height, so the same rig code fits
 * each shape. Drawings count y downwards, bone offsets upwards.
 */
import { INK, type Tone, type ToneName, tones } from '../../Art/style.ts';
import { addEyes, type Mood } from './eyes.ts';
import { blob, oval, type Point, star } from './outlines.ts';
import { Rig, type RigOptions } from './Rig.ts';
import type { Sketch } from './Sketch.ts';
import { ATTACK, keys, late, strike, sway } from './timing.ts';

/** The description of a soft creature without real legs. */
export interface HopperLook {
  shape: keyof typeof shapes;
  color: ToneName;
  light?: ToneName;
  crown?: boolean;
  mood?: Mood;
  /**
   * Overrides the colour of the eyes; without it a fierce mood gets white and other moods leave
   * the choice to addEyes.
   */
  eyes?: string;
}

const { gold, green } = tones;

interface Shape {
  eyes: readonly Point[];
  /**
   * Height as a positive number, unlike the negative y of the drawing: the slime's outline peaks
   * at -40, so its top is 40. Tips may rise above it, as the sunflower's petals do at -76.
   */
  top: number;
  draw(sketch: Sketch, tone: Tone, light: Tone): void;
}

const shapes = {
  slime: {
    eyes: [
      [-13, -19],
      [4, -19],
    ],
    top: 40,
    draw: (sketch, tone, light) =>
      sketch
        .solid('M-29 -8C-30 -26 -16 -40 1 -40C18 -40 30 -26 30 -9C30 1 18 1 0 1C-18 1 -29 1 -29 -8Z', tone, {
          shade: 7,
        })
        .flat(oval(-13, -31, 6, 3.4), light.shine, 0.85)
        .flat(oval(-3, -35, 2.4, 1.6), light.shine, 0.85)
        .flat(oval(15, -10, 3.4), tone.light, 0.8)
        .flat(oval(20, -17, 2), tone.light, 0.8),
  },
  toad: {
    eyes: [
      [-13, -33],
      [7, -34],
    ],
    top: 42,
    // The two bumps are drawn before the trunk, which covers their lower halves. Their centres
    // equal the eye positions above, so a bump and its eye have to be moved together.
    draw: (sketch, tone, light) =>
      sketch
        .solid('M14 -12C30 -18 36 -6 34 1L14 1Z', tone, { shade: 3 })
        .solid(oval(-13, -33, 9), tone, { shade: 2 })
        .solid(oval(7, -34, 9), tone, { shade: 2 })
        .solid(
          'M-28 -12C-28 -28 -14 -33 -2 -33C14 -33 26 -24 27 -10C27 1 14 1 -2 1C-18 1 -28 0 -28 -12Z',
          tone,
          { shade: 5 },
        )
        .flat(oval(-6, -5, 15, 5.5), light.base)
        .trace('M-26 -15C-16 -8 8 -8 20 -17', INK, 0.9)
        .flat(oval(15, -23, 3), tone.dark)
        .flat(oval(21, -14, 2.2), tone.dark),
  },
  mushroom: {
    eyes: [
      [-9, -13],
      [4, -13],
    ],
    top: 48,
    draw: (sketch, tone, light) => {
      const cap = 'M-32 -24C-30 -44 -14 -50 0 -50C18 -50 32 -42 34 -24C24 -17 -22 -17 -32 -24Z';
      sketch
        .solid('M-17 -24C-20 -6 -17 1 0 1C17 1 20 -6 17 -24Z', light, { shade: 4 })
        .trace('M-6 -5C-4 -3 -1 -3 1 -5', INK, 0.7)
        .solid(cap, tone, { shade: 6 })
        .within(
          cap,
          `${oval(-14, -38, 6, 5)}${oval(6, -45, 6.5, 4.5)}${oval(20, -30, 6, 5)}${oval(-3, -27, 4.5, 3.4)}`,
          '#fff3d6',
        )
        .trace(cap);
    },
  },
  thorn: {
    eyes: [
      [-11, -21],
      [5, -21],
    ],
    top: 44,
    // Eleven tips give 22 points, starting at the top with y -20 - 34 = -54. A tension of 0.12
    // keeps the edges nearly straight and the tips sharp, where the sunflower's 0.8 rounds them
    // into petals.
    draw: (sketch, tone, light) =>
      sketch
        .solid(blob(star(0, -20, 34, 21, 11), 0.12), tone, { shade: 6 })
        .trace('M-9 -10L-6 -7L-3 -10L0 -7L3 -10', INK, 0.8)
        .solid('M-2 -46C-10 -52 -8 -60 0 -62C6 -58 6 -52 2 -46Z', light, { shade: 2 }),
  },
  bush: {
    eyes: [
      [-10, -18],
      [6, -18],
    ],
    top: 40,
    draw: (sketch, tone, light) =>
      sketch
        .solid(
          blob([
            [-33, -8],
            [-30, -24],
            [-17, -30],
            [-8, -42],
            [8, -42],
            [17, -32],
            [31, -25],
            [34, -8],
            [20, 1],
            [0, 2],
            [-20, 1],
          ]),
          tone,
          { shade: 7 },
        )
        .flat(oval(-17, -9, 3.6), light.base)
        .flat(oval(16, -27, 3.6), light.base)
        .flat(oval(22, -10, 3.6), light.base)
        .flat(oval(0, -35, 3.6), light.base),
  },
  sunflower: {
    eyes: [
      [-9, -47],
      [5, -47],
    ],
    top: 70,
    draw: (sketch, tone, light) =>
      sketch
        .rod('M2 -2C-2 -12 2 -20 0 -30', green, 5)
        .solid('M0 -8C-10 -18 -22 -18 -28 -12C-22 -4 -10 -2 0 -8Z', green, { shade: 2.5 })
        .solid('M2 -10C12 -20 24 -20 30 -14C24 -6 12 -4 2 -10Z', green, { shade: 2.5 })
        .solid(blob(star(0, -45, 31, 20, 11), 0.8), tone, { shade: 4 })
        .solid(oval(0, -45, 18, 17), light, { shade: 3.5 })
        .flat(oval(-13, -40, 3.4, 2.2), '#ff6f61', 0.5)
        .flat(oval(10, -40, 3.4, 2.2), '#ff6f61', 0.5)
        .flat('M-7 -39C-5 -34 1 -34 3 -39Z', '#7a1f34')
        .trace('M-7 -39C-5 -34 1 -34 3 -39Z', INK, 0.5),
  },
} satisfies Record<string, Shape>;

export function hopper(options: RigOptions, look: HopperLook): Rig {
  const { mood = 'fierce', crown = false } = look;
  const tone = tones[look.color];
  const light = tones[look.light ?? 'parchment'];
  const shape: Shape = shapes[look.shape];
  const rig = new Rig(options)
    .bone('body', 'root', 0, 0)
    .part('body', 'body', sketch => shape.draw(sketch, tone, light));
  addEyes(rig, 'body', shape.eyes, {
    mood,
    color: look.eyes ?? (mood === 'fierce' ? '#ffffff' : undefined),
    size: [5.4, 5.8],
  });
  if (crown) {
    // For the slime the crown bone sits at 40 - 3 = 37, slightly inside the top, and as a child of
    // the body it follows each squash.
    rig
      .bone('crown', 'body', 2, shape.top - 3, -6)
      .part('crown', 'crown', sketch =>
        sketch
          .solid('M-15 4L-19 -13L-9 -6L0 -18L9 -6L19 -13L15 4C6 8 -6 8 -15 4Z', gold, { shade: 3 })
          .solid(oval(0, -2, 3.4), tones.red, { shade: 1, line: 0.7 }),
      );
  }
  // Weapon and hit points follow the body's squash, while the hang point belongs to the root and
  // follows just the hop. For the slime it lies at 40 + 16 = 56.
  rig
    .bone('ATTACHED_NODE:weapon', 'body', -22, 18)
    .bone('ATTACHED_NODE:hit', 'body', 0, 20)
    .bone('ATTACHED_NODE:hang', 'root', 0, shape.top + 16);
  // No eyes part is added in this function itself, so both lookups count on addEyes having run
  // first.
  const open = rig.look('eyes');
  const shut = rig.look('eyes', 'shut');
  // In stand, width and height change in opposite directions, which reads as constant volume: 1.05
  // times 0.94 is about 0.99. The period given to sway repeats the duration and has to change with
  // it. The run keeps the root down until 0.14, peaks at 15 units at 0.34 and lands at 0.54; its
  // tracks end on their starting values, so a repeat shows no jump.
  return rig
    .animate('stand', {
      duration: 1.4,
      bones: {
        body: { scaleX: sway(1.4, 1, 1.05), scaleY: sway(1.4, 1, 0.94) },
        crown: { rotation: late(1.4, -3, 3, 0.2) },
      },
      slots: {
        eyes: {
          picture: [
            [0, open],
            [0.9, shut],
            [1, open],
          ],
        },
      },
    })
    .animate('run', {
      duration: 0.66,
      bones: {
        root: { y: keys('0 0, 0.14 0 quadOut, 0.34 15 quadIn, 0.54 0, 0.66 0') },
        body: {
          scaleX: keys('0 1.12, 0.14 1.14, 0.24 0.9, 0.5 0.95, 0.6 1.16, 0.66 1.12'),
          scaleY: keys('0 0.86, 0.14 0.82, 0.24 1.14, 0.5 1.06, 0.6 0.8, 0.66 0.86'),
        },
        crown: { y: keys('0 0, 0.2 0, 0.4 5, 0.56 0') },
      },
    })
    .animate('attack', {
      duration: ATTACK,
      bones: {
        root: {
          x: strike(7, -16),
          y: keys('0 0, 0.2 0, 0.27 9, 0.33 0'),
        },
        body: { scaleX: strike(0.86, 1.22, 1), scaleY: strike(1.16, 0.82, 1), rotation: strike(-8, 10) },
      },
    })
    .animate('idea', {
      duration: 0.4,
      bones: { body: { rotation: sway(0.4, -20, -8), scaleY: sway(0.4, 0.9, 1.05) } },
      slots: { eyes: { picture: [[0, shut]] } },
    })
    .animate('jump', {
      duration: 1.7,
      bones: {
        body: {
          scaleY: keys('0 1, 0.5 0.66, 0.62 0.66 cubicOut, 0.74 1.26, 1.1 1.08, 1.7 1.02'),
          scaleX: keys('0 1, 0.5 1.2, 0.62 1.2 cubicOut, 0.74 0.86, 1.1 0.95, 1.7 1'),
        },
      },
    });
}
