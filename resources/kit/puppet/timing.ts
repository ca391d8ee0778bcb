import type { Key } from '#engine/Motion/Track';

/** Reads "0 5, 0.2 -150 cubicIn, 0.6 0": times in seconds with their values, and the easing to the next one. */
export function keys(text: string): Key[] {
  return text.split(', ').map(key => {
    const [time, value, way] = key.split(' ');
    return way ? [Number(time), Number(value), way as Key[2]] : [Number(time), Number(value)];
  });
}

/** Moves there and back once in the given time. */
export function sway(duration: number, from: number, to: number): Key[] {
  return [
    [0, from],
    [duration / 2, to],
    [duration, from],
  ];
}

/** Like `sway`, but delayed by a part of the duration, so that one thing follows another. */
export function late(duration: number, from: number, to: number, delay: number): Key[] {
  const middle = (from + to) / 2;
  return [
    [0, middle],
    [duration * (delay + 0.1), from],
    [duration * (delay + 0.6), to],
    [duration, middle],
  ];
}

/** The duration of an attack in seconds, and the time of the blow or shot. */
export const ATTACK = 0.62;
export const STRIKE = 0.3;

/** Draws back, strikes forward by `forth` at the time of the blow, and returns to rest. */
export function strike(back: number, forth: number, rest = 0): Key[] {
  return [
    [0, rest],
    [0.19, back],
    [0.23, back, 'cubicIn'],
    [0.32, forth],
    [0.42, forth * 0.9],
    [ATTACK, rest],
  ];
}
