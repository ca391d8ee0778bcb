import type { BoxProps, ViewNode } from '../node.ts';
import { Row } from './Flow.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** Small pictures of what a card is, for `TagIconCom`. */
export function TagIcons({ size = 30, ...box }: BoxProps & { size?: number }): ViewNode {
  return (
    <Row name="tag" height={size} gap={2} align="center" {...box}>
      <Picture name="Item" width={size} height={size} />
    </Row>
  );
}

/** The same in words on coloured plates, for `TagLabelCom`. */
export function TagLabels(props: BoxProps): ViewNode {
  return (
    <Row height={34} gap={8} align="center" {...props}>
      <Picture name="Item" frame="Atlas/Tag/tagGray" mode="sliced" width={92} height={34}>
        <Text name="txtTag" size={20} outline />
      </Picture>
    </Row>
  );
}
