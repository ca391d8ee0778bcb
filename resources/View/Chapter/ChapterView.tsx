/*
 * Builds the home screen from constant pieces, which the default export puts in order, from the
 * landscape at the back to the currency bar at the end. Pieces at the edges are pinned to them,
 * while the landscape and the free icons are placed from the middle. The lower part is stacked by
 * adding heights: the tab bar, then the box with the battle button, then the chapter's boxes. The
 * nodes hold placeholder words or none, and several start inactive, so names such as `txtChapter`
 * and `BoxItem` are what code has to find them by.
 */
import {
  Box,
  type BoxProps,
  Button,
  Column,
  CurrencyBar,
  EVERY_EDGE,
  Head,
  List,
  Picture,
  PictureButton,
  RedDot,
  Rich,
  Row,
  Screen,
  Text,
  type ViewNode,
  WINDOW,
} from '#view';
import { HomeIcon } from './HomeIcon';

/** The landscape is above the window's middle, so that the battle button does not cover the castle. */
const LAND = 40;
/** The distance of the scene's origin from the middle of the landscape. */
const STAGE = 80;
/** The height of the main tab bar. */
const TABS = 144;
/**
 * The height of the box with the battle button, which is pinned directly above the tab bar, so
 * that its upper edge is at 144 + 200 = 344. The chapter's boxes are pinned relative to that edge
 * and move with it. Inside, the battle button covers 61 to 171 from the lower edge, and the chat
 * message 8 to 52, so a smaller height would push them out.
 */
const FOOT = 200;
/** The position of the chapter's boxes, above the battle button. */
const BOXES = 88;

/** The landscape with its clouds, and the small battle in it. */
const land = (
  <Box name="bg" {...WINDOW} pin={EVERY_EDGE}>
    <Picture frame="Texture/Background/sky" y={460} />
    <Box width={WINDOW.width} height={300} y={420} plays="Clip/Chapter/drift">
      <Picture name="far" frame="Atlas/Chapter/cloud" scale={0.8} x={60} y={110} opacity={200} />
      <Picture name="near" frame="Atlas/Chapter/cloud" scale={1.3} x={-480} y={-20} opacity={235} />
    </Box>
    <Picture frame="Texture/Background/town" y={LAND} />
    <Box name="stage" y={LAND + STAGE}>
      {/* Loads the king's first skin, so that he is visible when the screen opens. */}
      <Picture frame="Model/Skin/King/King-body" active={false} />
      <Box name="scene" />
    </Box>
  </Box>
);

/**
 * The whole box is one button, so the head, the name and the plate behind them react as one.
 * Measured from its middle, the plate reaches from -76 to 130 and the head from -136 to -48, so
 * the head overlaps the plate's left end by 28. The name starts at -35, clear of the head, and
 * everything stays within the box's half width of 140.
 */
const player = (
  <CurrencyBar>
    <Box name="head" width={280} height={92} x={-206} y={-88} parts={[{ type: 'Button' }]}>
      <Picture frame="Atlas/General/counter" mode="sliced" width={206} height={42} x={27} y={8} />
      <Head name="Background" size={88} x={-92} />
      <Text name="txtName" size={22} outline x={44} y={8} width={158} height={34} />
    </Box>
  </CurrencyBar>
);

/**
 * The arrow is the last part of the frame's name: "left" gives `Atlas/General/arrow_left`, so it
 * must match a picture in the atlas. The offset is counted from the middle of the screen. At 208
 * the button's middle is 33 beyond the edge of the title, which is 350 wide and so ends at 175.
 */
function Neighbour({ name, arrow, x }: { name: string; arrow: string; x: number }): ViewNode {
  return (
    <PictureButton
      name={name}
      frame={`Atlas/General/arrow_${arrow}`}
      scale={1.15}
      pin={{ top: 184, centerX: x, inset: true }}
    />
  );
}

