/*
 * Stacks two framed areas in a popup, a scrolling record of text lines above and a grid of
 * accumulated rewards below, with the button for collecting at the bottom. Each area has its own
 * message for when there is nothing to list. Both lists are named scrollView, so they can only be
 * told apart through their parents, record and containerBg.
 */
import { Box, Button, colors, Empty, Heading, ItemGrid, List, Picture, Popup, Rich, Text } from '#view';

/**
 * Common width of both areas and the button's box. A record line may be WIDTH - 50 = 538 wide: the
 * list is 568, and its padding of 14 on either side leaves 540, so a change to the padding has to
 * be matched in maxWidth.
 */
const WIDTH = 588;

/** The chests that the guild has earned by hunting the boss. */
export default (
  <Popup name="GangBossBoxView" title="击杀宝箱" width={660} height={1000} close>
    <Box name="box" width={WIDTH} height={330} top={70}>
      <Picture name="record" frame="Atlas/General/slate" mode="sliced" width={WIDTH} height={330}>
        <List
          name="scrollView"
          width={WIDTH - 20}
          height={306}
          ground="#44529a"
          gap={12}
          padding={[14, 14, 14, 14]}
          align="start"
        >
          <Rich name="Item" size={22} lineHeight={32} maxWidth={WIDTH - 50} images="Atlas/Inline" />
        </List>
        <Text name="norecord" size="text" outline color={colors.cream} width={480}>
          击杀BOSS可以为公会成员带来奖励
        </Text>
      </Picture>
    </Box>
    <Heading words="累计奖励" top={414} />
    <Picture
      name="containerBg"
      frame="Atlas/General/inset"
      mode="sliced"
      width={WIDTH}
      height={340}
      top={470}
    >
      <List name="scrollView" width={WIDTH - 16} height={320} ground="#e9cb98">
        <ItemGrid name="container" size={98} gap={10} />
      </List>
      <Empty words="暂无奖励" icon="welfare" />
    </Picture>
    <Box name="bottom" width={WIDTH} height={100} bottom={44}>
      <Button name="btnReceive" kind="green" label="领取" width={250} height={90} />
    </Box>
  </Popup>
);
