import { type BoxProps, makeNode, type ViewNode } from '../node.ts';

export interface PictureProps extends BoxProps {
  /** The path of the picture, or nothing if the code sets it. Without a size, the node has the size of the picture. */
  frame?: string;
  /** `sliced` does not stretch the borders defined in the picture's recipe; `tiled` repeats the picture. */
  mode?: 'simple' | 'sliced' | 'tiled' | 'filled';
  /** The node adapts to the size of each picture that the code sets. */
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
