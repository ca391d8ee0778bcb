import { colors } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Box } from './Box.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** A stamp that marks something as done, hidden until the code shows it. */
export function Stamp({ words = '已领取', ...box }: BoxProps & { words?: string }): ViewNode {
  return (
    <Picture
      name="received"
      frame="Atlas/General/stamp"
      mode="sliced"
      width={124}
      height={56}
      rotation={10}
      active={false}
      {...box}
    >
      <Text size={26} color={colors.good} width={100} height={36}>
        {words}
      </Text>
    </Picture>
  );
}

export interface HeadingProps extends BoxProps {
  words: string;
  textName?: string;
  /** For coloured backgrounds, on which dark text is hard to read. */
  light?: boolean;
}

/** The heading of a section between two flourishes, "title/txtTitle". */
export function Heading({ words, textName = 'txtTitle', light, ...box }: HeadingProps): ViewNode {
  const { width = 480, height = 44 } = box;
  const room = width - 210;
  return (
    <Box name="title" {...box} width={width} height={height}>
      {light && <Picture frame="Atlas/General/toast" mode="sliced" width={width} height={height} />}
      <Picture frame="Atlas/General/flourish" left={4} />
      <Picture frame="Atlas/General/flourish" right={4} scaleX={-1} />
      <Text
        name={textName}
        size="heading"
        color={light ? colors.cream : colors.cocoa}
        outline={light || undefined}
        width={room}
        height={44}
      >
        {words}
      </Text>
    </Box>
  );
}

export interface EmptyProps extends BoxProps {
  words: string;
  /** A name from `Art/Feature.ts`. */
  icon: string;
  textName?: string;
  light?: boolean;
}

/** The text of an empty list, "empty". The code shows it. */
export function Empty({ words, icon, textName, light, ...box }: EmptyProps): ViewNode {
  const { width = 420 } = box;
  return (
    <Box name="empty" height={210} {...box} width={width}>
      <Picture frame={`Atlas/Feature/${icon}`} width={128} height={128} y={34} opacity={120} />
      <Text name={textName} size="text" color={light ? colors.cream : colors.sand} y={-66} width={width}>
        {words}
      </Text>
    </Box>
  );
}

/** The worth of an offer compared with its price, "rebate/txtRebate". */
export function Rebate(box: BoxProps): ViewNode {
  return (
    <Picture
      name="rebate"
      frame="Atlas/General/btn_red1"
      mode="sliced"
      width={112}
      height={86}
      rotation={-8}
      {...box}
    >
      <Text name="txtRebate" size={24} lineHeight={28} outline="#7c1526" y={4} width={100} height={64} />
    </Picture>
  );
}
