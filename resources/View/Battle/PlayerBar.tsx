import { Box, Button, Picture, Row, Text, VideoButton, WINDOW } from '#view';

const EDGE = -WINDOW.height / 2;
/** The size of a piece in the hand: that of the largest tower, two by two cells. */
const HAND_ITEM = 150;

/** Where the player prepares for a wave: sunlight, pieces, and the buttons below them. */
export function PlayerBar() {
  return (
    <Box name="bottom" width={WINDOW.width} height={60} y={EDGE + 390}>
      <Picture
        frame="Atlas/General/base"
        mode="sliced"
        width={WINDOW.width}
        height={620}
        y={-338}
        pin={{ left: -4, right: -4 }}
      />
      <Picture frame="Atlas/Battle/tray" mode="sliced" width={700} height={178} y={-131} />
      <Money />
      <Box name="items" width={WINDOW.width} height={200} y={-131}>
        <HandItem />
      </Box>
      <VideoButton name="btnPray" label="祈祷" kind="purple" width={184} height={100} x={-252} y={-284}>
        <Picture name="lock" frame="Atlas/General/lock" active={false} />
      </VideoButton>
      <Summon />
      <Button
        name="btnBattle"
        label="战斗"
        kind="green"
        width={184}
        height={100}
        labelSize={36}
        x={252}
        y={-284}
      />
    </Box>
  );
}

/** The sunlight that summoning costs. A tap opens the purchase of more. */
function Money() {
  return (
    <Picture
      name="moneyVal"
      frame="Atlas/General/counter"
      mode="sliced"
      width={176}
      height={52}
      y={-18}
      parts={[{ type: 'Button' }]}
    >
      <Picture name="imgIcon" frame="Atlas/Battle/sun" width={66} height={66} x={-74} />
      <Text name="txtMoney" size={32} outline x={4} width={84} height={44}>
        0
      </Text>
      <Picture frame="Atlas/General/plus" width={36} height={36} x={68} />
    </Picture>
  );
}

/** The price is on a light background: it changes from green to red if the player has too little. */
function Summon() {
  return (
    <Button name="btnSummon" kind="yellow" width={290} height={124} y={-280}>
      <Text size={38} outline="#8a4407" outlineWidth={4} y={26}>
        召唤
      </Text>
      <Picture frame="Atlas/General/input" mode="sliced" width={134} height={46} y={-24} />
      <Row name="layout" height={46} gap={6} align="center" y={-24}>
        <Picture frame="Atlas/Battle/sun" width={40} height={40} />
        <Text name="txtExpend" size={30} color="#014609">
          10
        </Text>
      </Row>
    </Button>
  );
}

/** For `DragItemCom`. Some pieces are only available for a video. */
function HandItem() {
  return (
    <Box name="ItemComNode" width={HAND_ITEM} height={HAND_ITEM}>
      <Box name="itemNode" />
      <Picture
        name="imgAdVideo"
        frame="Atlas/General/btn_purple1"
        mode="sliced"
        width={96}
        height={54}
        y={-58}
      >
        <Picture name="adsIcon" frame="Atlas/Feature/video" width={42} height={42} y={3} />
        <Picture name="adCard" frame="Atlas/Feature/battlePass" width={42} height={42} y={3} active={false} />
      </Picture>
    </Box>
  );
}
