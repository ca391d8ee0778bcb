/*
 * Builds the keyframes of a person's animations, as plain data with a duration, tracks for joints
 * and sometimes tracks for pictures. The joint names are those that the person's rig defines, and
 * rotation, x and y are offsets from its rest pose, while scales are around 1. Short strings
 * passed to keys hold a time, a value and sometimes an easing for the way to the next key. The
 * attacks come from a table with one entry for each way to use a weapon. Functions that change the
 * eyes receive the picture names, because those depend on the rig.
 */
import type { AnimationData } from '#engine/Motion/SkeletonData';
import type { Key } from '#engine/Motion/Track';
import { ATTACK, keys, late, STRIKE, sway } from '../timing.ts';
import type { Use } from './weapons.ts';

/** The pictures of the eyes that animations use. */
export interface Eyes {
  /**
   * The picture for open eyes, as the rig returns it for the eyes part.
   */
  open: string;
  shut: string;
}

export function stand({ open, shut }: Eyes): AnimationData {
  // The mounts write the same 1.6 into their own stand tracks. Those are merged into this
  // animation, so a change here has to be made there too, or the mount falls out of step.
  const duration = 1.6;
  return {
    duration,
    bones: {
      hip: { y: sway(duration, 0, -1.4), scaleX: sway(duration, 1, 1.015) },
      head: { y: late(duration, 0.4, -0.8, 0.1), rotation: late(duration, -1.4, 1.4, 0.15) },
      leadArm: { rotation: late(duration, -3, 3, 0.1) },
      restArm: { rotation: late(duration, 4, -4, 0.1) },
      back: { rotation: late(duration, -3, 4, 0.2) },
    },
    slots: {
      eyes: {
        picture: [
          [0, open],
          [1.1, shut],
          [1.2, open],
        ],
      },
    },
  };
}

export function run(): AnimationData {
  const duration = 0.56;
  const half = duration / 2;
  // Two hops in a cycle, one for each step: the hip is highest at 0.14 and 0.42 and down at 0,
  // 0.28 and 0.56. First and last value are equal, so the loop closes without a jump.
  const hop: Key[] = [
    [0, 0],
    [half / 2, 4.5],
    [half, 0],
    [half * 1.5, 4.5],
    [duration, 0],
  ];
  // The hip keeps a constant lean of 6, because its track has a single key. The legs hang from the
  // person joint and not from the hip, so they need their own swing and lift, with opposite signs
  // so that they alternate.
  return {
    duration,
    bones: {
      hip: { y: hop, rotation: keys('0 6') },
      frontLeg: { rotation: sway(duration, -42, 42), y: late(duration, 0, 3, 0) },
      backLeg: { rotation: sway(duration, 42, -42), y: late(duration, 3, 0, 0) },
      head: { rotation: late(duration, -5, 1, 0.1), y: late(duration, 0, -1.5, 0.1) },
      leadArm: { rotation: sway(duration, -14, 18) },
      restArm: { rotation: sway(duration, 38, -38) },
      back: { rotation: late(duration, 14, 26, 0.2) },
    },
  };
}

/** The reaction to a heavy hit: head back, feet in the air. */
export function knocked({ shut }: Eyes): AnimationData {
  // The body tilt is a single key on the root. As mounts hang from the root too, they tilt along
  // with the person.
  const duration = 0.4;
  return {
    duration,
    bones: {
      root: { rotation: keys('0 -16') },
      hip: { y: sway(duration, 2, 4) },
      head: { rotation: sway(duration, -16, -6) },
      leadArm: { rotation: sway(duration, -70, -100) },
      restArm: { rotation: sway(duration, -60, -95) },
      frontLeg: { rotation: sway(duration, -30, -10) },
      backLeg: { rotation: sway(duration, -6, -34) },
    },
    slots: { eyes: { picture: [[0, shut]] } },
  };
}

