import type { BoneChannel } from '#engine/Motion/SkeletonData';
import type { Key } from '#engine/Motion/Track';
import { type ToneName, tones } from '../../../Art/style.ts';
import type { Draw, Rig } from '../Rig.ts';
import { type ShapeName, shapes } from './shapes.ts';

/** The changes of a shape during an effect. `scale` sets both directions. */
export interface Motion extends Partial<Record<BoneChannel, Key[]>> {
  scale?: Key[];
  alpha?: Key[];
}

export interface Layer {
  shape: ShapeName;
  color: ToneName;
  /** The position relative to the effect's centre, with y upwards. */
  at?: readonly [x: number, y: number];
  size?: number;
  turn?: number;
  motion?: Motion;
  /** Whether it hits what it touches, true by default. */
  solid?: boolean;
}

/** An effect of several shapes, with one animation called "animation". */
export function effect(rig: Rig, duration: number, layers: readonly Layer[]): Rig {
  const bones: Record<string, Partial<Record<BoneChannel, Key[]>>> = {};
  const slots: Record<string, { alpha: Key[] }> = {};
  layers.forEach(({ shape, color, at = [0, 0], size = 1, turn = 0, motion = {}, solid }, index) => {
    const name = `${shape}${index}`;
    const draw = shapes[shape];
    rig.bone(name, 'root', at[0], at[1], turn);
    const drawLayer: Draw = sketch =>
      size === 1
        ? draw(sketch, tones[color])
        : sketch.place(inner => draw(inner, tones[color]), 0, 0, 0, size);
    rig.part(name, name, drawLayer, { solid });
    const { scale, alpha, ...channels } = motion;
    bones[name] = { ...channels, ...(scale && { scaleX: scale, scaleY: scale }) };
    if (alpha) slots[name] = { alpha };
  });
  return rig.animate('animation', { duration, bones, slots });
}

// Motions of shapes. Each function returns the motion for an effect of the given length.

/** Appears quickly and fades away. */
export function pop(duration: number, from = 0.2, to = 1.15): Motion {
  return {
    scale: [
      [0, from, 'cubicOut'],
      [duration * 0.35, to],
      [duration, to * 0.9],
    ],
    alpha: [
      [0, 1],
      [duration * 0.55, 1],
      [duration, 0],
    ],
  };
}

/** Spreads like a ring on water. */
export function spread(duration: number, from = 0.15, to = 1.3): Motion {
  return {
    scale: [
      [0, from, 'cubicOut'],
      [duration, to],
    ],
    alpha: [
      [0, 1],
      [duration * 0.4, 1],
      [duration, 0],
    ],
  };
}

/** Flies away from the centre, at an angle in degrees. */
export function scatter(duration: number, angle: number, way: number, spin = 0): Motion {
  const x = Math.cos((angle * Math.PI) / 180) * way;
  const y = Math.sin((angle * Math.PI) / 180) * way;
  return {
    x: [
      [0, 0, 'cubicOut'],
      [duration, x],
    ],
    y: [
      [0, 0, 'cubicOut'],
      [duration, y],
    ],
    rotation: [
      [0, 0],
      [duration, spin],
    ],
    scale: [
      [0, 0.4, 'cubicOut'],
      [duration * 0.3, 1],
      [duration, 0.5],
    ],
    alpha: [
      [0, 1],
      [duration * 0.6, 1],
      [duration, 0],
    ],
  };
}

/** Rises once and fades away. `delay` is the time until it appears. */
export function float(duration: number, way: number, delay = 0): Motion {
  return {
    y: [
      [0, 0, 'cubicOut'],
      [duration, way],
    ],
    alpha: [
      [delay, 0],
      [delay + 0.1, 1],
      [duration * 0.6, 1],
      [duration, 0],
    ],
  };
}

/** Rises and fades repeatedly. `begin` (0 to 1) is the phase at the start. */
export function rise(duration: number, way: number, begin = 0): Motion {
  const from = begin * duration;
  const wrapped = (value: (share: number) => number): Key[] => {
    const share = 1 - begin;
    return [
      [0, value(share % 1), 'linear'],
      [from, value(1), 'hold'],
      [from + 0.001, value(0), 'linear'],
      [duration, value(share)],
    ];
  };
  if (begin === 0)
    return {
      y: [
        [0, 0, 'linear'],
        [duration, way],
      ],
      alpha: [
        [0, 0],
        [duration * 0.2, 1],
        [duration * 0.6, 1],
        [duration, 0],
      ],
    };
  const fade = (share: number) => Math.min(1, 4 * share, 2.5 * (1 - share));
  return { y: wrapped(share => share * way), alpha: wrapped(fade) };
}

/** Grows and shrinks repeatedly. */
export function pulse(duration: number, low = 0.9, high = 1.1): Motion {
  return {
    scale: [
      [0, low],
      [duration / 2, high],
      [duration, low],
    ],
  };
}

export function spin(duration: number, degrees = 360): Motion {
  return {
    rotation: [
      [0, 0, 'linear'],
      [duration, degrees],
    ],
  };
}

/** Flickers like a flame, repeatedly. */
export function flicker(duration: number, begin = 0): Motion {
  const steps = [1, 1.18, 0.92, 1.12, 0.96];
  const first = Math.round(begin * steps.length);
  const at = (index: number) => steps[(index + first) % steps.length];
  const keys = steps.map((_, index): Key => [(duration * index) / steps.length, at(index)]);
  return {
    scaleY: [...keys, [duration, at(0)]],
    rotation: [
      [0, -4],
      [duration / 2, 5],
      [duration, -4],
    ],
  };
}
