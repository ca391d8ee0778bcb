/*
 * Draws a guild's flag, level, name, chairman and member count on a panel, and places the caller's
 * children after them. The text widths shrink by "room", but nothing ties the children to that
 * space, so the caller must choose a value that covers its buttons.
 */
import { type BoxProps, colors, Picture, Text, type ViewNode } from '#view';

/** Another guild in a list, for `GangListItemCom`, with space for buttons at the right. */
export function GuildRow({ room = 0, children, ...box }: BoxProps & { room?: number }): ViewNode {
  // The defaults apply when the caller gives no size. They are passed on after the spread of box,
  // so the panel and the text widths use the same numbers.
  const { width = 640, height = 128 } = box;
  const left = 112;
  const words = { size: 'note', color: colors.sand, align: 'left', height: 28 } as const;
  // Half the space right of the flag, less a margin of 20: (640 - 112 - 0 - 20) / 2 = 254, or 179
  // with a room of 150. The chairman's line takes both halves, the member count one half less 50,
  // so width - room must stay above 232 or that text has no width left.
  const half = (width - left - room - 20) / 2;
  return (
    <Picture
      name="Item"
      frame="Atlas/General/panel"
      mode="sliced"
      {...box}
      width={width}
      height={height}
      press
    >
      <Picture name="imgIcon" frame="Atlas/Gang/flag1" width={80} height={96} left={18} y={2} />
      <Picture
        name="level"
        frame="Atlas/General/crest"
        mode="sliced"
        width={76}
        height={34}
        left={left}
        top={16}
      >
        <Text name="txtLevel" size="note" outline y={2} width={68} height={28} />
      </Picture>
      <Text
        name="txtName"
        size="label"
        color={colors.brown}
        align="left"
        left={left + 86}
        top={12}
        width={half * 2 - 90}
        height={42}
      />
      <Text name="txtChairman" {...words} left={left} top={58} width={half * 2} />
      <Picture frame="Atlas/Feature/friends" width={32} height={32} left={left} bottom={10} />
      <Text name="txtMember" {...words} left={left + 40} bottom={12} width={half - 50} />
      {children}
    </Picture>
  );
}
