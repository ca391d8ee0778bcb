/*
 * Builds one large puppet whose body bone stands 14 units above the root and carries four
 * tentacles, the face and two attachment points. One drawing serves the four tentacles: a table
 * gives each its place and lean, and a negative width mirrors those on the left. Tentacle bones
 * and parts share their names, and the animations address the bones by them.
 */
import { INK, type ToneName, tones } from '../../Art/style.ts';
import { oval } from './outlines.ts';
import { Rig, type RigOptions } from './Rig.ts';
import type { Sketch } from './Sketch.ts';
import { ATTACK, keys, late, strike, sway } from './timing.ts';

const { gold } = tones;

/** A huge head with tentacles. */
export function kraken(options: RigOptions, color: ToneName, light: ToneName): Rig {
  const tone = tones[color];
  const belly = tones[light];
  const rig = new Rig(options).bone('body', 'root', 0, 14);
  // Thanks to as const each row stays a tuple; otherwise x, y and left would all be typed as
  // string, number or boolean.
  const arms = [
    ['armA', 30, 8, 34, false],
    ['armB', -30, 8, -34, true],
    ['armC', 18, 2, 12, false],
    ['armD', -18, 2, -12, true],
  ] as const;
  const drawArm = (sketch: Sketch) => {
    sketch.solid(
      'M-8 -4C-6 -22 -4 -34 8 -42C16 -46 24 -42 24 -36C22 -30 15 -34 12 -28C6 -18 10 -8 9 4C4 8 -6 8 -8 -4Z',
      tone,
      { shade: 3.5 },
    );
    for (const [x, y] of [
      [4, -6],
      [4, -15],
      [7, -24],
    ]) {
      sketch.flat(oval(x, y, 2.6), belly.light);
    }
  };
  for (const [name, x, y, turn, left] of arms) {
    // armA, with turn 34, rests at -34 and armB at 34, which makes the pair lean in mirrored
    // directions.
    rig
      .bone(name, 'body', x, y, -turn)
      .part(name, name, sketch => sketch.place(drawArm, 0, 0, 0, left ? -1.1 : 1.1, 1.1));
  }
  // The hang point at 96 clears the head by 16, since 14 for the bone plus 66 for the drawing
  // gives 80. In stand the last argument of late grows from 0 to 0.3 and staggers the arms, and
  // the left arms swing with the opposite sign of the right ones.
  return rig
    .part('body', 'body', sketch =>
      sketch
        .solid('M-27 4C-36 -20 -34 -58 0 -66C36 -58 38 -18 29 4C22 16 -20 16 -27 4Z', tone, { shade: 9 })
        .flat(oval(-12, -50, 7, 4.5), tone.light)
        .flat(oval(12, -44, 4), tone.dark)
        .flat(oval(20, -34, 3), tone.dark)
        .trace('M-16 0C-8 -5 6 -5 12 0', INK, 1),
    )
    .part('eyes', 'body', sketch => {
      // The spread copies gold and replaces just its base, so the shared tone stays unchanged.
      for (const x of [-15, 8])
        sketch
          .solid(oval(x, -16, 8, 8.4), { ...gold, base: '#fff3a0' }, { shade: 1 })
          .flat(oval(x - 1.5, -15.5, 2.4, 6), INK);
      sketch.trace('M-26 -30L-10 -24M2 -24L19 -30', INK, 1.4);
    })
    .bone('ATTACHED_NODE:weapon', 'body', -30, 24)
    .bone('ATTACHED_NODE:hit', 'body', 0, 24)
    .bone('ATTACHED_NODE:hang', 'root', 0, 96)
    .animate('stand', {
      duration: 2,
      bones: {
        body: { scaleY: sway(2, 1, 1.03) },
        armA: { rotation: late(2, -9, 9, 0) },
        armB: { rotation: late(2, 9, -9, 0.1) },
        armC: { rotation: late(2, 7, -7, 0.2) },
        armD: { rotation: late(2, -7, 7, 0.3) },
      },
    })
    .animate('run', {
      duration: 0.9,
      bones: {
        body: { y: sway(0.9, 0, 4), scaleY: late(0.9, 0.96, 1.06, 0), scaleX: late(0.9, 1.04, 0.97, 0) },
        armA: { rotation: late(0.9, -24, 14, 0) },
        armB: { rotation: late(0.9, 24, -14, 0) },
        armC: { rotation: late(0.9, 16, -16, 0.2) },
        armD: { rotation: late(0.9, -16, 16, 0.2) },
      },
    })
    .animate('attack', {
      duration: ATTACK + 0.1,
      bones: {
        body: { x: strike(5, -9), rotation: strike(-6, 8) },
        armB: { rotation: strike(-30, 76) },
        armD: { rotation: strike(-20, 60) },
        armA: { rotation: strike(20, -20) },
      },
    })
    .animate('idea', {
      duration: 0.4,
      bones: { body: { rotation: sway(0.4, -10, -4), scaleY: sway(0.4, 0.94, 1) } },
    })
    .animate('jump', {
      duration: 1.7,
      bones: {
        body: { scaleY: keys('0 1, 0.5 0.82, 0.74 1.14, 1.7 1') },
      },
    });
}
