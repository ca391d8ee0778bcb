import { colors } from '../../Art/style.ts';
import type { BoxProps, ViewNode } from '../node.ts';
import { Head } from './Head.tsx';
import { Picture } from './Picture.ts';
import { Text } from './Text.ts';

export interface PersonRowProps extends BoxProps {
  /** Space at the right for buttons. */
  room?: number;
  /** Shows whether the person is online, "txtTime". */
  time?: boolean;
}

/** Another player in a list, for `AbsPersonCom`: face with level, name, and buttons beside them. */
export function PersonRow({ room = 160, time = true, children, ...box }: PersonRowProps): ViewNode {
  const { width = 560, height = 116 } = box;
  const words = { align: 'left', left: 124, width: width - 136 - room } as const;
  return (
    <Picture name="Item" frame="Atlas/General/panel" mode="sliced" {...box} width={width} height={height}>
      <Head size={82} left={20} y={6} />
      <Text
        name="txtName"
        size="text"
        lineHeight={28}
        color={colors.brown}
        {...words}
        top={time ? 12 : 16}
        height={time ? 60 : height - 32}
      />
      {time && <Text name="txtTime" size="note" {...words} bottom={12} height={30} />}
      {children}
    </Picture>
  );
}
