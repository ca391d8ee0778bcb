import { type BoxProps, makeNode, type ViewNode } from '../node.ts';

export interface PictureProps extends BoxProps {
  /** Path of the picture; none where the code sets it. Without a size the node takes the picture's. */
  frame?: string;
  /** Sliced keeps the borders that the picture's recipe names; tiled repeats it. */
  mode?: 'simple' | 'sliced' | 'tiled' | 'filled';
  /** The node takes the size of every picture that the code gives it. */
  fit?: boolean;
  fillType?: 'horizontal' | 'vertical' | 'radial';
  fillStart?: number;
  fillRange?: number;
  /** Reacts to presses; for rows and cells that can be pressed. */
  press?: boolean;
}

export function Picture(props: PictureProps): ViewNode {
  const { frame, mode, fit, fillType, fillStart, fillRange, press, ...box } = props;
  const size = fit ? 'raw' : undefined;
  return makeNode(
    box,
    { type: 'Sprite', frame, mode, size, fillType, fillStart, fillRange },
    press && { type: 'Button', zoom: 0.97 },
  );
}
