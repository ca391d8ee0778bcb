/*
 * Builds an animated rig for a heavy creature whose material decides how it is drawn. Each
 * material supplies three drawings: a rock of free position and size, a trunk and a head. The
 * builder makes fists and legs from the rock alone, so one function shapes all limbs, and adds
 * trunk, head and eyes on bones of their own. Bones are made first, then the parts on them, then
 * the movements, which address the bones by name. A stone helper is the base of several materials,
 * which add veins, crystals or flames before or after it, depending on what should be covered.
 */
import { INK, type Tone, type ToneName, tones } from '../../Art/style.ts';
import { blob, corners, oval, star } from './outlines.ts';
import { Rig, type RigOptions } from './Rig.ts';
import type { Sketch } from './Sketch.ts';
import { ATTACK, keys, late, strike, sway } from './timing.ts';

/** The description of a heavy creature with big fists. */
export interface GolemLook {
  stuff: keyof typeof stuffs;
  color: ToneName;
  /** The colour of lights or plants on it. */
  light: ToneName;
}

interface Stuff {
  /**
   * x and y are the centre, and size is roughly half the width. Details should scale with size, as
   * it ranges from 9 to 14 for the limbs.
   */
  rock(sketch: Sketch, x: number, y: number, size: number, tone: Tone): void;
  /**
   * The origin is the body bone, 20 above the root, and y grows downwards.
   */
  trunk(sketch: Sketch, tone: Tone, light: Tone): void;
  head(sketch: Sketch, tone: Tone, light: Tone): void;
}

/** An uneven stone. */
function boulder(x: number, y: number, size: number): string {
  // Factors for the radius of the eight corners. They are fixed, so a stone keeps its shape each
  // time it is drawn.
  const uneven = [1, 0.86, 1.04, 0.9, 1.02, 0.84, 1, 0.92];
  return corners(
    ...uneven.map((part, index): [number, number] => {
      // The extra 0.3 radians, about 17 degrees, keep corners off the horizontal and vertical
      // axes. With size 28 the first corner lies about 26.7 right of the centre and 8.3 below it.
      const angle = (index / uneven.length) * Math.PI * 2 + 0.3;
      return [x + Math.cos(angle) * size * part, y + Math.sin(angle) * size * part];
    }),
  );
}

/**
 * A drawing function, also called directly by other materials; it is not a tone. Shade and crack
 * grow with size: 14 gives a shade of about 4.1.
 */
const stone: Stuff['rock'] = (sketch, x, y, size, tone) =>
  void sketch
    .solid(boulder(x, y, size), tone, { shade: size / 3.4 })
    .trace(
      `M${x - size * 0.4} ${y - size * 0.1}L${x} ${y - size * 0.35}L${x + size * 0.2} ${y}`,
      tone.dark,
      0.6,
    );

/** Points up from its origin. */
const crystal = (sketch: Sketch, tone: Tone) =>
  void sketch
    .solid(corners([-7, 8], [-8, -10], [0, -22], [8, -10], [7, 8]), tone, { shade: 3 })
    .flat(corners([-4, -9], [0, -16], [0, 3], [-4, 3]), '#ffffff', 0.6);

