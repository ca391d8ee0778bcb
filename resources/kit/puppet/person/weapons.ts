import { INK, type Tone, tones } from '../../../Art/style.ts';
import { blob, box, corners, oval, star } from '../outlines.ts';
import type { Sketch } from '../Sketch.ts';

const { gold, stone, wood, parchment, red, night } = tones;
const steel: Tone = { dark: '#7d8fb3', base: '#c6d5ee', light: '#e9f2ff', shine: '#ffffff' };

/** The way in which a weapon is used. Each has its own attack. */
export type Use = 'swing' | 'shoot' | 'cast' | 'throw' | 'thrust' | 'play' | 'punch';

export interface Weapon {
  use: Use;
  /** The degrees by which it leans forward when held. */
  lean: number;
  /** The start of shots, relative to the hand, with y upwards. */
  muzzle: readonly [x: number, y: number];
  /** Drawn upright around the hand; enemies are on the left. */
  draw(sketch: Sketch, tone: Tone): void;
}

export const weapons = {
  sword: {
    use: 'swing',
    lean: 24,
    muzzle: [0, 30],
    draw: (sketch, tone) =>
      sketch
        .solid('M-5 -6L-5.5 -40L0 -49L5.5 -40L5 -6Z', steel, { shade: 4 })
        .trace('M0 -10L0 -38', steel.dark, 0.7)
        .rod('M0 -4L0 9', wood, 3.5)
        .solid(box(-12, -9, 24, 6, 3), tone, { shade: 1.5 })
        .solid(oval(0, 11, 3.6), gold, { shade: 1 }),
  },
  greatsword: {
    use: 'swing',
    lean: 20,
    muzzle: [0, 40],
    draw: (sketch, tone) =>
      sketch
        .solid('M-8 -8L-10 -48L0 -64L10 -48L8 -8Z', steel, { shade: 6 })
        .flat(corners([-2.5, -12], [-3, -44], [0, -50], [3, -44], [2.5, -12]), tone.light)
        .rod('M0 -4L0 13', wood, 4)
        .solid('M-17 -14L-11 -9L11 -9L17 -14L14 -3L-14 -3Z', gold, { shade: 2 })
        .solid(oval(0, 15, 4.4), tone, { shade: 1 }),
  },
  bow: {
    use: 'shoot',
    lean: 0,
    muzzle: [-16, 0],
    draw: (sketch, tone) =>
      sketch
        .trace('M12 -33L17 0L12 33', parchment.light, 0.5)
        .rod('M12 -34C-2 -30 -9 -14 -6 0C-9 14 -2 30 12 34', tone, 4.5)
        .solid(box(-10, -6, 9, 12, 3), gold, { shade: 1.5, line: 0.8 })
        .rod('M-16 0L18 0', wood, 1.6)
        .solid(corners([-26, 0], [-15, -5.5], [-15, 5.5]), steel, { shade: 1.5, line: 0.8 }),
  },
  fireStaff: staff((sketch, tone) =>
    sketch
      .solid(
        'M-11 -36C-14 -48 -4 -50 -3 -62C6 -56 4 -50 8 -48C10 -51 10 -54 9 -57C18 -48 16 -34 8 -30C2 -27 -8 -29 -11 -36Z',
        tones.orange,
        { shade: 3 },
      )
      .flat('M-5 -37C-6 -43 0 -45 1 -51C6 -45 8 -38 4 -34C0 -32 -4 -33 -5 -37Z', gold.light)
      .solid(box(-6, -31, 12, 6, 2), tone, { shade: 1, line: 0.8 }),
  ),
  iceStaff: staff((sketch, tone) =>
    sketch
      .solid(
        corners([0, -66], [9, -50], [6, -34], [-6, -34], [-9, -50]),
        { dark: '#3f9bee', base: '#9fe2ff', light: '#d9f6ff', shine: '#ffffff' },
        { shade: 4 },
      )
      .solid(corners([-14, -50], [-7, -42], [-8, -32], [-14, -38]), tones.blue, { shade: 2, line: 0.8 })
      .solid(corners([14, -50], [7, -42], [8, -32], [14, -38]), tones.blue, { shade: 2, line: 0.8 })
      .flat(corners([-3, -56], [0, -60], [0, -40], [-4, -42]), '#ffffff', 0.8)
      .solid(box(-6, -34, 12, 6, 2), tone, { shade: 1, line: 0.8 }),
  ),
  bellStaff: staff(sketch =>
    sketch
      .rod('M0 -30C-16 -32 -18 -54 0 -58C18 -54 16 -32 2 -30', gold, 3.5)
      .solid('M-7 -38C-6 -44 -5 -50 0 -51C5 -50 6 -44 7 -38Z', gold, { shade: 2, line: 0.9 })
      .solid(oval(0, -36, 2.5), red, { shade: 0.5, line: 0.7 }),
  ),
  vineStaff: staff((sketch, tone) =>
    sketch
      .rod('M0 -28C-12 -34 -14 -50 -2 -54C8 -56 12 -46 4 -43', wood, 4)
      .solid('M2 -30C12 -38 20 -36 24 -30C18 -24 8 -24 2 -30Z', tones.green, { shade: 2, line: 0.9 })
      .solid(oval(-1, -44, 4.5), tone, { shade: 1.5, line: 0.8 }),
  ),
  skullStaff: staff((sketch, tone) =>
    sketch
      .solid('M-12 -44C-14 -56 -6 -62 0 -62C8 -62 14 -56 12 -44L7 -40L7 -34L-7 -34L-7 -40Z', parchment, {
        shade: 4,
      })
      .flat(oval(-5, -47, 3.4, 4), INK)
      .flat(oval(5, -47, 3.4, 4), INK)
      .flat(oval(-5, -47, 1.4), tone.light)
      .flat(oval(5, -47, 1.4), tone.light),
  ),
  starStaff: staff((sketch, tone) =>
    sketch
      .solid(blob(star(0, -48, 16, 7.5, 5), 0.3), gold, { shade: 3 })
      .flat(oval(0, -48, 3.2), '#ffffff')
      .solid(oval(0, -29, 4), tone, { shade: 1, line: 0.8 }),
  ),
  bomb: {
    use: 'throw',
    lean: 0,
    muzzle: [0, 10],
    draw: (sketch, tone) =>
      sketch
        .trace('M3 -21C5 -28 12 -28 13 -33', wood.light, 0.9)
        .solid(blob(star(14, -35, 7, 3, 6), 0.2), gold, { shade: 0, line: 0.7 })
        .solid(box(-3, -24, 9, 7, 2), tone, { shade: 1.5 })
        .solid(oval(0, -8, 13), night, { shade: 4 })
        .flat(oval(-5, -13, 3, 2.4), '#cfc4f2'),
  },
  flask: {
    use: 'throw',
    lean: 0,
    muzzle: [0, 10],
    draw: (sketch, tone) => {
      const glass = 'M-4 -24L-4 -16C-12 -12 -14 -2 -8 4C-3 7 5 7 9 4C15 -2 13 -12 5 -16L5 -24Z';
      sketch
        .solid(glass, { dark: '#9fc6d6', base: '#e2f6fb', light: '#ffffff', shine: '#ffffff' }, { shade: 3 })
        .within(glass, box(-16, -9, 32, 20), tone.base)
        .flat(oval(-3, -3, 2), tone.shine)
        .flat(oval(4, -5, 1.5), tone.shine)
        .trace(glass)
        .solid(box(-5, -30, 11, 7, 2), wood, { shade: 1.5 });
    },
  },
  shuriken: {
    use: 'throw',
    lean: 0,
    muzzle: [-6, 6],
    draw: sketch =>
      sketch.solid(corners(...star(0, -3, 17, 6, 4, 20)), steel, { shade: 2.5 }).flat(oval(0, -3, 2.6), INK),
  },
  dagger: {
    use: 'throw',
    lean: 40,
    muzzle: [0, 16],
    draw: (sketch, tone) =>
      sketch
        .solid('M-4 -6L-4 -22L0 -30L4 -22L4 -6Z', steel, { shade: 2.5 })
        .rod('M0 -2L0 6', wood, 3)
        .solid(box(-8, -8, 16, 5, 2), tone, { shade: 1 }),
  },
  pistols: {
    use: 'shoot',
    lean: 0,
    muzzle: [-24, 6],
    draw: (sketch, tone) =>
      sketch
        .solid('M-22 -11L6 -11C12 -9 13 0 11 8L3 8C4 2 2 -1 -2 -2L-22 -2Z', wood, { shade: 2 })
        .solid(box(-27, -13, 20, 8, 2), steel, { shade: 2 })
        .solid(box(-29, -14, 6, 10, 2), tone, { shade: 1 }),
  },
  lute: {
    use: 'play',
    lean: -62,
    muzzle: [0, 12],
    draw: (sketch, tone) =>
      sketch
        .rod('M0 -14L0 -42', wood, 4)
        .solid(box(-5, -50, 10, 10, 3), tone, { shade: 1.5 })
        .solid(
          oval(0, -2, 14, 17),
          { dark: '#b06f3b', base: '#f0b25e', light: '#ffd28a', shine: '#ffeec4' },
          { shade: 4 },
        )
        .flat(oval(0, -5, 4.2), INK)
        .trace('M-2 -38L-2 8M2 -38L2 8', parchment.light, 0.35),
  },
  drumsticks: {
    use: 'play',
    lean: 30,
    muzzle: [0, 20],
    draw: (sketch, tone) => sketch.rod('M0 6L0 -24', wood, 3).solid(oval(0, -27, 6), tone, { shade: 2 }),
  },
  fist: {
    use: 'punch',
    lean: 0,
    muzzle: [0, 0],
    draw: (sketch, tone) => {
      for (let bead = 0; bead < 5; bead++) {
        const angle = (bead / 4) * Math.PI;
        sketch.solid(oval(Math.cos(angle) * 7, -7 + Math.sin(angle) * 3, 2.8), tone, {
          shade: 0.8,
          line: 0.7,
        });
      }
    },
  },
  hammer: {
    use: 'swing',
    lean: 22,
    muzzle: [0, 30],
    draw: (sketch, tone) =>
      sketch
        .rod('M0 10L0 -34', wood, 4.5)
        .solid(box(-18, -50, 36, 21, 4), stone, { shade: 5 })
        .solid(box(-5, -52, 10, 25, 2), tone, { shade: 2, line: 0.9 }),
  },
  axe: {
    use: 'swing',
    lean: 22,
    muzzle: [0, 28],
    draw: (sketch, tone) =>
      sketch
        .rod('M0 10L0 -42', wood, 4.5)
        .solid('M-2 -44C-10 -52 -20 -52 -24 -48C-20 -38 -20 -28 -24 -18C-16 -16 -8 -20 -2 -26Z', steel, {
          shade: 4,
        })
        .solid(box(-4, -42, 8, 14, 2), tone, { shade: 1.5 }),
  },
  club: {
    use: 'swing',
    lean: 24,
    muzzle: [0, 28],
    draw: sketch =>
      sketch
        .solid('M-3.5 9L-8 -30C-9 -44 10 -44 9 -30L4 9Z', wood, { shade: 4 })
        .flat(corners([-7, -34], [-14, -37], [-7, -28]), parchment.light)
        .trace(corners([-7, -34], [-14, -37], [-7, -28]), INK, 0.7)
        .flat(corners([8, -30], [15, -31], [8, -24]), parchment.light)
        .trace(corners([8, -30], [15, -31], [8, -24]), INK, 0.7),
  },
  spear: {
    use: 'thrust',
    lean: 52,
    muzzle: [0, 42],
    draw: (sketch, tone) =>
      sketch
        .rod('M0 26L0 -36', wood, 3.6)
        .solid('M0 -60L9 -42L4 -34L-4 -34L-9 -42Z', steel, { shade: 3 })
        .solid('M-5 -35L5 -35L8 -24L0 -28L-8 -24Z', tone, { shade: 1.5, line: 0.9 }),
  },
  lance: {
    use: 'thrust',
    lean: 74,
    muzzle: [0, 56],
    draw: (sketch, tone) =>
      sketch
        .solid('M-8 -8L0 -78L8 -8Z', parchment, { shade: 4 })
        .within(
          'M-8 -8L0 -78L8 -8Z',
          'M-10 -16L10 -26L10 -34L-10 -24ZM-10 -40L10 -50L10 -58L-10 -48Z',
          tone.base,
        )
        .trace('M-8 -8L0 -78L8 -8Z')
        .rod('M0 -4L0 18', wood, 4)
        .solid('M-13 -12L13 -12L8 -2L-8 -2Z', gold, { shade: 2 }),
  },
  trident: {
    use: 'thrust',
    lean: 46,
    muzzle: [0, 42],
    draw: (sketch, tone) =>
      sketch
        .rod('M0 24L0 -32', tone, 3.6)
        .rod('M-12 -52L-12 -38C-12 -30 12 -30 12 -38L12 -52M0 -32L0 -58', gold, 3.4),
  },
  boomerang: {
    use: 'throw',
    lean: 10,
    muzzle: [0, 10],
    draw: (sketch, tone) =>
      sketch
        .solid(
          'M-22 -2C-18 -10 -4 -12 -2 -14C0 -18 4 -34 12 -36C18 -37 19 -32 16 -24C13 -14 10 -6 4 -3C-4 1 -16 8 -22 5C-24 4 -24 0 -22 -2Z',
          tone,
          { shade: 3 },
        )
        .trace('M-14 -5L-10 2M8 -28L15 -25', parchment.light, 1.2),
  },
  scythe: {
    use: 'swing',
    lean: 14,
    muzzle: [0, 34],
    draw: (sketch, tone) =>
      sketch
        .rod('M2 22L-2 -46', wood, 4)
        .solid('M2 -50C-16 -60 -38 -52 -46 -30C-34 -40 -18 -42 -2 -38Z', steel, { shade: 4 })
        .solid(oval(0, -44, 5), tone, { shade: 1.5 }),
  },
  wrench: {
    use: 'cast',
    lean: 20,
    muzzle: [0, 30],
    draw: (sketch, tone) =>
      sketch
        .rod('M0 8L0 -28', steel, 5)
        .solid(
          'M-12 -46L-5 -42L-5 -35L5 -35L5 -42L12 -46C15 -36 10 -26 0 -26C-10 -26 -15 -36 -12 -46Z',
          tone,
          { shade: 3 },
        ),
  },
  torch: {
    use: 'throw',
    lean: 20,
    muzzle: [0, 24],
    draw: sketch =>
      sketch
        .rod('M0 10L0 -18', wood, 4.5)
        .solid('M-9 -20C-14 -32 -3 -36 -2 -48C8 -42 16 -30 8 -20C4 -16 -5 -16 -9 -20Z', tones.orange, {
          shade: 3,
        })
        .flat('M-4 -22C-6 -29 0 -32 1 -37C6 -31 8 -25 4 -21C1 -19 -2 -20 -4 -22Z', gold.light),
  },
  claws: {
    use: 'punch',
    lean: 0,
    muzzle: [0, 0],
    draw: sketch => {
      for (const x of [-5, 0, 5]) {
        sketch.solid(corners([x - 2.4, 1], [x + 2.4, 1], [x - 1, 12]), parchment, { shade: 0.8, line: 0.8 });
      }
    },
  },
} satisfies Record<string, Weapon>;