/** The name of the chapter, with buttons to its neighbours. */
const chapter = (
  <>
    <Picture
      name="chapter"
      frame="Atlas/General/title_blue"
      mode="sliced"
      width={350}
      pin={{ top: 174, centerX: 0, inset: true }}
    >
      <Text name="txtChapter" size="note" color="#ffe067" outline y={20} width={220} height={26}>
        1
      </Text>
      <Text name="txtChapterName" size="label" outline y={-6} width={226} height={38} />
    </Picture>
    <Neighbour name="btnLeft" arrow="left" x={-208} />
    <Neighbour name="btnRight" arrow="right" x={208} />
    <Box name="BoxItem" width={88} height={BOXES} active={false} parts={[{ type: 'Button' }]}>
      <Box name="Background" width={66} height={64} y={10}>
        <Picture name="off" frame="Atlas/Chapter/boxOff" width={66} height={63} />
        <Picture name="on" frame="Atlas/Chapter/boxOn" width={66} height={63} active={false} />
        <RedDot name="imgRedDot" x={28} y={24} />
      </Box>
      <Text name="txtName" size="note" outline y={-28} width={92} height={28}>
        1
      </Text>
    </Box>
    <Picture
      name="BoxLine"
      frame="Atlas/General/bar_yellow"
      mode="sliced"
      width={36}
      height={14}
      active={false}
    />
    <Button
      name="btnAllRoundAward"
      kind="green"
      label="一键领取"
      icon="Atlas/Chapter/boxOff"
      width={190}
      height={62}
      pin={{ top: 97, right: 20, inset: true }}
      reddot
    />
  </>
);

/**
 * The plate and the row have different heights and offsets but nearly the same middle: 144 + 200 -
 * 4 + 29 = 369 for the plate, and 144 + 200 - 20 + 44 = 368 for the row. If one height changes,
 * its offset has to change too, or the boxes no longer sit on the plate. The row is empty here,
 * and has the same height as the inactive `BoxItem`.
 */
const boxes = (
  <>
    <Picture
      frame="Atlas/General/counter"
      mode="sliced"
      width={400}
      height={58}
      opacity={205}
      pin={{ bottom: TABS + FOOT - 4, centerX: 0 }}
    />
    <Row name="award" height={BOXES} align="center" pin={{ bottom: TABS + FOOT - 20, centerX: 0 }} />
  </>
);

/** Two columns of buttons. Their countdowns need more width than the buttons. */
const SIDE = 210;
/** The position of the button that hides them. */
const FOLD = -56;

/**
 * The given properties are spread last, so a caller can replace any preset, as `btnExpand` does
 * with an opacity of 0. Both folding buttons keep the preset position and therefore lie on top of
 * each other, with only `btnShrink` visible at first. The lock repeats the same position. The red
 * dot's x of -56 + 30 = -26 puts it at the button's right edge, which is at -27.
 */
function Fold({ arrow, ...box }: BoxProps & { arrow: string }): ViewNode {
  return (
    <Picture
      frame="Atlas/General/btn_feature"
      mode="sliced"
      width={58}
      height={46}
      x={FOLD}
      y={-24}
      parts={[{ type: 'Button' }]}
      {...box}
    >
      <Picture frame={`Atlas/General/arrow_${arrow}`} scale={0.62} y={2} />
    </Picture>
  );
}

