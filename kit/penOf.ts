import type { Pen } from '#engine/Draw/Pen';

/** A pen that takes down what the test cares for and passes over the rest. */
export function penOf(own: Partial<Pen>): Pen {
  const ignore = () => {};
  return {
    enter: ignore,
    leave: ignore,
    look: ignore,
    quad: ignore,
    triangles: ignore,
    pushMask: ignore,
    popMask: ignore,
    ...own,
  };
}