export type WeaponName = keyof typeof weapons;

/** A long staff with a magic head. */
function staff(top: (sketch: Sketch, tone: Tone) => void): Weapon {
  return {
    use: 'cast',
    lean: 10,
    muzzle: [0, 46],
    draw: (sketch, tone) => {
      sketch.rod('M0 22L0 -28', wood, 3.8);
      top(sketch, tone);
    },
  };
}

/** The thing in the other hand. */
export const shields = {
  round: (sketch: Sketch, tone: Tone) =>
    sketch
      .solid(oval(0, 6, 16, 17), wood, { shade: 4 })
      .solid(oval(0, 6, 11, 12), tone, { shade: 2, line: 0.8 })
      .solid(oval(0, 6, 4.5), gold, { shade: 1.5, line: 0.8 }),
  tower: (sketch: Sketch, tone: Tone) =>
    sketch
      .solid('M-15 -14C-6 -18 6 -18 15 -14C17 4 12 20 0 30C-12 20 -17 4 -15 -14Z', stone, { shade: 5 })
      .solid('M-9 -9C-4 -11 4 -11 9 -9C10 3 7 13 0 20C-7 13 -10 3 -9 -9Z', tone, { shade: 2.5, line: 0.8 })
      .flat(blob(star(0, 2, 6, 2.8, 5), 0.2), gold.light),
  door: (sketch: Sketch) =>
    sketch
      .solid(box(-15, -16, 30, 44, 3), wood, { shade: 4 })
      .trace('M-5 -15L-5 27M5 -15L5 27', wood.dark, 0.8)
      .trace('M-14 -6L14 -6M-14 18L14 18', stone.base, 1.4),
} as const;