const stuffs = {
  stone: {
    rock: stone,
    trunk: (sketch, tone, light) => {
      stone(sketch, 0, -14, 28, tone);
      sketch.flat(blob(star(-4, -14, 8, 3.6, 4), 0.1), light.base).flat(oval(-4, -14, 2), light.shine);
    },
    head: (sketch, tone, light) => {
      stone(sketch, 0, -8, 14, tone);
      sketch.solid('M-14 -18C-8 -24 8 -24 13 -18L12 -13C4 -17 -6 -17 -13 -13Z', light, {
        shade: 1.5,
        line: 0.8,
      });
    },
  },
  /** Dark rock with crystals. */
  ore: {
    // The vein is gold whatever light is chosen.
    rock: (sketch, x, y, size, tone) => {
      stone(sketch, x, y, size, tone);
      sketch.trace(
        `M${x - size * 0.5} ${y + size * 0.35}L${x - size * 0.1} ${y + size * 0.1}L${x + size * 0.3} ${y + size * 0.5}`,
        tones.gold.base,
        0.8,
      );
    },
    // The row of crystals comes before the stone, which covers their lower ends; the single one
    // after it lies on the front.
    trunk: (sketch, tone, light) => {
      for (const [x, y, turn, size] of [
        [-18, -34, -34, 0.8],
        [-2, -42, -8, 1.25],
        [16, -37, 20, 1],
        [27, -22, 52, 0.8],
      ]) {
        sketch.place(inner => crystal(inner, light), x, y, turn, size);
      }
      stone(sketch, 0, -14, 28, tone);
      sketch.place(inner => crystal(inner, light), 9, -3, 24, 0.75);
    },
    head: (sketch, tone, light) => {
      for (const [x, turn] of [
        [-10, -28],
        [10, 28],
      ]) {
        sketch.place(inner => crystal(inner, light), x, -18, turn, 0.6);
      }
      stone(sketch, 0, -8, 14, tone);
    },
  },
  lava: {
    rock: (sketch, x, y, size, tone) => {
      stone(sketch, x, y, size, tone);
      sketch.trace(
        `M${x - size * 0.5} ${y + size * 0.3}L${x} ${y}L${x + size * 0.4} ${y + size * 0.5}`,
        tones.orange.light,
        0.9,
      );
    },
    trunk: (sketch, tone, light) => {
      stone(sketch, 0, -14, 28, tone);
      // Traced twice, first wide in the base colour and then thin in the bright one, so that the
      // cracks get a bright core. In the other order the wide line would cover the thin one.
      const glow = 'M-22 -16L-12 -10L-8 -22L0 -10L6 -18L12 -4L22 -8M-12 -10L-10 2L-2 6M0 -10L4 2';
      sketch.trace(glow, light.base, 1.5).trace(glow, light.shine, 0.6);
    },
    // The flames are drawn first so that the stone hides where they start.
    head: (sketch, tone, light) => {
      sketch.solid(
        'M-12 -14C-16 -28 -6 -28 -7 -38C2 -32 2 -26 5 -26C8 -30 8 -32 7 -36C16 -28 16 -18 11 -12Z',
        light,
        { shade: 3 },
      );
      stone(sketch, 0, -8, 14, tone);
    },
  },
  ice: {
    rock: (sketch, x, y, size, tone) =>
      void sketch
        .solid(
          corners(
            [x, y - size * 1.1],
            [x + size, y - size * 0.3],
            [x + size * 0.7, y + size],
            [x - size * 0.7, y + size],
            [x - size, y - size * 0.3],
          ),
          tone,
          { shade: size / 3 },
        )
        .flat(
          corners(
            [x - size * 0.6, y - size * 0.3],
            [x - size * 0.1, y - size * 0.7],
            [x - size * 0.2, y + size * 0.1],
          ),
          '#ffffff',
          0.7,
        ),
    // The spikes reach 8 below their origin, and the block drawn afterwards covers these ends.
    trunk: (sketch, tone, light) => {
      for (const [x, y, turn] of [
        [-14, -34, -22],
        [2, -38, 2],
        [18, -32, 24],
      ]) {
        sketch.place(
          inner => inner.solid(corners([0, -16], [7, 8], [-7, 8]), light, { shade: 2.5 }),
          x,
          y,
          turn,
        );
      }
      sketch
        .solid(corners([-24, -32], [0, -41], [24, -33], [28, -8], [14, 10], [-14, 10], [-28, -10]), tone, {
          shade: 8,
        })
        .flat(corners([-18, -28], [-4, -33], [-10, -12], [-20, -12]), '#ffffff', 0.6);
    },
    // Takes no light, so for ice that colour shows in the trunk's spikes only. Mud and wood heads
    // leave it out too.
    head: (sketch, tone) =>
      void sketch
        .solid(corners([-13, -4], [-12, -17], [0, -24], [12, -17], [13, -4], [0, 5]), tone, { shade: 4 })
        .flat(corners([-8, -14], [-1, -19], [-3, -12]), '#ffffff', 0.7),
  },
  mud: {
    rock: (sketch, x, y, size, tone) =>
      void sketch
        .solid(oval(x, y, size * 1.02, size * 0.95), tone, { shade: size / 3 })
        .flat(oval(x + size * 0.3, y - size * 0.2, size * 0.18), tone.dark),
    trunk: (sketch, tone, light) =>
      void sketch
        .solid(
          'M-28 -14C-30 -36 -12 -42 0 -42C16 -42 30 -34 28 -12C28 6 16 12 10 10C6 16 2 14 0 10C-6 14 -12 15 -14 9C-22 8 -28 0 -28 -14Z',
          tone,
          { shade: 8 },
        )
        .solid('M4 -40C2 -48 8 -54 16 -56C20 -48 14 -42 8 -39Z', light, { shade: 2 })
        .flat(oval(-12, -24, 3), tone.dark)
        .flat(oval(14, -6, 4), tone.dark),
    head: (sketch, tone) =>
      void sketch.solid('M-15 -4C-17 -18 -8 -24 0 -24C10 -24 17 -16 15 -4C10 4 -10 4 -15 -4Z', tone, {
        shade: 4,
      }),
  },
  wood: {
    // A star of seven points with nearly equal radii, rounded into a knobbly shape: size 14 gives
    // 14.7 and about 12.
    rock: (sketch, x, y, size, tone) =>
      void sketch
        .solid(blob(star(x, y, size * 1.05, size * 0.86, 7), 0.5), tone, { shade: size / 3 })
        .trace(
          `M${x - size * 0.4} ${y - size * 0.4}L${x - size * 0.2} ${y + size * 0.4}M${x + size * 0.2} ${y - size * 0.5}L${x + size * 0.3} ${y + size * 0.3}`,
          tone.dark,
          0.7,
        ),
    // The crown rises to -80, which is 100 above the root because the body bone stands at 20. The
    // hang node for wood is at 114 to clear it, so a taller crown needs a larger value in HEIGHTS.
    trunk: (sketch, tone, light) => {
      const crown = blob(
        [
          [-38, -44],
          [-30, -62],
          [-12, -66],
          [0, -80],
          [18, -74],
          [30, -64],
          [40, -48],
          [26, -36],
          [0, -34],
          [-24, -34],
        ],
        1,
      );
      // The crown must follow the trunk: it reaches down to about -34 and so covers the trunk's
      // upper edge at -40.
      sketch
        .solid('M-20 -40C-24 -20 -22 0 -28 11C-12 14 12 14 28 11C20 0 22 -20 20 -40Z', tone, { shade: 7 })
        .trace('M-10 -30L-12 4M8 -32L10 5M0 -10L1 6', tone.dark, 0.8)
        .solid(crown, light, { shade: 9 })
        .flat(oval(-16, -52, 6, 3.4), light.light)
        .flat(oval(6, -66, 6, 3.4), light.light)
        .flat(oval(22, -50, 5, 3), light.light);
    },
    // The second shape is a nose pointing left. It starts inside the face and has to be drawn
    // after it.
    head: (sketch, tone) =>
      void sketch
        .solid('M-15 -2C-17 -16 -8 -22 2 -21C12 -21 17 -14 15 -2C8 5 -8 5 -15 -2Z', tone, { shade: 3 })
        .solid('M-16 -6C-24 -8 -28 -6 -29 -2C-24 1 -18 1 -14 0Z', tone, { shade: 1.5 }),
  },
} satisfies Record<string, Stuff>;

