/*
 * Draws the two kinds of row used for rankings: `Standing` for a player and `RankAward` for the
 * rewards of a range. Both start from the size in `STANDING` and apply the caller's properties
 * last, so a caller can place or resize a row.
 */
import { Box, type BoxProps, colors, ItemCell, Picture, Row, Text, type ViewNode } from '#view';

/**
 * Also sets the width of the lists that hold these rows.
 */
export const STANDING = { width: 616, height: 92 } as const;

/** A player in the ranking: rank, head, name, points, and the jade that the rank gives. */
export function Standing({ frame, ...box }: BoxProps & { frame: string }): ViewNode {
  // The rank's picture and its number share the centre 44 from the left edge: 14 + 60 / 2, and 44
  // - 308 = -264 from the middle. The income is anchored at the right, so a longer number grows to
  // the left.
  return (
    <Picture frame={frame} mode="sliced" {...STANDING} {...box}>
      <Picture name="imgRank" width={60} height={65} left={14} />
      <Text
        name="txtRank"
        size="label"
        color={colors.brown}
        x={44 - STANDING.width / 2}
        width={84}
        height={44}
      />
      <Picture name="imgHead" width={72} height={72} left={88} />
      <Text
        name="txtName"
        size="text"
        color={colors.brown}
        align="left"
        anchorX={0}
        left={166}
        width={204}
        height={38}
      />
      <Box name="exp" width={112} height={44} left={372}>
        <Picture name="imgStage" width={44} height={34} left={0} />
        <Text name="txtExp" size="text" color={colors.brown} align="left" left={48} width={66} height={36} />
      </Box>
      <Row name="output" height={40} gap={2} align="center" anchorX={1} right={10}>
        <Picture frame="Atlas/Item/jade" width={30} height={30} />
        <Text name="txtOutput" size="note" color={colors.good} />
      </Row>
    </Picture>
  );
}

/** The rewards for a range of ranks. */
export function RankAward({ frame, ...box }: BoxProps & { frame: string }): ViewNode {
  // The height of 108 must follow the spread of `STANDING`, or its 92 would win.
  return (
    <Picture frame={frame} mode="sliced" {...STANDING} height={108} {...box}>
      <Picture name="imgRank" width={68} height={74} left={34} />
      <Text
        name="txtRank"
        size="label"
        color={colors.brown}
        x={80 - STANDING.width / 2}
        width={150}
        height={44}
      />
      <Row name="items" height={84} gap={12} align="center" anchorX={0} left={180}>
        <ItemCell name="ItemCom" size={82} />
      </Row>
    </Picture>
  );
}
