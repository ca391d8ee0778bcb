/** A model's bones, pictures and named animations. */
export interface SkeletonData {
  readonly path: string;
}
