/*
 * Draws the things a person can ride, stand on or operate, and gives them joints and movement. An
 * entry's behind hook runs before the person's joints and parts are added and its before hook runs
 * after them, so the order in which parts are added decides what covers what. Seats and joints
 * count y upwards from the ground, while the drawings count it downwards, so a top edge drawn at
 * -62 meets a seat at 62. The stand and attack tracks refer to joints by the names given in the
 * hooks, so both have to change together.
 */
import type { AnimationData } from '#engine/Motion/SkeletonData';
import { INK, type Tone, tones } from '../../../Art/style.ts';
import { wheel } from '../cart.ts';
import { blob, box, corners, oval, star } from '../outlines.ts';
import type { Rig } from '../Rig.ts';
import type { Sketch } from '../Sketch.ts';
import { ATTACK, keys, late, STRIKE, strike, sway } from '../timing.ts';

/**
 * These tones stay the same whatever colours a person has; the chosen colours arrive in the hooks
 * as tone and trim.
 */
const { gold, stone, wood, parchment, night } = tones;

type Moves = NonNullable<AnimationData['bones']>;

/** Something to ride, stand on or operate, with its own joints and parts. */
export interface Mount {
  /** The position of the person, from the middle of the ground. */
  seat: readonly [x: number, y: number];
  /** Adds the parts behind the person. */
  behind?(rig: Rig, tone: Tone, trim: Tone): void;
  /** Adds the parts in front of the person. */
  before?(rig: Rig, tone: Tone, trim: Tone): void;
  /** The start of its shots, if they do not come from the person's own weapon. */
  muzzle?: readonly [bone: string, x: number, y: number];
  /**
   * Tracks laid over the person's own stand animation. A joint named here replaces the person's
   * whole track for that name, so mounts use joint names of their own.
   */
  stand?: Moves;
  /**
   * Tracks laid over the person's attack in the same way. The duration still comes from the
   * person's animation.
   */
  attack?: Moves;
}

/** The recoil of a shot. */
const recoil = (way: number): [number, number, 'cubicOut'?][] => [
  [0, 0],
  [STRIKE, 0, 'cubicOut'],
  [STRIKE + 0.05, way],
  [ATTACK, 0],
];

/** A riding animal: four legs and a trunk behind the rider's legs, a neck and head in front. */
function steed(look: {
  /**
   * A path around the trunk joint, which lies at leg height and not on the ground.
   */
  body: string;
  /**
   * Draws around the head joint, 26 to the left of the trunk joint and 16 above it. The result is
   * ignored.
   */
  head: (sketch: Sketch, tone: Tone, trim: Tone) => unknown;
  /**
   * Width and height of a leg. The height also places the trunk joint, so longer legs lift the
   * trunk, tail, head and saddle, but not the rider, whose height is the seat.
   */
  leg: [number, number];
  tail: string;
  /**
   * The height of the rider's feet joint above the ground. It has to be tuned by hand when the leg
   * height changes.
   */
  seat: number;
}): Mount {
  const [width, height] = look.leg;
  return {
    seat: [4, look.seat],
    // Creates the trunk joint that the saddle in the other hook hangs from, so this hook has to
    // run first.
    behind: (rig, tone, trim) => {
      rig.bone('steed', 'root', 0, height);
      rig
        .bone('steedTail', 'steed', 28, 14)
        .part('steedTail', 'steedTail', sketch => sketch.solid(look.tail, trim, { shade: 2.5 }), {
          solid: false,
        });
      // The legs hang from the root and not from the trunk, so the hooves stay on the ground while
      // the trunk sinks and rises. The x is also part of the part's name, as in steedLeg-16, so
      // the four values must differ.
      for (const x of [-16, -24, 16, 25]) {
        // The leg reaches 4 above the trunk joint, where the trunk drawn later hides its upper
        // end. For the horse, with a leg of 11 by 20 at x -16, the box runs from x -21.5 to -10.5
        // and from 24 down to 1 above the ground. The hoof spans x -23 to -10 and covers the lower
        // end.
        rig.part(`steedLeg${x}`, 'root', sketch =>
          sketch
            .solid(box(x - width / 2, -height - 4, width, height + 3, width / 2.4), tone, { shade: 2.5 })
            .solid(box(x - width / 2 - 1.5, -6, width + 2, 7, 2.5), night, { shade: 1 }),
        );
      }
      // Added after the tail and the legs so that it covers where they join.
      rig.part('steedBody', 'steed', sketch => sketch.solid(look.body, tone, { shade: 6 }));
      rig
        .bone('steedHead', 'steed', -26, 16)
        .part('steedHead', 'steedHead', sketch => look.head(sketch, tone, trim));
    },
    // The saddle comes after the rider's body and so lies over the legs. It hangs from the trunk
    // joint and follows its bobbing and its lunge.
    before: (rig, _tone, trim) => {
      rig.part('saddle', 'steed', sketch =>
        sketch
          .solid('M-8 -22C0 -18 10 -18 18 -22C21 -12 20 -4 16 2C8 5 0 4 -6 1C-9 -6 -10 -14 -8 -22Z', trim, {
            shade: 3,
          })
          .trace('M-8 -4C0 0 10 0 18 -4', gold.base, 1),
      );
    },
    stand: {
      steed: { y: sway(1.6, 0, -1.2) },
      steedHead: { rotation: late(1.6, -3, 3, 0.1) },
      steedTail: { rotation: late(1.6, -8, 10, 0.2) },
    },
    attack: { steed: { x: strike(4, -8), rotation: strike(-4, 2) }, steedHead: { rotation: strike(-10, 8) } },
  };
}

