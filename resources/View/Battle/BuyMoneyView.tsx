import { Box, Button, colors, Picture, Popup, Rich, Row, Text } from '#view';

/** Offers sunlight for watching a video. */
export default (
  <Popup name="BuyMoneyView" width={560} height={560} title="补充阳光" close>
    <Box name="icon" width={200} height={180} y={110}>
      <Picture frame="Atlas/Battle/sun" width={170} height={170} y={22} />
      <Text name="txtCount" size="title" outline outlineWidth={4} y={-74}>
        50
      </Text>
    </Box>
    <Rich name="txtDesc" size="text" color={colors.brown} align="center" maxWidth={460} y={-30} />
    <Button name="btnBuy" kind="purple" width={250} height={96} y={-134}>
      <Picture name="adsIcon" frame="Atlas/Feature/video" width={58} height={58} x={-62} y={4} />
      <Picture
        name="adCard"
        frame="Atlas/Feature/battlePass"
        width={58}
        height={58}
        x={-62}
        y={4}
        active={false}
      />
      <Text size="heading" outline="#4b1f8c" x={30} y={4}>
        获取
      </Text>
    </Button>
    <Row name="time" gap={6} height={32} align="center" y={-212}>
      <Text size="text" color={colors.cocoa}>
        剩余次数:
      </Text>
      <Text name="txtTime" size="text" color={colors.good}>
        3
      </Text>
    </Row>
  </Popup>
);
