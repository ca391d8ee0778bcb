/** The named animation clips of a view. */
export interface ClipSet {
  readonly path: string;
}
