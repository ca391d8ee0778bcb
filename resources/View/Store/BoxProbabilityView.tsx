import { Box, colors, List, Picture, PictureButton, Popup, Row, Text } from '#view';

/** The chances of recruiting at each level. */
export default (
  <Popup name="BoxProbabilityView" title="概率详情" icon="info" width={620} height={720} close>
    <Box name="layout" width={420} height={64} top={70}>
      <PictureButton name="btnLeft" frame="Atlas/General/arrow_left" left={0} />
      <Picture name="level" frame="Atlas/General/crest" mode="sliced" width={200} height={58}>
        <Text name="txtLevel" size="label" outline y={2} width={180} height={44} />
      </Picture>
      <PictureButton name="btnRight" frame="Atlas/General/arrow_right" right={0} />
    </Box>
    <Picture frame="Atlas/General/inset" mode="sliced" width={548} height={410} y={-14} />
    <List name="scroll" width={520} height={394} y={-14} gap={8} padding={[0, 6, 0, 6]}>
      <Picture name="Item" frame="Atlas/General/row" mode="sliced" width={510} height={70}>
        <Row name="imgType" width={110} height={44} x={-180} />
        <Text name="txtType" size="text" color={colors.brown} x={-10} width={200} height={40} />
        <Text name="txtProbability" size="label" color={colors.sky} x={180} width={120} height={44} />
      </Picture>
    </List>
    <Text size="text" color={colors.cocoa} width={540} bottom={50}>
      招募等级越高，获得高级英雄概率越高。
    </Text>
  </Popup>
);
