import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/** The design's window. The real one can be higher or wider. */
export const WINDOW = { width: 720, height: 1280 } as const;

const EVERY_EDGE = { left: 0, right: 0, top: 0, bottom: 0 };

export interface ScreenProps extends BoxProps {
  name: string;
  /** A landscape behind everything, from "Texture/Background/". */
  background?: string;
}

/**
 * The root of a view: covers the window whatever its size. Children are placed from its centre; pin those that
 * belong to an edge.
 */
export function Screen({ background, children, ...box }: ScreenProps): ViewNode {
  return makeNode({
    ...WINDOW,
    pin: EVERY_EDGE,
    ...box,
    children: [background && <Picture frame={`Texture/Background/${background}`} />, children],
  });
}

/** Darkens what lies beneath a popup. */
export function Shade({ opacity = 170, ...box }: BoxProps): ViewNode {
  return (
    <Picture
      frame="Atlas/General/white"
      color="#150d26"
      opacity={opacity}
      {...WINDOW}
      pin={EVERY_EDGE}
      {...box}
    />
  );
}
