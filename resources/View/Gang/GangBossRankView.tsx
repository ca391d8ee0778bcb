/*
 * Shows a scrolling ranking with the player's own row fixed beneath it. Both come from the same
 * row component, so a change to its layout affects the two alike. Only the row in the list gets
 * the text for a vacant place.
 */
import { Box, type BoxProps, colors, Empty, List, Picture, Popup, Rich, Text, type ViewNode } from '#view';

/**
 * The list and its box are 12 wider than a row. In the box of 840 the list ends at 706 and the
 * player's row starts at 840 - 12 - 96 = 732.
 */
const ROW = { width: 576, height: 96 } as const;

/** A member and the damage dealt to the boss. */
function Hunter({ frame, empty, ...box }: BoxProps & { frame: string; empty?: boolean }): ViewNode {
  // The box properties are spread after ROW, so a caller can override the size as well as set the
  // name and position. The rank picture and the rank text are centred on nearly the same point, 58
  // and 59 from the left, so showing both would make them overlap. Without the empty flag,
  // txtEmpty does not exist in the row at all, so code that handles both kinds of row must allow
  // for that.
  return (
    <Picture frame={frame} mode="sliced" {...ROW} {...box}>
      <Picture name="imgRank" width={60} height={65} left={28} />
      <Text name="txtRank" size="label" color={colors.brown} left={8} width={102} height={44} />
      <Picture name="imgHead" width={74} height={74} left={114} />
      <Text
        name="txtName"
        size="text"
        color={colors.brown}
        align="left"
        left={200}
        width={350}
        top={12}
        height={36}
      />
      <Rich name="txtHurt" size={22} color={colors.cocoa} anchorX={0} left={200} y={-20} />
      {empty && (
        <Text name="txtEmpty" size="text" color={colors.sand} width={240} height={40}>
          虚位以待
        </Text>
      )}
    </Picture>
  );
}

/** Today's ranking of the hunt for the guild's boss. */
export default (
  <Popup tall name="GangBossRankView" title="讨伐排行榜" width={660} height={960} close>
    <Box name="rank" width={ROW.width + 12} height={840} top={70}>
      <List name="scrollView" width={ROW.width + 12} height={706} top={0} gap={8} ground="#fbe9c8">
        <Hunter name="Item" frame="Atlas/General/row" empty />
      </List>
      <Empty words="虚位以待" icon="battle" y={80} active={false} />
      <Hunter name="self" frame="Atlas/Gang/rank_bg2" bottom={12} />
    </Box>
  </Popup>
);
