import {
  Box,
  Button,
  colors,
  EventHeader,
  ItemCell,
  List,
  PAGE,
  Page,
  Picture,
  Progress,
  RedDot,
  Rich,
  Row,
  RuleButton,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';

const WIDTH = 676;
const PRIZE = { top: 424, height: 152 } as const;
const LIST = PRIZE.top + PRIZE.height + 8;
const GOAL = { width: 652, height: 124 } as const;

/** A glowing frame around a reward that can be claimed. */
function Due(size: { width: number; height: number }): ViewNode {
  return (
    <Picture
      name="due"
      frame="Atlas/General/selected"
      mode="sliced"
      {...size}
      plays="Clip/Motion/lift"
      active={false}
    />
  );
}

/** The carnival: how to get points, the reward for the whole round, and the goals. */
export default (
  <Page name="CarnivalView" background="arena" plain>
    <Box name="carnival" {...WINDOW} pin={{ left: 0, right: 0, top: 0, bottom: PAGE.foot, inset: true }}>
      <EventHeader event="carnival" width={660} height={240} pin={{ top: 14, centerX: 0 }} />
      <Box name="title" width={WIDTH} height={72} pin={{ top: 260, centerX: 0 }}>
        <Picture name="timeLeft" frame="Atlas/General/counter" mode="sliced" width={404} height={48} left={0}>
          <Text name="txtTimeLeft" size={22} outline width={376} height={34} />
        </Picture>
        <Box name="layout" width={52} height={52} left={414}>
          <RuleButton name="btnDetails" />
        </Box>
        <Button name="btnRecruit" label="前往招募" labelSize={28} width={196} height={72} right={0} />
      </Box>
      <Picture
        name="shangdiantu"
        frame="Atlas/General/slate"
        mode="sliced"
        width={WIDTH}
        height={82}
        pin={{ top: 338, centerX: 0 }}
      >
        <Rich name="txtDesc" size="text" images="Atlas/Inline" y={18} />
        <Box name="round" width={WIDTH} height={34} y={-20}>
          <Row name="layout" height={34} gap={10} align="center">
            <Text size={22} outline color={colors.cream}>
              当前轮次
            </Text>
            <Text name="txtRound" size="text" outline color={colors.gold}>
              1/4
            </Text>
          </Row>
        </Box>
      </Picture>
      <Picture
        name="round"
        frame="Atlas/General/menu"
        mode="sliced"
        width={WIDTH}
        height={PRIZE.height}
        pin={{ top: PRIZE.top, centerX: 0 }}
        press
      >
        <Picture frame="Atlas/Feature/welfare" width={104} height={104} left={24} y={2} />
        <Text size="text" color={colors.brown} align="left" left={150} top={12} width={400} height={34}>
          完成本轮获得
        </Text>
        <Row name="items" height={88} gap={10} align="center" anchorX={0} left={148} bottom={14}>
          <ItemCell name="ItemCom" size={88} check />
        </Row>
        <Text name="txtRound" size="heading" color={colors.cocoa} right={30} width={110} height={46} />
        <Due width={WIDTH} height={PRIZE.height} />
        <RedDot right={-4} top={-6} />
      </Picture>
      <Picture
        frame="Atlas/General/inset"
        mode="sliced"
        width={WIDTH}
        height={WINDOW.height - PAGE.foot - LIST}
        pin={{ top: LIST, bottom: 8, centerX: 0 }}
      />
      <List
        name="scrollView"
        width={GOAL.width}
        height={WINDOW.height - PAGE.foot - LIST - 20}
        pin={{ top: LIST + 6, bottom: 14, centerX: 0 }}
        gap={8}
        ground="#e9cb98"
      >
        <Picture name="Item" frame="Atlas/General/panel" mode="sliced" {...GOAL} press>
          <Text
            name="txtTitle"
            size="text"
            color={colors.brown}
            align="left"
            left={24}
            top={16}
            width={430}
            height={36}
          />
          <Progress name="progressBar" kind="yellow" width={420} height={34} left={22} bottom={20}>
            <Text name="txtProgress" size="note" outline y={1} width={300} height={28} />
          </Progress>
          <Row name="items" height={88} gap={8} align="center" anchorX={1} right={20}>
            <ItemCell name="ItemCom" size={88} check />
          </Row>
          <Due {...GOAL} />
          <RedDot right={2} top={4} />
        </Picture>
      </List>
    </Box>
  </Page>
);
