import { Box, Column, colors, Picture, Popup, Text } from '#view';

/** The bonuses for several heroes of one element. */
export default (
  <Popup name="JobAdditionView" title="阵营加成" tone="blue" width={640} height={420}>
    <Text name="txtDesc" size="text" color={colors.brown} top={88} width={540}>
      当上阵所有英雄中，相同种族英雄达到3个或以上时，该种族英雄造成伤害提升
    </Text>
    <Column name="layout" top={174} width={550} gap={12} align="center">
      <Picture name="Item" frame="Atlas/General/slate" mode="sliced" width={550} height={76}>
        <Box name="star" width={64} height={64} left={12}>
          <Picture name="imgStar" frame="Atlas/Cards/star1" width={64} height={64} />
        </Box>
        <Text name="txtDesc" size="text" outline align="left" left={90} width={448} height={64} />
      </Picture>
    </Column>
  </Popup>
);
