import type { Recipes } from '../../kit/build.ts';

/** The size of full-screen backgrounds. They are higher than the design's window, for the tallest phones. */
export const WIDTH = 720;
export const HEIGHT = 1680;
export const MIDDLE = WIDTH / 2;

/** Pictures for the `background` of `Screen`, by name. */
export function backdrops(drawings: Record<string, () => string>, scale: number): Recipes {
  return {
    pictures: Object.entries(drawings).map(([name, draw]) => ({
      path: `Texture/Background/${name}`,
      width: WIDTH,
      height: HEIGHT,
      scale,
      svg: draw(),
    })),
  };
}
