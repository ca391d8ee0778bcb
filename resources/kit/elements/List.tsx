import { type BoxProps, EVERY_EDGE, makeNode, type ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Column, type FlowProps, Grid, Row } from './Flow.ts';
import { Picture } from './Picture.ts';

export interface ListProps
  extends Omit<BoxProps, 'width' | 'height'>,
    Pick<FlowProps, 'gap' | 'padding' | 'align'> {
  width?: number;
  height?: number;
  direction?: 'vertical' | 'horizontal';
  /** Several cells side by side. */
  columns?: number;
  /** The code places the rows. The content is then only aligned at its upper (or left) edge. */
  free?: boolean;
  /** The colour behind the list, into which rows fade at both ends instead of being cut off. */
  ground?: string;
}

/** Height of the soft ends. */
const EDGE = 22;

/**
 * A scrolling list. The children are in "view/content", one below the other, from the upper edge, and so are the rows
 * that the code copies from a template. The list adapts to changes of its size, so it can be pinned to the edges of a
 * page.
 */
export function List(props: ListProps): ViewNode {
  const { direction = 'vertical', columns, free, gap, padding: _, align, ground, children, ...box } = props;
  // At the ends of the list, the first and the last row are not covered by the soft ends.
  const padding = props.padding ?? (ground ? [0, EDGE / 2, 0, EDGE / 2] : undefined);
  const { width = 0, height = 0, anchorX = 0.5, anchorY = 0.5 } = box;
  const vertical = direction === 'vertical';
  const content = {
    name: 'content',
    width,
    height,
    ...(vertical ? { y: height / 2, anchorY: 1 } : { x: -width / 2, anchorX: 0 }),
    ...(!columns && { pin: vertical ? { left: 0, right: 0 } : { top: 0, bottom: 0 } }),
  };
  const Flow = columns ? Grid : vertical ? Column : Row;
  const view = { x: (0.5 - anchorX) * width, y: (0.5 - anchorY) * height, width, height };
  return makeNode(
    {
      ...box,
      children: [
        <Box name="view" {...view} pin={EVERY_EDGE} parts={[{ type: 'Mask' }]}>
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
        </Box>,
        ground && vertical && (
          <>
            <Edge color={ground} pin={{ left: 0, right: 0, top: 0 }} />
            <Edge color={ground} scaleY={-1} pin={{ left: 0, right: 0, bottom: 0 }} />
          </>
        ),
      ],
    },
    { type: 'ScrollView', vertical, horizontal: !vertical },
  );
}

/** A gradient in the colour of the background, which fades downwards. */
function Edge(props: BoxProps): ViewNode {
  return <Picture frame="Atlas/General/edge" {...props} height={EDGE} />;
}
