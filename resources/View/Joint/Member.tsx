/*
 * Draws one castle card, whose caller adds its own badge or button as children.
 */
import { type BoxProps, colors, Head, Picture, Text, type ViewNode } from '#view';

/**
 * Shared with the empty seat in `MatchingView`, so both cover the same area.
 */
export const MEMBER = { width: 312, height: 350 } as const;

/** A member of a team in the colours of his castle, for `TeamItemCom`. */
export function Member({ tone, children, ...box }: BoxProps & { tone: 'blue' | 'red' }): ViewNode {
  // `box` is spread after `MEMBER`, so a caller's width or height wins.
  return (
    <Picture frame={`Atlas/General/window_${tone}`} mode="sliced" {...MEMBER} {...box}>
      <Head size={150} top={48} />
      <Text name="txtName" size="label" color={colors.brown} top={228} width={260} height={40} />
      <Picture frame="Atlas/General/inset" mode="sliced" width={150} height={40} top={276} />
      <Text name="txtServer" size="text" color={colors.cocoa} top={280} width={140} height={32} />
      {children}
    </Picture>
  );
}