/** The top of the head of tall ones. */
const HEIGHTS: Partial<Record<keyof typeof stuffs, number>> = { wood: 114, ore: 104 };

/**
 * Returns the finished rig; light colours the additions, not the rocks of the limbs.
 */
export function golem(options: RigOptions, { stuff, color, light }: GolemLook): Rig {
  const tone = tones[color];
  const glow = tones[light];
  // The functions are used without their object, so they must not rely on this. The annotation
  // gives them one common signature, although some entries take fewer parameters.
  const { rock, trunk, head }: Stuff = stuffs[stuff];
  // Hangs down from the arm's joint: a small rock ending near 11, overlapped by a larger one
  // centred at 19. The weapon node at -22 lies within the larger one, as y of bones grows upwards.
  const fist = (sketch: Sketch) => {
    rock(sketch, 0, 2, 9, tone);
    rock(sketch, 0, 19, 14, tone);
  };
  // The legs hang from the root, not from the body, so the feet stay in place while the body
  // sways. Their rocks reach about 13 below joints at 12, which brings them down to the ground.
  const rig = new Rig(options)
    .bone('farLeg', 'root', 11, 12)
    .bone('nearLeg', 'root', -9, 12)
    .bone('body', 'root', 0, 20)
    .bone('farArm', 'body', 26, 24, 8)
    .bone('head', 'body', -12, 26)
    .bone('nearArm', 'body', -25, 24, -12)
    .part('farArm', 'farArm', fist)
    .part('farLeg', 'farLeg', sketch => rock(sketch, 0, 2, 11, tone))
    .part('nearLeg', 'nearLeg', sketch => rock(sketch, 0, 2, 11, tone))
    .part('body', 'body', sketch => trunk(sketch, tone, glow))
    .part('head', 'head', sketch => head(sketch, tone, glow))
    .part('eyes', 'head', sketch => {
      // The eyes sit at -7 and 5, left of the middle, because the creature faces left. They have
      // no shut look, so no animation here changes them.
      for (const x of [-7, 5])
        sketch
          .flat(oval(x, -8, 4.4, 3.6), INK)
          .flat(oval(x - 0.4, -8, 2.9, 2.2), glow.light)
          .flat(oval(x - 1, -8.6, 1), '#ffffff');
    })
    .part('nearArm', 'nearArm', fist)
    .bone('ATTACHED_NODE:weapon', 'nearArm', 0, -22)
    .bone('ATTACHED_NODE:hit', 'body', 0, 12)
    .bone('ATTACHED_NODE:hang', 'root', 0, HEIGHTS[stuff] ?? 88);
  // In 'run' the body rises twice in 0.9 s, once for each leg, while legs and arms swing in
  // opposite phases. The key lists of 'run' and 'wait' end on the value they start with, so that a
  // repeat shows no jump; keep this when changing them. In 'wait' the arms go up by 0.8 s, wave
  // between two angles and are down again at 2 s. In 'jump' the body crouches to -8 and holds this
  // from 0.5 to 0.62 s before it rises.
  return rig
    .animate('stand', {
      duration: 2,
      bones: {
        body: { y: sway(2, 0, -1.6) },
        head: { y: late(2, 0.6, -0.8, 0.1), rotation: late(2, -2, 2, 0.1) },
        nearArm: { rotation: late(2, -3, 4, 0) },
        farArm: { rotation: late(2, 4, -3, 0.1) },
      },
    })
    .animate('run', {
      duration: 0.9,
      bones: {
        body: {
          y: keys('0 0, 0.22 4, 0.45 0, 0.67 4, 0.9 0'),
          rotation: sway(0.9, -4, 5),
        },
        head: { y: late(0.9, 0, -1.5, 0.1) },
        nearLeg: { x: sway(0.9, -7, 7), y: late(0.9, 0, 6, 0.4) },
        farLeg: { x: sway(0.9, 7, -7), y: late(0.9, 6, 0, 0.4) },
        nearArm: { rotation: sway(0.9, 22, -24) },
        farArm: { rotation: sway(0.9, -24, 22) },
      },
    })
    .animate('attack', {
      duration: ATTACK + 0.1,
      bones: {
        body: { rotation: strike(-10, 14), x: strike(5, -8) },
        nearArm: { rotation: strike(-150, -28) },
        farArm: { rotation: strike(-130, -10) },
        head: { rotation: strike(8, -8) },
      },
    })
    .animate('idea', {
      duration: 0.4,
      bones: {
        body: { rotation: sway(0.4, -14, -7) },
        nearArm: { rotation: sway(0.4, -40, -60) },
        farArm: { rotation: sway(0.4, -30, -50) },
      },
    })
    .animate('wait', {
      duration: 2,
      bones: {
        body: { y: keys('0 0, 0.4 -4, 0.7 3, 1.6 2, 2 0'), rotation: keys('0 0, 0.7 -6, 1.6 -6, 2 0') },
        nearArm: { rotation: keys('0 0, 0.4 14, 0.8 -150, 1 -136, 1.2 -150, 1.4 -136, 2 0') },
        farArm: { rotation: keys('0 0, 0.4 -10, 0.8 140, 1 128, 1.2 140, 1.4 128, 2 0') },
        head: { rotation: keys('0 0, 0.8 -12, 1.5 -8, 2 0') },
      },
    })
    .animate('jump', {
      duration: 1.7,
      bones: {
        body: { y: keys('0 0, 0.5 -8, 0.62 -8 cubicOut, 0.76 3, 1.7 1') },
        nearArm: { rotation: keys('0.5 20, 0.8 -140, 1.7 -120') },
        farArm: { rotation: keys('0.5 -20, 0.8 130, 1.7 110') },
      },
    });
}
