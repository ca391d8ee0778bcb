import type { Recipes } from '../build.ts';

/** What several folders of models give to the build, as one file's recipes. */
export function mergeRecipes(...all: Recipes[]): Recipes {
  return {
    pictures: all.flatMap(recipes => recipes.pictures ?? []),
    skeletons: Object.assign({}, ...all.map(recipes => recipes.skeletons)),
    prefabs: Object.assign({}, ...all.map(recipes => recipes.prefabs)),
  };
}
