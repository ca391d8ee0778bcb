import type { Recipes } from '../build.ts';

/** Combines the recipes of several folders of models. */
export function mergeRecipes(...all: Recipes[]): Recipes {
  return {
    pictures: all.flatMap(recipes => recipes.pictures ?? []),
    skeletons: Object.assign({}, ...all.map(recipes => recipes.skeletons)),
    prefabs: Object.assign({}, ...all.map(recipes => recipes.prefabs)),
  };
}
