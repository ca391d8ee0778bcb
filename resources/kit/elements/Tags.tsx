import { colors } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Row } from './Flow.ts';
import { List } from './List.tsx';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** The tags of a card as small icons, for `TagIconCom`. */
export function TagIcons({ size = 30, ...box }: BoxProps & { size?: number }): ViewNode {
  return (
    <Row name="tag" height={size} gap={2} align="center" {...box}>
      <Picture name="Item" width={size} height={size} />
    </Row>
  );
}

/** The same as text on coloured plates, for `TagLabelCom`. */
export function TagLabels(props: BoxProps): ViewNode {
  return (
    <Row height={34} gap={8} align="center" {...props}>
      <TagLabel />
    </Row>
  );
}

/** A single tag, for lists in which they scroll. */
export function TagLabel(): ViewNode {
  return (
    <Picture name="Item" frame="Atlas/Tag/tagGray" mode="sliced" width={92} height={34}>
      <Text name="txtTag" size="note" outline />
    </Picture>
  );
}

/** The recommended kinds of heroes, "hero" with their tags in "tgas". */
export function WantedHeroes(props: BoxProps & { width: number }): ViewNode {
  return (
    <Picture name="hero" frame="Atlas/General/row" mode="sliced" height={52} {...props}>
      <Text size="text" color={colors.cocoa} align="left" left={16}>
        推荐英雄特性：
      </Text>
      <List name="tgas" direction="horizontal" width={props.width - 230} height={44} left={212} gap={8}>
        <TagLabel />
      </List>
    </Picture>
  );
}
