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
  /** The code places the rows itself; the content then only has its upper (or left) edge in place. */
  free?: boolean;
  /** The colour of what the list lies on: rows fade into it at both ends instead of being cut off. */
  ground?: string;
}

/** Height of the soft ends. */
const EDGE = 22;

/**
 * A scrolling list: the children stand in "view/content", one below the other, from the upper edge. Rows that the
 * code copies from a template go there too. It follows every change of its own size, so that a list may be pinned to the
 * edges of a page.
 */
export function List(props: ListProps): ViewNode {
  const { direction = 'vertical', columns, free, gap, padding: _, align, ground, children, ...box } = props;
  // The first and the last row come to rest beside the soft ends, not under them.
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

/** The ground's colour, which fades downwards. */
function Edge(props: BoxProps): ViewNode {
  return <Picture frame="Atlas/General/edge" {...props} height={EDGE} />;
}