/**
 * The satisfies check at the end tests each entry against Mount but keeps the exact keys, from
 * which MountName is built. A new entry becomes a valid mount name without any other change here.
 */
export const mounts = {
  cannon: {
    seat: [34, 0],
    before: (rig, tone) => {
      // Gun and wheel have separate joints on the root, so a shot throws the gun back by 13 but
      // the wheel by only 6. The recoil rests at 0 until STRIKE, reaches its full value 0.05 later
      // and is back at 0 at ATTACK. The barrel ends at x -34 and the muzzle lies at -38, so shots
      // start just outside it.
      rig
        .bone('gun', 'root', -22, 22, -6)
        .part('gun', 'gun', sketch =>
          sketch
            .solid('M22 -17C34 -16 38 -8 37 0C36 9 32 14 22 14L-22 11L-22 -14Z', stone, { shade: 6 })
            .solid(box(-34, -18, 13, 33, 4), tone, { shade: 4 })
            .solid(box(2, -17, 8, 32, 2), gold, { shade: 2 })
            .trace('M30 -12C34 -20 40 -20 42 -25', wood.light, 1)
            .solid(blob(star(43, -28, 6, 2.6, 6), 0.2), gold, { shade: 0, line: 0.6 }),
        )
        .bone('wheel', 'root', -12, 13)
        .part('wheel', 'wheel', wheel(15));
    },
    muzzle: ['gun', -38, 1],
    attack: { gun: { x: recoil(13), rotation: recoil(-7) }, wheel: { x: recoil(6), rotation: recoil(-30) } },
  },
  ballista: {
    seat: [36, 6],
    before: (rig, tone) => {
      // The frame is fixed to the root and stays still, while the bow has its own joint to tilt
      // and recoil on. The bolt is drawn at y -4 and the muzzle is at y 4, which is the same
      // height, because joints count y upwards.
      rig
        .part('frame', 'root', sketch => sketch.rod('M-34 0L-12 -24L10 0M-12 -24L34 0', wood, 6))
        .bone('bow', 'root', -12, 32)
        .part('bow', 'bow', sketch =>
          sketch
            .trace('M-22 -32L6 0L-22 32', parchment.light, 0.6)
            .rod('M-24 -34C-38 -16 -38 16 -24 34', stone, 5)
            .solid(box(-34, -6, 66, 12, 3), tone, { shade: 3 })
            .rod('M-44 -4L8 -4', wood, 3)
            .solid(corners([-58, -4], [-42, -12], [-42, 4]), stone, { shade: 2 }),
        );
    },
    muzzle: ['bow', -48, 4],
    stand: { bow: { rotation: late(1.6, -2, 2, 0) } },
    attack: { bow: { x: recoil(11), rotation: recoil(-8) } },
  },
  horse: steed({
    body: 'M-34 -8C-38 -26 -24 -28 -8 -26C8 -26 28 -30 34 -14C36 2 24 5 0 5C-18 5 -32 4 -34 -8Z',
    leg: [11, 20],
    tail: 'M-4 -2C8 -8 16 0 15 16C14 22 8 22 7 16C6 8 0 8 -4 -2Z',
    seat: 20,
    // The mane and the ear come first so that the neck and head cover their lower edges. The eyes
    // and the bridle have to follow the head, or it would hide them.
    head: (sketch, tone, trim) =>
      sketch
        .solid('M8 -26C20 -20 22 -4 16 8L2 6C6 -6 4 -18 -2 -24Z', trim, { shade: 3 })
        .solid('M-14 -33L-10 -45L-3 -34Z', tone, { shade: 1.5 })
        .solid(
          'M12 12C14 -8 12 -26 0 -34C-12 -38 -20 -30 -24 -20C-28 -14 -36 -12 -36 -4C-36 4 -24 5 -14 -2C-10 4 -12 8 -10 14Z',
          tone,
          { shade: 5 },
        )
        .flat(oval(-31, -6, 1.8), INK)
        .flat(oval(-13, -21, 2.8, 4), INK)
        .flat(oval(-13.8, -22.6, 1.1), '#ffffff')
        .trace('M-26 -16L-18 -4M-20 -26L-2 -12', gold.base, 1),
  }),
  bear: steed({
    body: 'M-34 -6C-40 -26 -22 -32 -6 -30C12 -32 34 -30 36 -10C36 6 24 7 0 7C-20 7 -32 6 -34 -6Z',
    leg: [16, 15],
    tail: 'M-2 -6C4 -12 12 -8 11 -1C9 5 0 4 -2 -6Z',
    seat: 20,
    // The ears go under the round head, the pale snout over it, and the nose, mouth and eyes on
    // top of those. The white dots sit slightly up and left of the middle of each eye.
    head: (sketch, tone, trim) =>
      sketch
        .solid(oval(-19, -24, 7), tone, { shade: 2 })
        .solid(oval(7, -25, 7), tone, { shade: 2 })
        .solid(oval(-6, -8, 22, 19), tone, { shade: 5 })
        .solid(oval(-15, -2, 11, 8), parchment, { shade: 2, line: 0.8 })
        .flat(oval(-20, -5, 4, 3), INK)
        .trace('M-20 -2L-19 1C-16 3 -13 3 -11 1', INK, 0.7)
        .flat(oval(-15, -14, 2.6, 3.6), INK)
        .flat(oval(1, -14, 2.8, 3.6), INK)
        .flat(oval(-15.8, -15.5, 1), '#ffffff')
        .flat(oval(0.2, -15.5, 1), '#ffffff')
        .trace('M10 4C4 12 -8 13 -16 10', trim.base, 1.3),
  }),
  dragon: steed({
    body: 'M-34 -8C-38 -28 -20 -32 -4 -30C14 -32 32 -32 36 -12C36 5 24 7 0 7C-18 7 -32 4 -34 -8Z',
    leg: [14, 17],
    tail: 'M-6 4C12 8 28 0 34 -20C42 -10 42 8 28 16C16 22 2 20 -6 12Z',
    seat: 24,
    // The horns are drawn first, so the head hides their roots. The eye copies the gold tone and
    // changes just its base colour, which leaves the shared tone untouched.
    head: (sketch, tone, trim) =>
      sketch
        .solid('M6 -30C14 -38 24 -38 30 -34C24 -30 20 -24 16 -20Z', parchment, { shade: 2 })
        .solid('M-4 -32C2 -44 12 -46 18 -44C14 -38 10 -32 8 -27Z', parchment, { shade: 2 })
        .solid(
          'M14 14C20 -4 18 -24 4 -32C-10 -36 -18 -30 -22 -22C-32 -22 -42 -18 -42 -9C-42 0 -28 2 -14 -2C-8 2 -12 8 -10 15Z',
          tone,
          { shade: 6 },
        )
        .flat('M-8 16C-10 8 -6 4 -2 0L2 4L2 16Z', trim.light)
        .flat(oval(-36, -14, 1.8), INK)
        .solid(oval(-12, -20, 4.6, 5), { ...gold, base: '#ffe067' }, { shade: 0, line: 0.7 })
        .flat(oval(-13, -20, 1.6, 3.8), INK)
        .trace('M-38 -6C-30 -3 -22 -5 -16 -8', INK, 0.8)
        .flat(corners([-32, -4.5], [-28, -4], [-30.5, 0.5]), '#ffffff'),
  }),
  drums: {
    seat: [2, 10],
    before: (rig, tone, trim) => {
      // The names serve as joint and part names and have to match the keys of the attack tracks
      // below. The const assertion keeps each pair as a name and a number instead of a mixed
      // array.
      for (const [name, x] of [
        ['leftDrum', -32],
        ['rightDrum', 36],
      ] as const) {
        // The joint lies on the ground and the drum is drawn upwards from it, so a change of
        // scaleY presses the top down while the base stays put. At 0.84, the rim drawn at 30 drops
        // to about 25.
        rig.bone(name, 'root', x, 0).part(name, name, sketch =>
          sketch
            .solid('M-19 -30L19 -30L15 0L-15 0Z', tone, { shade: 5 })
            .trace('M-18 -26L-9 -3L0 -26L9 -3L18 -26', gold.base, 0.9)
            .solid(oval(0, -31, 20, 7), parchment, { shade: 2 })
            .flat(corners([-3, -37], [4, -32], [0, -31.5], [3, -27], [-5, -31], [-1, -32]), trim.base),
        );
      }
    },
    attack: {
      leftDrum: { scaleY: strike(1, 0.82, 1), scaleX: strike(1, 1.08, 1) },
      rightDrum: {
        scaleY: [
          [0, 1],
          [0.12, 0.84],
          [0.24, 1.05],
          [ATTACK, 1],
        ],
      },
    },
  },
  totem: {
    seat: [0, 62],
    behind: (rig, tone, trim) => {
      // Draws one block, 31 high, with its lower edge at y. The mouth path is not moved by y, so
      // the caller must give it in the coordinates of the whole totem.
      const face = (sketch: Sketch, y: number, body: Tone, mouth: string) =>
        sketch
          .solid(box(-25, y - 31, 50, 31, 6), body, { shade: 5 })
          .solid(oval(-12, y - 20, 6.5, 5.5), parchment, { shade: 0, line: 0.8 })
          .solid(oval(9, y - 20, 6.5, 5.5), parchment, { shade: 0, line: 0.8 })
          .flat(oval(-13, y - 20, 2.4, 3.2), INK)
          .flat(oval(8, y - 20, 2.4, 3.2), INK)
          .trace(mouth, INK, 1);
      rig.part('totem', 'root', sketch => {
        // The wings come before the blocks, which cover their inner edges: the wings begin at 24
        // from the middle and the blocks reach 25.
        sketch.solid('M-24 -52L-46 -62C-46 -50 -40 -40 -24 -38ZM24 -52L46 -62C46 -50 40 -40 24 -38Z', trim, {
          shade: 3,
        });
        face(sketch, 0, stone, 'M-14 -7L-8 -10L-2 -6L4 -10L11 -7');
        // The second block starts at -31, exactly on top of the first. Its upper edge is at -62,
        // which is the height of the seat.
        face(sketch, -31, tone, 'M-13 -39C-6 -34 4 -34 11 -39');
      });
    },
  },
  cloud: {
    seat: [0, 40],
    // Takes no tones, because the cloud keeps its own pale colours.
    behind: rig => {
      const cloud = blob(
        [
          [-36, -16],
          [-30, -30],
          [-14, -30],
          [-4, -40],
          [14, -37],
          [20, -28],
          [36, -26],
          [38, -12],
          [22, -4],
          [0, -6],
          [-22, -3],
        ],
        1,
      );
      // The joint exists for the stand animation, which moves and stretches the cloud. The person
      // hangs from the root and not from this joint, so the cloud bobs under feet that stay in
      // place.
      rig
        .bone('cloud', 'root', 0, 0)
        .part('cloud', 'cloud', sketch =>
          sketch.solid(
            cloud,
            { dark: '#a9c8f0', base: '#f4f8ff', light: '#ffffff', shine: '#ffffff' },
            { shade: 7 },
          ),
        );
    },
    stand: { cloud: { y: sway(1.6, -2, 2), scaleX: sway(1.6, 1, 1.04) } },
  },
  tomb: {
    seat: [0, 52],
    behind: (rig, tone, trim) => {
      rig.part('tomb', 'root', sketch => {
        // The lid runs from 56 down to 44 above the ground and is drawn after the stone, whose top
        // is at 46, so it covers the edge. The seat at 52 puts the feet on the lid's front rather
        // than on its rim.
        sketch
          .solid('M-32 0L-28 -46L28 -46L32 0Z', stone, { shade: 6 })
          .solid(box(-34, -56, 68, 12, 4), tone, { shade: 3 })
          .solid('M-13 -20C-14 -32 -7 -36 0 -36C8 -36 14 -32 13 -20L8 -17L8 -11L-8 -11L-8 -17Z', parchment, {
            shade: 3,
          })
          .flat(oval(-5, -23, 3.8, 4.2), INK)
          .flat(oval(5.5, -23, 3.8, 4.2), INK)
          .flat(oval(-5, -23, 1.6), trim.light)
          .flat(oval(5.5, -23, 1.6), trim.light);
      });
    },
  },
  rock: {
    seat: [6, 34],
    behind: (rig, tone) => {
      // The coloured patch comes last and lies over the stone. The seat at 34 falls within it.
      rig.part('rock', 'root', sketch =>
        sketch
          .solid(corners([-44, 0], [-38, -22], [-16, -30], [-8, -40], [24, -38], [38, -24], [46, 0]), stone, {
            shade: 7,
          })
          .trace('M-18 -28L-8 -16L-12 -6M22 -30L16 -18', stone.dark, 0.9)
          .solid('M-12 -41C-2 -36 16 -35 26 -39L24 -32C12 -28 -2 -30 -12 -34Z', tone, { shade: 2 }),
      );
    },
  },
  orrery: {
    seat: [12, 0],
    behind: (rig, tone) => {
      // The ring is a child of the sky joint, so it turns around the ball's centre and also grows
      // with it. In an attack it makes a full turn of 360 degrees and ends at the angle where it
      // began. Shots start from the ball's centre and not from the person's weapon.
      rig
        .part('pole', 'root', sketch =>
          sketch
            .rod('M-34 0L-34 -40', gold, 4)
            .solid(corners([-48, 2], [-34, -8], [-20, 2]), gold, { shade: 2 }),
        )
        .bone('sky', 'root', -34, 62)
        .part('sky', 'sky', sketch =>
          sketch.solid(oval(0, 0, 15), tones.orange, { shade: 4 }).flat(oval(-5, -5, 3.4), '#fff3c0'),
        )
        .bone('ring', 'sky', 0, 0)
        .part('ring', 'ring', sketch =>
          sketch
            .trace(oval(0, 0, 29), INK, 2)
            .trace(oval(0, 0, 29), gold.base, 1)
            .solid(oval(29, 0, 6.5), tone, { shade: 2 })
            .solid(oval(-19, 22, 5), tones.red, { shade: 1.5 })
            .solid(oval(-16, -24, 4), tones.teal, { shade: 1 }),
        );
    },
    muzzle: ['sky', 0, 0],
    stand: {
      ring: { rotation: keys('0 0 linear, 1.6 120') },
      sky: { scaleX: sway(1.6, 1, 1.05), scaleY: sway(1.6, 1, 1.05) },
    },
    attack: {
      ring: {
        rotation: [
          [0, 0, 'cubicIn'],
          [ATTACK, 360],
        ],
      },
      sky: { scaleX: strike(0.8, 1.3, 1), scaleY: strike(0.8, 1.3, 1) },
    },
  },
  coil: {
    seat: [32, 0],
    behind: (rig, tone, trim) => {
      rig
        .part('coil', 'root', sketch => {
          sketch.solid('M-44 0L-38 -14L-6 -14L0 0Z', stone, { shade: 3 }).rod('M-22 -12L-22 -72', stone, 9);
          // Four rings, 8 high and 12 apart, which leaves gaps of 4 where the rod shows. The orb's
          // centre is at 86 with a radius of 16, so its lower edge at 70 just overlaps the rod's
          // end at 72.
          for (const y of [-24, -36, -48, -60]) sketch.solid(box(-36, y - 4, 28, 8, 4), tone, { shade: 2 });
        })
        .bone('orb', 'root', -22, 86)
        .part('orb', 'orb', sketch =>
          sketch
            .solid(oval(0, 0, 16), trim, { shade: 4 })
            .flat(oval(-5, -5, 4), '#ffffff')
            .trace('M-8 4L0 -2L-2 4L8 0', '#ffffff', 0.8),
        );
    },
    muzzle: ['orb', 0, 0],
    stand: { orb: { scaleX: sway(1.6, 1, 1.08), scaleY: sway(1.6, 1, 1.08) } },
    attack: { orb: { scaleX: strike(0.8, 1.4, 1), scaleY: strike(0.8, 1.4, 1) } },
  },
  spire: {
    seat: [0, 84],
    behind: (rig, tone, trim) => {
      // The shards joint has no picture of its own. It is the common parent that lets the attack
      // scale all four shards from one centre, 72 above the ground.
      rig
        .part('spire', 'root', sketch =>
          sketch
            .solid('M-52 0L-44 -16L44 -16L52 0Z', stone, { shade: 4 })
            .solid(corners([-30, -18], [-20, -66], [20, -66], [30, -18]), stone, { shade: 8 })
            .trace('M-26 -36L27 -36M-22 -52L23 -52M-6 -18L-6 -36M8 -36L8 -52', stone.dark, 0.9)
            .solid('M-10 -18L-10 -32C-8 -42 10 -42 11 -32L11 -18Z', night, { shade: 0 })
            .solid('M-34 -66L34 -66L27 -84L-27 -84Z', tone, { shade: 5 })
            .trace('M-31 -72L31 -72', gold.base, 1.3),
        )
        .bone('shards', 'root', 0, 72);
      // Positions are relative to the shards joint, so shardA at y 8 floats 80 above the ground.
      // The names have to match the stand tracks.
      for (const [name, x, y] of [
        ['shardA', -62, 8],
        ['shardB', 62, 0],
        ['shardC', -50, -38],
        ['shardD', 52, -42],
      ] as const) {
        // A joint for each shard lets it bob in its own rhythm, while the scaling of the parent
        // moves them all outwards. At a scaleX of 1.3, shardB goes from x 62 to about 81.
        rig
          .bone(name, 'shards', x, y)
          .part(
            name,
            name,
            sketch =>
              sketch
                .solid(corners([0, -17], [9, -3], [0, 15], [-9, -3]), trim, { shade: 3 })
                .flat(corners([-4, -3], [0, -11], [0, 2]), '#ffffff', 0.8),
            { solid: false },
          );
      }
    },
    stand: {
      shardA: { y: sway(1.6, -4, 5) },
      shardB: { y: late(1.6, 5, -4, 0.1) },
      shardC: { y: late(1.6, -4, 4, 0.2) },
      shardD: { y: sway(1.6, 4, -4) },
    },
    attack: { shards: { scaleX: strike(0.7, 1.3, 1), scaleY: strike(0.7, 1.2, 1) } },
  },
} satisfies Record<string, Mount>;

export type MountName = keyof typeof mounts;
