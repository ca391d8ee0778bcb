/*
 * Builds the rig of a crab that faces left, with a large claw in front and a smaller, mirrored one
 * behind. The legs hang from the root and the claws from the body, so the claws follow the body's
 * bobbing while the feet stay down. The parts are added from back to front: legs, far claw, body,
 * eyes and near claw.
 */
import { INK, type ToneName, tones } from '../../Art/style.ts';
import { blob, corners, oval } from './outlines.ts';
import { Rig, type RigOptions } from './Rig.ts';
import type { Sketch } from './Sketch.ts';
import { ATTACK, keys, late, strike, sway } from './timing.ts';

const { gold, stone } = tones;

/** A crab in a helmet, with one great claw. */
export function crab(options: RigOptions, color: ToneName): Rig {
  const tone = tones[color];
  // The size multiplies the outline but not the thickness of the arm or the shade, so both claws
  // keep the same line weight. The point at (-21, -6) between the tips at (-33, -6) and (-32, 0)
  // forms the gap of the open claw.
  const claw = (size: number) => (sketch: Sketch) =>
    sketch.rod(`M0 0L${-10 * size} ${-4 * size}`, tone, 5).solid(
      blob(
        [
          [-9 * size, -10 * size],
          [-20 * size, -18 * size],
          [-31 * size, -14 * size],
          [-33 * size, -6 * size],
          [-21 * size, -6 * size],
          [-32 * size, 0],
          [-26 * size, 7 * size],
          [-13 * size, 6 * size],
          [-8 * size, -1 * size],
        ],
        0.8,
      ),
      tone,
      { shade: 3.5 },
    );
  const rig = new Rig(options).bone('body', 'root', 0, 20);
  // Each entry holds a name, an x position and a resting turn. Positive turns are counterclockwise
  // and swing a foot to the right, so the legs on both sides spread outwards. A leg is 15 units
  // long, like the height of its bone.
  for (const [name, x, turn] of [
    ['legA', 13, 20],
    ['legB', 19, 34],
    ['legC', -8, -16],
    ['legD', -14, -30],
  ] as const) {
    rig.bone(name, 'root', x, 15, turn).part(name, name, sketch => sketch.rod('M0 0L0 9L-2 15', tone, 4));
  }
  // From left to right the legs are D, C, A, B, and neighbours swing in opposite directions during
  // the run. The claws point to opposite sides, so raising them takes opposite signs: negative for
  // the near one, positive for the far one.
  return rig
    .bone('farClaw', 'body', 20, 6, 0)
    .bone('nearClaw', 'body', -20, 4, 0)
    .part('farClaw', 'farClaw', sketch => sketch.place(claw(0.8), 0, 0, 0, -1, 1))
    .part('body', 'body', sketch =>
      sketch
        .rod('M-9 -14L-11 -24M7 -14L8 -25', tone, 3)
        .solid(
          'M-29 0C-28 -16 -12 -18 0 -18C14 -18 28 -15 29 0C27 11 12 13 0 13C-14 13 -28 10 -29 0Z',
          tone,
          { shade: 5 },
        )
        .solid('M-20 -11C-16 -27 16 -27 21 -11C10 -16 -10 -16 -20 -11Z', stone, { shade: 3 })
        .solid(corners([-4, -22], [1, -33], [6, -22]), gold, { shade: 1.5 })
        .trace('M-14 5C-8 9 0 9 5 5', INK, 0.8)
        .flat(oval(16, 4, 2.4), tone.light)
        .flat(oval(20, -2, 1.6), tone.light),
    )
    .part('eyes', 'body', sketch => {
      // The white base goes into a copy of the tone, so the shared gold stays unchanged. The
      // pupils sit 1.4 units left of the centres to look ahead.
      for (const x of [-12, 3])
        sketch
          .solid(oval(x, -4, 5, 5.2), { ...gold, base: '#ffffff' }, { shade: 0, line: 0.7 })
          .flat(oval(x - 1.4, -3.4, 2.2, 2.9), INK);
    })
    .part('nearClaw', 'nearClaw', claw(1.15))
    .bone('ATTACHED_NODE:weapon', 'nearClaw', -30, 6)
    .bone('ATTACHED_NODE:hit', 'body', 0, 0)
    .bone('ATTACHED_NODE:hang', 'root', 0, 66)
    .animate('stand', {
      duration: 1.4,
      bones: {
        body: { y: sway(1.4, 0, -1.5) },
        nearClaw: { rotation: late(1.4, -5, 7, 0) },
        farClaw: { rotation: late(1.4, 6, -6, 0.1) },
      },
    })
    .animate('run', {
      duration: 0.4,
      bones: {
        body: { y: sway(0.4, 0, 2.5), rotation: late(0.4, -3, 3, 0) },
        legA: { rotation: sway(0.4, -22, 22) },
        legB: { rotation: sway(0.4, 22, -22) },
        legC: { rotation: sway(0.4, 22, -22) },
        legD: { rotation: sway(0.4, -22, 22) },
        nearClaw: { rotation: late(0.4, -6, 6, 0) },
      },
    })
    .animate('attack', {
      duration: ATTACK,
      bones: {
        body: { x: strike(5, -10) },
        nearClaw: { rotation: strike(-56, 22), x: strike(3, -7) },
        farClaw: { rotation: strike(30, -10) },
      },
    })
    .animate('idea', {
      duration: 0.4,
      bones: {
        root: { rotation: keys('0 -12') },
        nearClaw: { rotation: sway(0.4, -40, -60) },
        farClaw: { rotation: sway(0.4, 40, 60) },
      },
    })
    .animate('jump', {
      duration: 1.7,
      bones: {
        body: { y: keys('0 0, 0.5 -6, 0.7 4, 1.7 2') },
        nearClaw: { rotation: keys('0.5 10, 0.8 -60, 1.7 -40') },
      },
    });
}
