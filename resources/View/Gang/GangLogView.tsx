/*
 * Lists guild events in a popup, each row with a rich description and a time at its lower right,
 * above a fixed note that 50 entries are kept. That limit is only text here, and nothing in the
 * layout enforces it.
 */
import { colors, List, Picture, Popup, Rich, Text } from '#view';

/**
 * A row of 112 has room for two description lines: 60 high and centred 14 above the middle, they
 * cover 12 to 72, and the time starts at 76. A third line would run into it.
 */
export default (
  <Popup tall name="GangLogView" title="公会日志" icon="record" width={660} height={960} close>
    <List name="list" width={588} height={790} top={72} gap={8} ground="#fbe9c8">
      <Picture name="Item" frame="Atlas/General/row" mode="sliced" width={576} height={112}>
        <Rich
          name="txtDesc"
          size={22}
          lineHeight={30}
          maxWidth={530}
          color={colors.brown}
          anchorX={0}
          left={22}
          y={14}
        />
        <Text
          name="txtTime"
          size="note"
          color={colors.sand}
          align="right"
          right={20}
          bottom={8}
          width={300}
          height={28}
        />
      </Picture>
    </List>
    <Text size="note" color={colors.sand} bottom={44} width={500} height={30}>
      公会动态最多保留50条
    </Text>
  </Popup>
);
