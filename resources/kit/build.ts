import type { NodeData } from '#engine/Scene/Prefab';

/**
 * The recipes in a file. The build reads every file under `resources/Art`, `resources/Model` and `resources/Sound` with
 * a default export of this type; files without one are shared helpers. Keys are the paths with which the game loads the
 * assets, without extension.
 */
export interface Recipes {
  pictures?: PictureRecipe[];
  prefabs?: Record<string, NodeData>;
  /** Data of models, in the form that `Motion/SkeletonData` reads. */
  skeletons?: Record<string, object>;
  /** Data of animation clips, in the form that `Motion/ClipSet` reads. */
  clips?: Record<string, object>;
  sounds?: Record<string, SoundRecipe>;
}

/**
 * A drawing that becomes a picture. All pictures of a folder are packed into one atlas with the path of the folder:
 * "Model/Monster/slimeBody" is the frame "slimeBody" of the atlas "Model/Monster".
 */
export interface PictureRecipe {
  path: string;
  /** Size in design pixels. */
  width: number;
  height: number;
  /**
   * The content of the svg element, in design pixels from the upper left corner. Ids (gradients, clips) only need to be
   * unique within one picture.
   */
  svg: string;
  /** Pixels per design pixel, 1.5 by default. */
  scale?: number;
  borders?: Borders;
}

/** The widths of the left, top, right and bottom edges that are not stretched with the picture. */
export type Borders = [number, number, number, number];

/** A sound, computed when it is built. */
export interface SoundRecipe {
  /** Samples per second. */
  rate: number;
  /** Mono samples from -1 to 1. */
  samples(): Float32Array;
}