/** Crouches for the two thirds of a second before the leap, then stretches in the air. */
export function jump(): AnimationData {
  // The hip sinks to -8 and waits there until 0.6, then shoots up to 3 within 0.12. Its scaleY
  // also squashes head and arms, its children, but not the legs. The root does not move here, so
  // these keys give the pose and not the height of the leap. The leg tracks begin at 0.6 with 0,
  // which keeps the legs at rest during the crouch.
  return {
    duration: 1.7,
    bones: {
      hip: {
        y: keys('0 0, 0.45 -8, 0.6 -8 cubicOut, 0.72 3, 1.7 1'),
        scaleY: keys('0 1, 0.5 0.84, 0.6 0.84 cubicOut, 0.72 1.1, 1 1, 1.7 1'),
      },
      leadArm: { rotation: keys('0 0, 0.5 40, 0.6 40, 0.75 -110, 1.7 -80') },
      restArm: { rotation: keys('0 0, 0.5 40, 0.6 40, 0.75 -120, 1.7 -90') },
      frontLeg: { rotation: keys('0.6 0, 0.8 -40, 1.7 -20') },
      backLeg: { rotation: keys('0.6 0, 0.8 36, 1.7 20') },
    },
  };
}

/** A victory pose: a hop, with the weapon held up high. */
export function boast({ open, shut }: Eyes): AnimationData {
  // The weapon is a child of the lead arm, so their angles add up: -118 for the arm and 112 for
  // the weapon leave it turned by only -6, almost upright as at rest. The root's hop peaks at
  // 0.42, and the legs are spread widest at that same moment.
  return {
    duration: 1.8,
    bones: {
      root: { y: keys('0 0, 0.25 0 quadOut, 0.42 12 quadIn, 0.6 0, 1.8 0') },
      hip: {
        scaleY: keys('0 1, 0.22 0.86, 0.4 1.06, 0.62 0.9, 0.78 1, 1.8 1'),
        rotation: keys('0 0, 0.5 -5, 1.4 -5, 1.8 0'),
      },
      head: { rotation: keys('0 0, 0.5 -7, 0.9 -2, 1.3 -7, 1.8 0') },
      leadArm: { rotation: keys('0 0, 0.2 30, 0.55 -118 backOut, 0.9 -108, 1.3 -118, 1.8 0') },
      weapon: { rotation: keys('0 0, 0.2 -30, 0.55 112 backOut, 0.9 100, 1.3 112, 1.8 0') },
      restArm: { rotation: keys('0 0, 0.5 34, 1.4 34, 1.8 0') },
      frontLeg: { rotation: keys('0.25 0, 0.42 -24, 0.6 0') },
      backLeg: { rotation: keys('0.25 0, 0.42 24, 0.6 0') },
      back: { rotation: keys('0 0, 0.45 16, 0.8 -6, 1.2 6, 1.8 0') },
    },
    slots: {
      eyes: {
        picture: [
          [0, open],
          [0.7, shut],
          [1.3, open],
        ],
      },
    },
  };
}

type Moves = NonNullable<AnimationData['bones']>;

/**
 * Every track ends at 0.62 with its rest value, so the figure returns to its pose. The times are
 * plain numbers inside strings and do not follow ATTACK or STRIKE, so a change to those constants
 * means retiming this table. A typical attack winds up, holds briefly and then snaps: the swing
 * waits at -150 from 0.2 to 0.24 and reaches 30 at 0.34. The Record type demands an entry for each
 * Use.
 */
