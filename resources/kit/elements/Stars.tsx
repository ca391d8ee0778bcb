import { type BoxProps, makeNode, type ViewNode } from '../node.ts';
import { Row } from './Flow.ts';
import { Picture } from './Picture.ts';

/** Stars out of a total, for `StarCom`. */
export function Stars({ size = 34, ...box }: BoxProps & { size?: number }): ViewNode {
  const star = { width: size, height: size };
  return (
    <Row height={size} gap={2} align="center" {...box}>
      {makeNode(
        {
          name: 'Item',
          ...star,
          children: [
            <Picture frame="Atlas/General/star_off" {...star} />,
            <Picture name="mark" frame="Atlas/General/star_on" {...star} />,
          ],
        },
        { type: 'Toggle', checkMark: 'mark', interactable: false },
      )}
    </Row>
  );
}
