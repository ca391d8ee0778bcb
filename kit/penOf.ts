import type { Pen } from '#engine/Draw/Pen';

/** A pen with the methods that a test needs; the others do nothing. */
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
