import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Column, type FlowProps, Grid, Row } from './Flow.ts';

export interface ListProps
  extends Omit<BoxProps, 'width' | 'height'>,
    Pick<FlowProps, 'gap' | 'padding' | 'align'> {
  width?: number;
  height?: number;
  direction?: 'vertical' | 'horizontal';
  /** Several cells side by side. */
  columns?: number;
  /** The code places the rows itself; the content then only has its upper (or left) edge in place. */
  free?: boolean;
}

/**
 * A scrolling list: the children stand in "view/content", one below the other, from the upper edge. Rows that the
 * code copies from a template go there too.
 */
export function List(props: ListProps): ViewNode {
  const { direction = 'vertical', columns, free, gap, padding, align, children, ...box } = props;
  const { width = 0, height = 0, anchorX = 0.5, anchorY = 0.5 } = box;
  const vertical = direction === 'vertical';
  const content = {
    name: 'content',
    width,
    height,
    ...(vertical ? { y: height / 2, anchorY: 1 } : { x: -width / 2, anchorX: 0 }),
  };
  const Flow = columns ? Grid : vertical ? Column : Row;
  return makeNode(
    {
      ...box,
      children: (
        <Box
          name="view"
          x={(0.5 - anchorX) * width}
          y={(0.5 - anchorY) * height}
          width={width}
          height={height}
          parts={[{ type: 'Mask' }]}
        >
          {free ? (
            <Box {...content}>{children}</Box>
          ) : (
            <Flow
              {...content}
              gap={gap}
              padding={padding}
              align={align ?? 'center'}
              {...(columns && { columns })}
            >
              {children}
            </Flow>
          )}
        </Box>
      ),
    },
    { type: 'ScrollView', vertical, horizontal: !vertical },
  );
}
