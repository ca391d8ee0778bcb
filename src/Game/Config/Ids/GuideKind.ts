/** How a step is passed: `kind` of its row. */
export enum GuideKind {
  /** By itself. */
  Wait = 0,
  /** By any touch. */
  Look = 1,
  /** By a touch of the target. */
  Tap = 2,
  /** By itself, when the target has been dragged to its goal. */
  Drag = 3,
  /** By itself; a hand points meanwhile. */
  Point = 4,
}
