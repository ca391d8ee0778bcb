import { Box, Button, colors, Empty, List, PersonRow, Picture, Popup, Text } from '#view';

/** Gifts from friends that can be collected. */
export default (
  <Popup name="FriendGiftView" title="领取赠送" icon="friends" width={640} height={940} close>
    <Picture frame="Atlas/General/inset" mode="sliced" width={584} height={690} top={70} />
    <List name="scrollView" width={564} height={676} top={77} gap={8} ground="#e9cb98">
      <PersonRow width={556} time={false} room={240}>
        <Box name="gift" width={76} height={76} right={158}>
          <Picture name="imgGfit" frame="Atlas/Item/petCookie" width={70} height={70} />
          <Text name="txtCount" size="text" outline right={0} bottom={0} />
        </Box>
        <Button
          name="btnReceive"
          kind="green"
          label="领取"
          sold="已领取"
          width={130}
          height={70}
          right={16}
        />
      </PersonRow>
    </List>
    <Empty words="还没有礼物，先送一份给别人吧" icon="friends" y={60} />
    <Box name="btnIntroduce" width={88} height={88} left={60} bottom={74} parts={[{ type: 'Button' }]}>
      <Picture name="Background" frame="Atlas/Item/petCookie" width={84} height={84} />
      <Text size="note" color={colors.cocoa} width={130} height={30} bottom={-28}>
        礼物介绍
      </Text>
    </Box>
    <Button name="btnReceive" label="一键领取" width={260} height={88} bottom={54} />
  </Popup>
);
