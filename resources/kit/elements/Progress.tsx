import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';

export interface ProgressProps extends BoxProps {
  width: number;
  kind?: 'green' | 'blue' | 'yellow' | 'red' | 'white';
  progress?: number;
}

/** A bar from 0 to 1, filled from the left. Its fill is "bar"; children stand on top of it. */
export function Progress({ kind = 'green', progress, children, ...box }: ProgressProps): ViewNode {
  const { width, height = 30 } = box;
  return makeNode(
    {
      ...box,
      height,
      children: [
        <Picture
          name="bar"
          frame={`Atlas/General/bar_${kind}`}
          mode="sliced"
          anchorX={0}
          x={4 - width * (box.anchorX ?? 0.5)}
          width={width - 8}
          height={height - 8}
        />,
        children,
      ],
    },
    { type: 'Sprite', frame: 'Atlas/General/bar_back', mode: 'sliced' },
    { type: 'ProgressBar', bar: 'bar', progress },
  );
}
