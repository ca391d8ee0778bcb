import { Box, type BoxProps, colors, ItemCell, Picture, RedDot, Row, Text, type ViewNode } from '#view';

const KINDS = ['crown', 'armor', 'gloves', 'boots', 'ring', 'cape'];

/** The level of a piece, in the corner of its cell. */
export function LevelSign({ size = 104 }: { size?: number }): ViewNode {
  return (
    <Box name="level" width={size} height={size}>
      <Text name="txtLevel" size="note" outline left={12} top={8} />
    </Box>
  );
}

/**
 * One of the king's equipment slots, for `FabaoSlotCom`. With `choice`, a frame marks the selected slot; with `dot`, a
 * red dot shows that an upgrade is possible.
 */
export function SlotCell({
  size = 104,
  choice,
  dot,
}: {
  size?: number;
  choice?: boolean;
  dot?: boolean;
}): ViewNode {
  return (
    <ItemCell name="ItemCom" size={size}>
      <Box name="kind">
        {KINDS.map(kind => (
          <Picture
            frame={`Atlas/Item/${kind}1`}
            width={size * 0.64}
            height={size * 0.64}
            color="#000000"
            opacity={70}
            active={false}
          />
        ))}
      </Box>
      <LevelSign size={size} />
      <Text name="txtIntensify" size="text" color="#ffe067" outline right={10} bottom={5} />
      {choice && (
        <Picture
          name="ndSelected"
          frame="Atlas/General/selected"
          mode="sliced"
          width={size + 12}
          height={size + 12}
          active={false}
        />
      )}
      {dot && <RedDot right={-4} top={-4} />}
    </ItemCell>
  );
}

/** An entry from refining, for `FabaoCitiaoCom`. With `marks`, it can be locked and compared. */
export function EntryRow({ marks, ...box }: BoxProps & { marks?: boolean }): ViewNode {
  const { width = 290 } = box;
  return (
    <Picture frame="Atlas/General/row" mode="sliced" height={46} press={marks} {...box} width={width}>
      <Row name="flags" height={30} left={10} width={30} fixed align="center">
        <Picture name="flag0" frame="Atlas/FaBao/flag0" width={26} height={26} />
        <Picture name="flag1" frame="Atlas/Inline/flag1" width={30} height={30} />
      </Row>
      <Text
        name="txtName"
        size={22}
        color={colors.brown}
        align="left"
        left={46}
        width={width - (marks ? 96 : 58)}
        height={40}
      />
      {marks && <Picture name="imgLock" frame="Atlas/General/unlock" width={46} height={46} right={2} />}
      {marks && <Picture name="imgArrow" frame="Atlas/General/arrow_up" width={32} height={32} right={8} />}
    </Picture>
  );
}
