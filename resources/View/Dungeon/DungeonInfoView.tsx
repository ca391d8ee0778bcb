import {
  Box,
  Button,
  Column,
  colors,
  Heading,
  ItemCell,
  List,
  PAGE,
  Page,
  Picture,
  PictureButton,
  Rich,
  Row,
  Text,
  WantedHeroes,
  WINDOW,
} from '#view';

/** The picture of the floor, including the strip with all floors at its bottom. */
const HEAD = { top: PAGE.titledHead + 4, width: 688, height: 376 } as const;
const PAPER_TOP = HEAD.top + HEAD.height + 10;
const PAPER = { width: 688, height: WINDOW.height - PAPER_TOP - PAGE.foot - 8 } as const;
const BUTTONS = 100;
const ROW = 616;

/** A dungeon with its floors: the monsters on the next one, and the rewards for sweeping the last one. */
export default (
  <Page name="DungeonInfoView" background="dungeons" title="副本详情">
    <Picture
      name="dibantu"
      frame="Atlas/General/window_blue"
      mode="sliced"
      width={HEAD.width}
      height={HEAD.height}
      pin={{ top: HEAD.top, centerX: 0, inset: true }}
    >
      <Picture name="imgIcon" width={632} height={284} top={24} />
      <Picture frame="Atlas/General/menu" mode="sliced" width={650} height={92} bottom={16} />
      <Picture frame="Atlas/General/toast" mode="sliced" width={460} height={54} top={30} />
      <Text name="txtName" size="heading" outline top={33} width={440} height={46} />
      <List
        name="scrollView"
        direction="horizontal"
        width={624}
        height={74}
        bottom={25}
        gap={8}
        padding={[10, 0, 10, 0]}
      >
        <Box name="Item" width={54} height={54}>
          <Picture name="background" frame="Atlas/General/btn_blue1" mode="sliced" width={54} height={54} />
          <Picture name="checkmark" frame="Atlas/General/btn_yellow1" mode="sliced" width={72} height={70} />
          <Text name="txtPart" size={26} outline="#456C8B" y={3} />
        </Box>
        <Picture name="Arrows" frame="Atlas/General/arrow_right" width={26} height={26} />
      </List>
    </Picture>
    <Picture
      frame="Atlas/General/window"
      mode="sliced"
      {...PAPER}
      pin={{ bottom: PAGE.foot + 8, centerX: 0 }}
    />
    <List
      name="scrollView"
      width={ROW + 20}
      height={PAPER.height - BUTTONS - 44}
      pin={{ bottom: PAGE.foot + BUTTONS + 26, centerX: 0 }}
      gap={6}
    >
      <Box name="feature" width={ROW} height={114}>
        <Box name="feature" width={ROW} height={44} top={0}>
          <Heading words="本层特性" />
          <PictureButton name="btnDetails" frame="Atlas/General/btn_rule" width={46} height={46} right={4} />
        </Box>
        <Picture frame="Atlas/General/dark" mode="sliced" width={ROW} height={68} bottom={0} />
        <Rich name="txtDesc" size="text" lineHeight={31} maxWidth={ROW - 12} align="center" y={-23} />
      </Box>
      <WantedHeroes width={ROW} height={50} />
      <Column name="awards" width={ROW} gap={4} align="center">
        <Heading words="通关奖励" />
        <Row name="ndLayout" height={84} gap={12} align="center">
          <ItemCell name="Item" size={82} />
        </Row>
        <Box name="award1" width={ROW} height={44}>
          <Heading words="扫荡奖励" />
        </Box>
        <Row name="ndLayout1" height={84} gap={12} align="center">
          <ItemCell name="Item" size={82} />
        </Row>
      </Column>
    </List>
    <Box name="layout" width={PAPER.width} height={BUTTONS} pin={{ bottom: PAGE.foot + 18, centerX: 0 }}>
      <Box name="btnSweep" width={290} height={100} x={-160} parts={[{ type: 'Button' }]}>
        <Picture frame="Atlas/General/btn_blue1" mode="sliced" width={290} height={100} />
        <Picture name="sweepItemIcon" width={76} height={76} left={14} y={4} />
        <Text size="heading" outline="#173f86" x={42} y={22}>
          快速领取
        </Text>
        <Picture frame="Atlas/General/row" mode="sliced" width={186} height={36} x={42} y={-20} />
        <Rich name="txtTime" size={22} color={colors.brown} x={42} y={-20} />
      </Box>
      <Button name="btnBattle" label="挑 战" labelSize={40} width={290} height={100} x={160} />
    </Box>
  </Page>
);
