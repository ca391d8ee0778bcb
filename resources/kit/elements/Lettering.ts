import { INK, type Tone } from '../../Art/style.ts';
import { type BoxProps, makeNode, textOf, type ViewNode } from '../node.ts';

export interface LetteringProps extends BoxProps {
  /** Design pixels. Words that find no room get smaller, down to 70 %, and then go on more lines. */
  size: number;
  /** What the letters are made of. */
  metal: Tone;
  /** The colour around them. */
  rim?: string;
  /** How far they lean. */
  slant?: number;
}

/** Large words for events and great moments: letters of metal with a rim, which throw a shadow. */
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
