/** What completes a step: `kind` of its row. */
export enum GuideKind {
  /** By itself. */
  Wait = 0,
  /** By any touch. */
  Look = 1,
  /** By a touch of the target. */
  Tap = 2,
  /** By itself, when the target has been dragged to its goal. */
  Drag = 3,
  /** By itself, while a hand points at the target. */
  Point = 4,
}
