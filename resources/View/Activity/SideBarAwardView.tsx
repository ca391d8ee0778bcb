/*
 * Builds a popup with three instruction steps, a reward in diamonds and a button to claim it.
 * `Step` has no position of its own, so each one sits in a `Box` that sets its height on the
 * screen. The claim button and the text for a claimed reward overlap at the bottom, so only one of
 * them should be visible at a time.
 */
import { Box, Button, colors, Picture, Popup, Row, Text, type ViewNode } from '#view';

/** A numbered step of the instructions. */
function Step({ number, words }: { number: number; words: string }): ViewNode {
  // Steps are 72 high and placed 84 apart, which leaves 12 between them. The badge ends at 16 + 54
  // = 70 and the words run from 90 to 480 of 500, so longer words need a wider row.
  return (
    <Picture frame="Atlas/General/row" mode="sliced" width={500} height={72}>
      <Picture frame="Atlas/General/crest" mode="sliced" width={54} height={48} left={16}>
        <Text size="text" outline y={2}>
          {number}
        </Text>
      </Picture>
      <Text size="label" color={colors.brown} align="left" left={90} width={390} height={44}>
        {words}
      </Text>
    </Picture>
  );
}

/** How to open the game from the host app's side bar, and the reward for the first time. */
export default (
  <Popup
    name="SideBarAwardView"
    title="侧边栏进入奖励"
    tone="red"
    icon="sidebar"
    width={620}
    height={650}
    close
  >
    <Box y={168}>
      <Step number={1} words="点击侧边栏图标" />
    </Box>
    <Box y={84}>
      <Step number={2} words="点击“这个游戏”" />
    </Box>
    <Box y={0}>
      <Step number={3} words="领取奖励" />
    </Box>
    <Row name="layout" height={104} y={-108}>
      <Picture name="diamond" frame="Atlas/General/slate" mode="sliced" width={220} height={96}>
        <Picture frame="Atlas/General/diamond" width={80} height={80} x={-50} />
        <Text name="txtCount" size="heading" outline x={46} />
      </Picture>
    </Row>
    <Button name="btnReceive" label="点击领取" width={260} height={92} bottom={42} />
    <Text name="txtReceive" size="heading" color={colors.good} bottom={64}>
      已领取
    </Text>
  </Popup>
);
