/*
 * Shows the current head above a scrolling grid of choices, with one button to confirm. The list
 * holds a single HeadItem, which carries the marks for a chosen head and a head in use.
 */
import { Box, Button, colors, List, Picture, Popup, Text } from '#view';

/**
 * Four cells, three gaps of 12 and the padding need 4 * 116 + 36 + 24 = 524 of the list's 544. A
 * cell wider than 121 would no longer fit four times.
 */
const CELL = 116;

/** The choice of the player's head. */
export default (
  <Popup tall name="HeadView" title="更换头像" width={620} height={960} close>
    <Picture name="curHead" frame="Atlas/Head/King" width={160} height={160} top={76} />
    <Picture frame="Atlas/General/inset" mode="sliced" width={560} height={540} top={250} />
    <List name="scrollView" width={544} height={520} top={260} columns={4} gap={[12, 12]} padding={12}>
      <Box name="HeadItem" width={CELL} height={CELL}>
        <Picture name="imgHead" frame="Atlas/Head/King" width={104} height={104} />
        <Picture name="imgSel" frame="Atlas/Setting/chosen">
          <Picture frame="Atlas/General/tick" width={40} height={40} right={0} top={0} />
        </Picture>
        <Text name="txtUsed" size="note" color={colors.gold} outline y={-44}>
          使用中
        </Text>
      </Box>
    </List>
    <Button name="btnSelect" kind="green" label="使用" width={240} height={84} bottom={50} />
  </Popup>
);
