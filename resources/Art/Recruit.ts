import type { Recipes } from '../kit/build.ts';
import { festive } from './draw/festive.ts';
import { fitted } from './draw/figure.ts';
import { rect } from './draw/shapes.ts';
import { INK, type ToneName, tones } from './style.ts';

/** The recruiting part of the store: heroes above a plate for the level and the buttons. */

const WIDTH = 690;
const HEIGHT = 396;
/** The height of the floor under the heroes. */
const FLOOR = 206;

const recruits: Record<string, { tone: ToneName; heroes: [left: string, middle: string, right: string] }> = {
  ordinary: { tone: 'blue', heroes: ['Swordsman', 'Archer', 'Pyromancer'] },
  advanced: { tone: 'orange', heroes: ['Valkyrie', 'DragonKnight', 'FrostWitch'] },
};

function scene({ tone, heroes: [left, middle, right] }: (typeof recruits)[string]): string {
  const stand = (hero: string, x: number, height: number) =>
    fitted(hero, { x: x - 90, y: FLOOR - height, width: 180, height });
  return festive({ width: WIDTH, height: HEIGHT, tone: tones[tone], x: 500, y: 130, seed: tone.length }, [
    stand(left, 392, 148),
    stand(right, 610, 148),
    stand(middle, 500, 186),
    rect(16, FLOOR + 4, WIDTH - 32, HEIGHT - FLOOR - 24, 18, `fill="${INK}" opacity=".72"`),
  ]);
}

export default {
  pictures: Object.entries(recruits).map(([name, look]) => ({
    path: `Texture/Recruit/${name}`,
    width: WIDTH,
    height: HEIGHT,
    scale: 1.5,
    svg: scene(look),
  })),
} satisfies Recipes;
