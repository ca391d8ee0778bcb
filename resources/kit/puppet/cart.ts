/*
 * Builds the rig of a vehicle on two wheels that carries either a pile of bombs or a boiler with a
 * ram. `cart` sets up the bones, hangs the drawings on them and adds the animations, which refer
 * to the bones by name. The vehicle faces left, so the ram and the weapon node lie at negative x.
 * Bones count y upwards, whereas the paths count it downwards, as svg does.
 */
import { INK, type Tone, type ToneName, tones } from '../../Art/style.ts';
import { blob, box, oval, star } from './outlines.ts';
import { type Draw, Rig, type RigOptions } from './Rig.ts';
import { ATTACK, keys, late, strike, sway } from './timing.ts';

const { gold, stone, parchment, wood } = tones;

/** A wheel around its axle. */
export function wheel(radius: number): Draw {
  // The spokes end 2 units short of the rim: with a radius of 12 they run from -10 to 10.
  const spoke = radius - 2;
  return sketch =>
    sketch
      .solid(oval(0, 0, radius), wood, { shade: 2.5 })
      .trace(`M${-spoke} 0L${spoke} 0M0 ${-spoke}L0 ${spoke}`, INK, 0.8)
      .solid(oval(0, 0, radius * 0.34), gold, { shade: 1, line: 0.8 });
}

const bombs: Draw = sketch => {
  for (const [x, y] of [
    [-13, -10],
    [13, -10],
    [0, -22],
  ]) {
    // The fuse comes first because its lower end is about 11.2 units from the centre, so the ball
    // with its radius of 12 covers it.
    sketch
      .trace(`M${x + 2} ${y - 11}C${x + 3} ${y - 17} ${x + 8} ${y - 17} ${x + 8} ${y - 20}`, wood.light, 0.9)
      .solid(blob(star(x + 8, y - 21, 5, 2.4, 6), 0.2), gold, { shade: 0, line: 0.6 })
      .solid(oval(x, y, 12), tones.night, { shade: 4 })
      .flat(oval(x - 4, y - 4, 3, 2.2), '#cfc4f2');
  }
};

const boiler =
  (tone: Tone): Draw =>
  sketch =>
    sketch
      .solid(box(12, -44, 12, 28, 2), stone, { shade: 3 })
      .solid(box(9, -49, 18, 8, 3), tone, { shade: 2 })
      .solid('M-34 -14C-30 -30 -8 -34 6 -34C20 -34 30 -26 32 -12L32 4L-34 4Z', stone, { shade: 7 })
      .trace('M-10 -33L-12 3M14 -33L14 3', stone.dark, 0.9)
      .flat(oval(-2, -16, 1.8), INK)
      .flat(oval(22, -16, 1.8), INK);

const ramHead: Draw = sketch =>
  sketch
    .solid('M4 -14C-10 -16 -22 -12 -26 -2C-28 8 -16 14 4 13Z', gold, { shade: 4 })
    .solid('M-8 -13C-14 -26 -30 -26 -32 -14C-28 -18 -22 -16 -18 -10Z', parchment, { shade: 2 })
    .flat(oval(-15, -2, 3, 3.4), INK)
    .flat(oval(-15.6, -2, 1.3), '#ff5040');

/** A box on wheels with a dangerous load. */
export function cart(options: RigOptions, load: 'bombs' | 'ram', color: ToneName): Rig {
  const tone = tones[color];
  const radius = load === 'ram' ? 12 : 10;
  // The wheel bones sit one radius above the ground, so wheels of either size touch it. They hang
  // from the root, so the body can bob without lifting them; in return, the attack has to give all
  // three the same strike.
  const rig = new Rig(options)
    .bone('body', 'root', 0, radius + 4)
    .bone('load', 'body', 0, 10)
    .bone('front', 'root', -19, radius)
    .bone('rear', 'root', 20, radius);
  rig.part('load', 'load', load === 'ram' ? boiler(tone) : bombs);
  if (load === 'ram') rig.bone('ram', 'load', -28, 8).part('ram', 'ram', ramHead);
  // The node "hang" must clear the load: the boiler's chimney ends at 16 + 10 + 49 = 75, below 84.
  // The wheels turn by a full 360 degrees at linear speed, so the run repeats without a jump.
  return rig
    .part('body', 'body', sketch =>
      sketch
        .solid(box(-30, -12, 60, 16, 4), tone, { shade: 4 })
        .trace('M-28 -4L28 -4', tone.dark, 0.8)
        .solid('M-30 -12L-40 -18L-30 2Z', stone, { shade: 2 }),
    )
    .part('front', 'front', wheel(radius))
    .part('rear', 'rear', wheel(radius))
    .bone('ATTACHED_NODE:weapon', 'body', -34, 6)
    .bone('ATTACHED_NODE:hit', 'body', 0, 14)
    .bone('ATTACHED_NODE:hang', 'root', 0, load === 'ram' ? 84 : 74)
    .animate('stand', { duration: 0.5, bones: { load: { y: sway(0.5, 0, 1) } } })
    .animate('run', {
      duration: 0.8,
      bones: {
        front: { rotation: keys('0 0 linear, 0.8 360') },
        rear: { rotation: keys('0 0 linear, 0.8 360') },
        body: {
          y: keys('0 0, 0.2 2, 0.4 0, 0.6 2.4, 0.8 0'),
          rotation: sway(0.8, -1.5, 1.5),
        },
        load: { y: late(0.8, 0, 2, 0.1) },
      },
    })
    .animate('attack', {
      duration: ATTACK,
      bones: {
        body: { x: strike(9, -12) },
        front: { x: strike(9, -12) },
        rear: { x: strike(9, -12) },
        ram: { x: strike(5, -12) },
      },
    })
    .animate('idea', { duration: 0.4, bones: { root: { rotation: sway(0.4, -9, -4) } } })
    .animate('jump', {
      duration: 1.7,
      bones: {
        body: { y: keys('0 0, 0.5 -3, 0.7 3, 1.7 0') },
      },
    });
}
