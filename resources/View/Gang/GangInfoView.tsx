/*
 * Places the flag and level on the left, the name and three captioned facts on the right, and the
 * notice across the bottom. The level's crest is centred under the flag and overlaps its lower
 * edge by 10.
 */
import { Box, colors, Picture, Popup, Text, type ViewNode } from '#view';

/**
 * Adds one captioned line to the column on the right. Every line calls its value txtValue, so the
 * value has to be reached through the name of the line, such as chairman.
 */
function Fact({ name, caption, index }: { name: string; caption: string; index: number }): ViewNode {
  // Each index moves the line down by 42, which is its height of 38 plus a gap of 4: the tops are
  // 134, 176 and 218. A fourth line would cover 260 to 298 and still clear the notice, which
  // starts at 304, but a fifth would not.
  return (
    <Box name={name} width={310} height={38} left={214} top={134 + index * 42}>
      <Text size="text" color={colors.sand} align="left" left={0} width={104} height={34}>
        {caption}
      </Text>
      <Text
        name="txtValue"
        size="text"
        color={colors.brown}
        align="left"
        left={108}
        width={200}
        height={34}
      />
    </Box>
  );
}

/** What other players can see of a guild. */
export default (
  <Popup name="GangInfoView" title="公会信息" icon="guild" width={580} height={560} close>
    <Picture name="imgIcon" frame="Atlas/Gang/flag1" width={140} height={168} left={48} top={84} />
    <Picture
      name="level"
      frame="Atlas/General/crest"
      mode="sliced"
      width={80}
      height={36}
      left={78}
      top={242}
    >
      <Text name="txtLevel" size="note" outline y={2} width={72} height={28} />
    </Picture>
    <Text
      name="txtName"
      size="heading"
      color={colors.cocoa}
      align="left"
      left={214}
      top={78}
      width={310}
      height={50}
    />
    <Fact name="chairman" caption="会长：" index={0} />
    <Fact name="members" caption="成员：" index={1} />
    <Fact name="number" caption="编号：" index={2} />
    <Picture name="notice" frame="Atlas/General/inset" mode="sliced" width={492} height={210} bottom={46}>
      <Text size="label" color={colors.cocoa} top={12} width={440} height={40}>
        公会公告
      </Text>
      <Text
        name="txtNotice"
        size="text"
        color={colors.brown}
        align="left"
        verticalAlign="top"
        lineHeight={32}
        top={58}
        width={448}
        height={140}
      />
    </Picture>
  </Popup>
);
