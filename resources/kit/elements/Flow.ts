import { type BoxProps, makeNode, type ViewNode } from '../node.ts';

export interface FlowProps extends BoxProps {
  /** Space between neighbours. Grids can have two values, horizontal and vertical. */
  gap?: number | [number, number];
  /** Space at the ends: one value, or left, top, right, bottom. */
  padding?: number | [number, number, number, number];
  /** The alignment of smaller children across the direction. By default, they keep their own coordinate. */
  align?: 'start' | 'center' | 'end';
  /** The node keeps its size instead of growing with its children. */
  fixed?: boolean;
}

/** Children side by side. */
export function Row(props: FlowProps): ViewNode {
  return flow('horizontal', props);
}

/** Children one below the other. */
export function Column(props: FlowProps): ViewNode {
  return flow('vertical', props);
}

/** Children in rows. Without `columns`, each row has as many as fit. */
export function Grid({ columns, ...props }: FlowProps & { columns?: number }): ViewNode {
  return flow('grid', props, columns);
}

function flow(direction: 'horizontal' | 'vertical' | 'grid', props: FlowProps, columns?: number): ViewNode {
  const { gap, padding, align, fixed, ...box } = props;
  const [across, down] = Array.isArray(gap) ? gap : [gap, gap];
  const [left, top, right, bottom] = Array.isArray(padding) ? padding : [padding, padding, padding, padding];
  return makeNode(box, {
    type: 'Layout',
    direction,
    resize: fixed ? undefined : 'container',
    spacingX: across,
    spacingY: down,
    paddingLeft: left,
    paddingTop: top,
    paddingRight: right,
    paddingBottom: bottom,
    align,
    columns,
  });
}
