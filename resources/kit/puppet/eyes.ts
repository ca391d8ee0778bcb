import { INK, tones } from '../../Art/style.ts';
import { oval, type Point } from './outlines.ts';
import type { Draw, Rig } from './Rig.ts';

export type Mood = 'sweet' | 'fierce';

export interface EyesOptions {
  mood?: Mood;
  color?: string;
  /** Half the width and height of an angry eye. */
  size?: readonly [number, number];
}

/** Adds the eyes of an animal or a thing as the part "eyes", which animations can close. The left one comes first. */
export function addEyes(rig: Rig, bone: string, places: readonly Point[], options: EyesOptions): void {
  const { mood = 'fierce', size: [rx, ry] = [4.6, 4] } = options;
  const { color = mood === 'fierce' ? '#ffd84d' : '#5a3f7a' } = options;
  const sweet: Draw = sketch => {
    for (const [x, y] of places) {
      sketch
        .flat(oval(x, y, 3.6, 5), INK)
        .flat(oval(x, y + 1.8, 2.5, 2.4), color)
        .flat(oval(x - 1, y - 2, 1.5, 1.7), '#ffffff');
    }
  };
  const fierce: Draw = sketch => {
    for (const [x, y] of places) {
      sketch
        .solid(oval(x, y, rx, ry), { ...tones.gold, base: color }, { shade: 0, line: 0.6 })
        .flat(oval(x - rx * 0.26, y + 0.3, rx * 0.38, ry * 0.6), INK);
    }
    const [[left, leftY], [right, rightY]] = places;
    const brow = ry + 2.2;
    sketch.trace(
      `M${left - 7} ${leftY - brow}L${left + 4} ${leftY - brow + 4}M${right - 4} ${rightY - brow + 4}L${right + 7} ${rightY - brow}`,
      INK,
      1,
    );
  };
  const shut: Draw = sketch => {
    for (const [x, y] of places)
      sketch.trace(`M${x - 4} ${y}C${x - 2} ${y + 2} ${x + 2} ${y + 2} ${x + 4} ${y}`, INK, 0.9);
  };
  rig.part('eyes', bone, mood === 'sweet' ? sweet : fierce, { others: { shut } });
}
