import {
  Banner,
  Box,
  Button,
  Column,
  colors,
  ItemGrid,
  Picture,
  Rays,
  Row,
  Screen,
  Shade,
  Text,
  WINDOW,
} from '#view';

const BANNER = { width: 600, height: 250 };
const BUTTONS = 100;

/** The result of a battle. The code shows one banner and one button, and makes space for the rewards. */
export default (
  <Screen name="BattleResultView">
    <Shade opacity={190} />
    <Picture
      name="mask"
      frame="Atlas/Battle/banner"
      mode="sliced"
      width={WINDOW.width}
      height={520}
      pin={{ left: 0, right: 0 }}
    />
    <Column name="root" width={WINDOW.width} gap={36} align="center" padding={[0, 0, 0, 0]}>
      <Column name="layout" width={WINDOW.width} gap={10} align="center">
        <Box name="New Node" width={WINDOW.width} height={270}>
          <Box name="imgWin" {...BANNER} y={20}>
            <Rays size={760} />
            <Banner of="win" {...BANNER} />
          </Box>
          <Banner of="lose" name="imgFail" {...BANNER} y={20} active={false} />
          <Text name="apWin" size="label" color={colors.gold} outline y={-118} active={false}>
            +30
          </Text>
          <Text name="apLose" size="label" color="#ff9f92" outline y={-118} active={false}>
            -30
          </Text>
        </Box>
        <ItemGrid name="container" size={108} gap={16} width={600} height={124} />
      </Column>
      <Box name="bottom" width={WINDOW.width} height={BUTTONS}>
        <Text name="txtTiips" size="text" outline y={80} active={false} />
        <Button name="btnVideoAd" kind="purple" width={330} height={BUTTONS}>
          <Row name="New Layout" height={60} gap={10} align="center" y={4}>
            <Picture frame="Atlas/Feature/battlePass" width={56} height={56} />
            <Text name="txtLabel" size="heading" outline="#4b1f8c">
              双倍领取
            </Text>
          </Row>
        </Button>
        <Button name="btnReceive" kind="yellow" label="领取" width={280} height={BUTTONS} />
        <Button name="btnExit" kind="blue" label="离开" width={280} height={BUTTONS} />
      </Box>
    </Column>
  </Screen>
);
