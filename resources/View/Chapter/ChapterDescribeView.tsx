import { Box, colors, Heading, ItemGrid, List, Picture, Popup, Rich, TagLabels, Text } from '#view';

/** The monsters and rewards of a chapter. */
export default (
  <Popup name="ChapterDescribeView" title="关卡介绍" icon="describe" width={620} height={560} y={110}>
    <Heading words="本关怪物" top={66} />
    <Picture name="monster" frame="Atlas/General/inset" mode="sliced" width={550} height={216} top={116}>
      <List name="scrollView" direction="horizontal" width={530} height={204} gap={8} padding={[8, 0, 8, 0]}>
        <Picture name="MonsterItem" frame="Atlas/General/row" mode="sliced" width={158} height={190}>
          <Picture frame="Atlas/General/crest" mode="sliced" width={96} height={14} opacity={70} y={-18} />
          <Box name="actor" y={-14} />
          <TagLabels name="type" y={74} scale={0.8} />
          <Text name="txtName" size="note" color={colors.brown} y={-42} width={150} height={28} />
          <TagLabels name="tag" y={-72} scale={0.8} />
        </Picture>
      </List>
    </Picture>
    <Box name="hero" width={550} height={48} top={344}>
      <Box name="tgas" width={540} height={40}>
        <Box name="view" width={540} height={40}>
          <TagLabels name="content" />
        </Box>
      </Box>
    </Box>
    <Picture name="buff" frame="Atlas/General/bar_back" mode="sliced" width={550} height={120} top={402}>
      <Rich name="txtBuff" size="text" color={colors.cream} maxWidth={500} />
    </Picture>
    {/* A separate window, which is only shown for waves, since a whole chapter has no reward. */}
    <Picture name="award" frame="Atlas/General/window" mode="sliced" width={620} height={230} y={-404}>
      <Heading words="奖励" top={24} />
      <ItemGrid name="itemContainer" size={104} gap={12} y={-26} />
    </Picture>
  </Popup>
);
