/*
 * Lays out the mailbox: a scrolling list with one sample row, a notice for when it is empty, and
 * two buttons for acting on the mails in bulk. The list, the notice and the buttons are siblings,
 * so each can be shown or hidden without the others.
 */
import { Box, Button, colors, Empty, List, Picture, Popup, RedDot, Text } from '#view';

/**
 * Leaves 6 on either side within the list's 588. The labels start at 120 and are 430 wide, ending
 * at 550, so a wider label would soon leave the row.
 */
const ROW = { width: 576, height: 112 } as const;

export default (
  <Popup tall name="MailView" title="邮件" icon="mail" width={660} height={1000} close>
    <Picture frame="Atlas/General/inset" mode="sliced" width={604} height={780} top={66} />
    <List name="scrollView" width={588} height={768} top={72} gap={8} ground="#e9cb98">
      <Picture name="MailItem" frame="Atlas/General/panel" mode="sliced" {...ROW} press>
        <Picture name="imgIcon" frame="Atlas/Mail/icon_weidu" width={76} height={76} left={20}>
          <RedDot name="redDot" right={-8} top={-8} />
        </Picture>
        <Text
          name="txtTitle"
          size="label"
          color={colors.brown}
          align="left"
          left={120}
          top={16}
          width={430}
          height={44}
        />
        <Text
          name="txtTime"
          size="note"
          color={colors.sand}
          align="left"
          left={120}
          bottom={16}
          width={430}
          height={28}
        />
      </Picture>
    </List>
    <Empty words="这里空空的！" icon="mail" y={30} />
    <Box name="bottom" width={600} height={86} bottom={42}>
      <Button name="btnDelete" kind="gray" label="一键删除" width={230} height={84} x={-130} />
      <Button name="btnReceive" label="一键领取" width={230} height={84} x={130} />
    </Box>
  </Popup>
);
