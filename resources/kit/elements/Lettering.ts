import { INK, type Tone } from '../../Art/style.ts';
import { type BoxProps, makeNode, textOf, type ViewNode } from '../node.ts';

export interface LetteringProps extends BoxProps {
  /** In design pixels. If there is not enough space, the text shrinks to 70 %, and then wraps. */
  size: number;
  /** What the letters are made of. */
  metal: Tone;
  /** The colour around them. */
  rim?: string;
  /** The slant of the letters. */
  slant?: number;
}

/** Large words for events and special moments: metal letters with a rim and a shadow. */
export function Lettering({ size, metal, rim = INK, slant, children, ...box }: LetteringProps): ViewNode {
  return makeNode(box, {
    type: 'Lettering',
    wording: textOf(children),
    fontSize: size,
    lineHeight: size,
    bold: true,
    overflow: 'shrink',
    ...metal,
    rim,
    shadow: INK,
    slant,
  });
}
