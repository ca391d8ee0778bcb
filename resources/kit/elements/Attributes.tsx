/*
 * Builds attributes in two styles: rows on a plate with an icon, alone or in a column, and plain
 * text. Both show the current value and, in a group named "next", an arrow with the value after
 * the next step. As both values are named "txtValue", code has to tell them apart by their parent.
 */
import { colors } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Column, Row } from './Flow.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** One attribute with its value and the value after the next step, for `AttributeCom`. */
export function AttributeRow(props: BoxProps): ViewNode {
  // An undefined width also becomes 460 here. Attributes relies on this, since it passes on
  // `rowWidth` even if it was not given.
  const { width = 460 } = props;
  // The width comes after the props, so that an undefined one in them cannot replace the default.
  // The icon ends at 46 and the layout begins at 50; its width - 54 leaves 4 at the right, so it
  // is 406 wide in a row of 460.
  return (
    <Picture
      name="uiAttributeItem"
      frame="Atlas/General/row"
      mode="sliced"
      height={48}
      {...props}
      width={width}
    >
      <Picture name="imgIcon" width={38} height={38} left={8} />
      <Row name="layout" left={50} width={width - 54} height={48} gap={6} align="center" fixed>
        <Row name="cur" height={48} gap={5} align="center">
          <Text name="txtName" size={22} color={colors.cocoa} />
          <Text name="txtValue" size={22} color={colors.brown} />
        </Row>
        <Row name="next" height={48} gap={4} align="center">
          <Picture frame="Atlas/General/arrow_up" width={22} height={22} />
          <Text name="txtValue" size={22} color={colors.good} />
        </Row>
      </Row>
    </Picture>
  );
}

/** A list of attributes, for `AttributeContainer`. */
export function Attributes({ name, rowWidth, ...box }: BoxProps & { rowWidth?: number }): ViewNode {
  return (
    <Column name={name} gap={6} align="center" {...box}>
      <AttributeRow width={rowWidth} />
    </Column>
  );
}

/** "攻击： 12%" as plain text with the value after the next step, for `TxtAttributeCom`. */
export function AttributeText(props: BoxProps): ViewNode {
  // The current value is directly in the row here, not in a group "cur" as in AttributeRow. The
  // props come last and can replace the height, gap and alignment.
  return (
    <Row height={34} gap={4} align="center" {...props}>
      <Text name="txtName" size="text" color={colors.cocoa} />
      <Text name="txtValue" size="text" color={colors.brown} />
      <Row name="next" height={34} gap={4} align="center">
        <Picture frame="Atlas/General/arrow_up" width={24} height={24} />
        <Text name="txtValue" size="text" color={colors.good} />
      </Row>
    </Row>
  );
}
