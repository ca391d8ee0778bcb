import type { Recipes } from '../../kit/build.ts';

/** The size of what stands behind whole screens: higher than the design's window, for the tallest phones. */
export const WIDTH = 720;
export const HEIGHT = 1680;
export const MIDDLE = WIDTH / 2;

/** Pictures for `Screen`'s `background`, by their names. */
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
