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
 * A drawing that becomes a picture. All pictures of one folder are packed into one atlas, which bears the
 * folder's path: "Model/Monster/slimeBody" is the frame "slimeBody" of the atlas "Model/Monster".
 */
export interface PictureRecipe {
  path: string;
  /** Size in design pixels. */
  width: number;
  height: number;
  /**
   * What stands inside the svg element, in design pixels from the upper left corner. Ids (gradients, clips)
   * need to be unique within one picture only.
   */
  svg: string;
  /** Pixels per design pixel; 1.5 if not given. */
  scale?: number;
  borders?: Borders;
}

/** Left, top, right and bottom edge that keep their size when the picture is stretched. */
export type Borders = [number, number, number, number];

/** A sound, computed when it is built. */
export interface SoundRecipe {
  /** Samples a second. */
  rate: number;
  /** Mono samples from -1 to 1. */
  samples(): Float32Array;
}
