import { type BoxProps, EVERY_EDGE, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

/** The design's window. The real one can be higher or wider. */
export const WINDOW = { width: 720, height: 1280 } as const;

/** Landscapes are aligned at the centre, rooms at the upper edge. */
const LANDSCAPES = ['login', 'home'];

export interface ScreenProps extends BoxProps {
  name: string;
  /** A landscape behind everything, from "Texture/Background/". */
  background?: string;
}

/**
 * The root of a view, which always covers the window. Children are placed relative to its centre; pin those that belong
 * to an edge.
 */
export function Screen({ background, children, ...box }: ScreenProps): ViewNode {
  const hangs = background && !LANDSCAPES.includes(background);
  const scenery = background && (
    <Picture frame={`Texture/Background/${background}`} {...(hangs && { top: 0, pin: { top: 0 } })} />
  );
  return makeNode({ ...WINDOW, pin: EVERY_EDGE, ...box, children: [scenery, children] });
}

/** Darkens everything behind a popup. */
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
