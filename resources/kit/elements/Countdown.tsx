import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** The remaining time on a dark plate with a clock: "time/txtTime", or other names given by the screen. */
export function Countdown({ textName = 'txtTime', ...box }: BoxProps & { textName?: string }): ViewNode {
  const { width = 220 } = box;
  return (
    <Picture name="time" frame="Atlas/General/counter" mode="sliced" height={42} {...box} width={width}>
      <Picture frame="Atlas/Feature/online" width={48} height={48} left={-8} y={2} />
      <Text name={textName} size={22} outline x={16} width={width - 64} height={34}>
        00:00:00
      </Text>
    </Picture>
  );
}