const attacks: Record<Use, Moves> = {
  swing: {
    leadArm: { rotation: keys('0 0, 0.2 -150, 0.24 -150 cubicIn, 0.34 30, 0.44 24, 0.62 0') },
    weapon: { rotation: keys('0 0, 0.2 30, 0.24 30 cubicIn, 0.34 46, 0.46 40, 0.62 0') },
    hip: { rotation: keys('0 0, 0.2 -9, 0.34 13, 0.62 0'), x: keys('0 0, 0.2 3, 0.33 -6, 0.62 0') },
    restArm: { rotation: keys('0 0, 0.2 -20, 0.34 44, 0.62 0') },
    head: { rotation: keys('0 0, 0.2 5, 0.34 -8, 0.62 0') },
  },
  shoot: {
    leadArm: { rotation: keys('0 0, 0.16 -6, 0.3 -6 cubicOut, 0.36 10, 0.62 0') },
    weapon: {
      x: keys('0 0, 0.24 2, 0.3 2 cubicOut, 0.35 6, 0.62 0'),
      scaleX: keys('0 1, 0.24 1.18, 0.3 1.18 cubicOut, 0.34 0.86, 0.45 1.06, 0.62 1'),
    },
    restArm: { rotation: keys('0 0, 0.24 -64, 0.3 -64 cubicOut, 0.38 26, 0.62 0') },
    hip: {
      x: keys('0 0, 0.24 1.5, 0.3 1.5 cubicOut, 0.36 5, 0.62 0'),
      rotation: keys('0 0, 0.24 -3, 0.36 -8, 0.62 0'),
    },
  },
  cast: {
    leadArm: {
      rotation: keys('0 0, 0.2 -46, 0.25 -46 cubicIn, 0.33 4, 0.46 4, 0.62 0'),
      y: keys('0 0, 0.2 5, 0.33 -2, 0.62 0'),
    },
    weapon: { rotation: keys('0 0, 0.2 26, 0.25 26 cubicIn, 0.33 30, 0.46 24, 0.62 0') },
    restArm: { rotation: keys('0 0, 0.2 -80, 0.33 -108, 0.46 -96, 0.62 0') },
    hip: { y: keys('0 0, 0.2 3, 0.33 -2, 0.62 0'), rotation: keys('0 0, 0.2 -6, 0.33 8, 0.62 0') },
    head: { rotation: keys('0 0, 0.2 -5, 0.33 4, 0.62 0') },
  },
  throw: {
    leadArm: { rotation: keys('0 0, 0.2 -170, 0.24 -170 cubicIn, 0.32 6, 0.42 26, 0.62 0') },
    hip: { rotation: keys('0 0, 0.2 -12, 0.33 12, 0.62 0'), x: keys('0 0, 0.2 3, 0.33 -5, 0.62 0') },
    restArm: { rotation: keys('0 0, 0.2 -60, 0.33 30, 0.62 0') },
    head: { rotation: keys('0 0, 0.2 6, 0.33 -6, 0.62 0') },
  },
  thrust: {
    leadArm: {
      x: keys('0 0, 0.2 9, 0.24 9 cubicIn, 0.31 -12, 0.4 -10, 0.62 0'),
      rotation: keys('0 0, 0.2 8, 0.31 -14, 0.62 0'),
    },
    weapon: { rotation: keys('0 0, 0.2 8, 0.31 24, 0.4 22, 0.62 0') },
    hip: {
      x: keys('0 0, 0.2 5, 0.24 5 cubicIn, 0.31 -9, 0.4 -8, 0.62 0'),
      rotation: keys('0 0, 0.2 -7, 0.31 10, 0.62 0'),
    },
    restArm: { rotation: keys('0 0, 0.2 -40, 0.31 40, 0.62 0') },
  },
  play: {
    restArm: { rotation: keys('0 0, 0.12 -46, 0.22 16, 0.32 -46, 0.42 16, 0.62 0') },
    leadArm: { rotation: keys('0 0, 0.16 -12, 0.32 10, 0.62 0') },
    hip: { y: keys('0 0, 0.14 4, 0.3 -2, 0.44 4, 0.62 0'), rotation: keys('0 0, 0.16 6, 0.36 -6, 0.62 0') },
    head: { rotation: keys('0 0, 0.16 -8, 0.36 8, 0.62 0') },
  },
  punch: {
    leadArm: {
      rotation: keys('0 0, 0.18 50, 0.23 50 cubicIn, 0.3 -62, 0.4 -56, 0.62 0'),
      x: keys('0 0, 0.18 4, 0.23 4 cubicIn, 0.3 -11, 0.4 -9, 0.62 0'),
    },
    restArm: { rotation: keys('0 0, 0.18 -70, 0.3 40, 0.62 0') },
    hip: { rotation: keys('0 0, 0.18 -8, 0.3 12, 0.62 0'), x: keys('0 0, 0.18 4, 0.3 -8, 0.62 0') },
  },
};

export function attack(use: Use): AnimationData {
  // The thrown weapon vanishes at once at STRIKE, because hold keeps a value until the next key
  // instead of blending. It stays hidden until 0.48 and fades back in by 0.56. STRIKE has to stay
  // below 0.48 to keep the keys in order.
  const thrown: Key[] = [
    [0, 1, 'hold'],
    [STRIKE, 0, 'hold'],
    [0.48, 0],
    [0.56, 1],
  ];
  // For other uses the spread of false adds nothing, so the result has no slots at all. The bones
  // are the table's own object, not a copy, so callers must not change them.
  return {
    duration: ATTACK,
    bones: attacks[use],
    ...(use === 'throw' && { slots: { weapon: { alpha: thrown } } }),
  };
}
