import type { BoxProps, ViewNode } from '../node.ts';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

/** A player's round face with the level, "level/txtLevel". The code loads the face into the node itself. */
export function Head({ size = 92, children, ...box }: BoxProps & { size?: number }): ViewNode {
  return (
    <Picture name="imgIcon" frame="Atlas/Head/King" {...box} width={size} height={size}>
      <Picture name="level" frame="Atlas/General/crest" mode="sliced" width={56} height={34} bottom={-14}>
        <Text name="txtLevel" size="note" outline y={2} width={48} height={28}>
          1
        </Text>
      </Picture>
      {children}
    </Picture>
  );
}