/** Events and offers, which the player can hide. */
const leftIcons = (
  <Box name="leftIcons" width={SIDE} height={420} anchorY={1} pin={{ top: 202, left: 2, inset: true }}>
    <List
      name="scrollView"
      width={SIDE}
      height={420}
      anchorY={1}
      y={-50}
      columns={2}
      gap={[4, 10]}
      padding={[8, 8, 38, 24]}
    >
      <HomeIcon name="btnFirstRecharge" icon="firstRecharge" label="首充" />
      <HomeIcon name="btnDiscount" icon="discount" label="特惠" />
      <HomeIcon name="btnSidebar" icon="sidebar" label="奖励" />
      <HomeIcon name="btnWelfare" icon="welfare" label="福利" />
      <HomeIcon name="btn7Day" icon="sevenDays" label="七日" />
      <HomeIcon name="btnCarnival" icon="carnival" label="狂欢" />
      <HomeIcon name="btnXuangou" icon="packs" label="选购">
        <Text name="txtTime" size="note" color="#ffe067" outline x={13} y={-63} width={122} height={28}>
          1
        </Text>
      </HomeIcon>
    </List>
    <Fold name="btnExpand" arrow="down" opacity={0} />
    <Fold name="btnShrink" arrow="up" />
    <Picture name="lock" frame="Atlas/General/lock" scale={0.6} x={FOLD} y={-24} active={false} />
    <RedDot x={FOLD + 30} y={-6} />
  </Box>
);

/**
 * The width of 80 is that of a `HomeIcon` of the default size, 72 + 8. The icons are not equally
 * high: `btnOnline` has a line for its time and takes 72 + 36 = 108, the others 72 + 12 = 84. With
 * three gaps of 10 the column needs 390 in all, so a further icon makes it 94 longer, or 118 with
 * a time.
 */
const rightIcons = (
  <Column
    name="rightIcons"
    width={80}
    gap={10}
    anchorY={1}
    align="center"
    pin={{ top: 194, right: 10, inset: true }}
  >
    <HomeIcon name="btnTask" icon="tasks" label="任务" />
    <HomeIcon name="btnSignIn" icon="signIn" label="签到" />
    <HomeIcon name="btnOnline" icon="online" label="在线" time />
    <HomeIcon name="btnMail" icon="mail" label="邮件" />
  </Column>
);

/** Within reach of the thumb: the battle button, and battles with other players. */
const bottom = (
  <Box name="bottom" width={WINDOW.width} height={FOOT} pin={{ left: 0, right: 0, bottom: TABS }}>
    <Button name="btnBattle" width={296} height={110} y={16}>
      <Text size={40} outline="#8a4407" outlineWidth={4} y={18} width={270} height={54}>
        开始游戏
      </Text>
      <Row name="New Node" height={40} gap={4} align="center" y={-26}>
        <Picture frame="Atlas/General/stamina" width={38} height={38} />
        <Text name="txtValue" size={26} outline>
          x5
        </Text>
      </Row>
    </Button>
    <HomeIcon name="btnTeamwork" icon="coop" label="合作" size={88} x={-256} y={28} />
    <HomeIcon name="btnPvp" icon="arena" label="竞技" size={88} x={256} y={28} />
    {/* Placed beside the callout that can appear above the heroes' tab. */}
    <Picture
      name="chatMsg"
      frame="Atlas/General/counter"
      mode="sliced"
      width={420}
      height={44}
      x={-136}
      y={-70}
      opacity={225}
      parts={[{ type: 'Button' }]}
    >
      <Picture frame="Atlas/Feature/chat" width={36} height={36} left={10} />
      <Box name="mask" width={330} height={36} x={14} parts={[{ type: 'Mask' }]}>
        <Rich name="txtContent" size="note" anchorX={0} x={-165} />
      </Box>
      <RedDot right={-4} top={-8} />
    </Picture>
  </Box>
);

/** The home screen. */
export default (
  <Screen name="ChapterView">
    {land}
    <HomeIcon name="btnPatrol" icon="patrol" label="巡逻" time x={-310} y={-104} />
    <HomeIcon name="btnGang" icon="guild" label="公会" x={310} y={-194} />
    <HomeIcon name="btnDungeons" icon="dungeons" label="副本" x={310} y={-92} />
    {leftIcons}
    {rightIcons}
    {chapter}
    {boxes}
    {bottom}
    <Text
      name="txtUnlockTips"
      size="heading"
      color="#ffe067"
      outline
      width={440}
      height={60}
      pin={{ bottom: 238, centerX: 0 }}
      active={false}
    />
    {player}
  </Screen>
);
