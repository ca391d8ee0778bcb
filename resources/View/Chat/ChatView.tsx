/*
 * Stacks the five pages of the chat in one box, all of the same height, with a row of tabs in the
 * same order at the window's foot. The two message bubbles are placed beside the pages, directly
 * in the window, and not within any one of them.
 */
import { Box, PAGE, PageFoot, RedDot, Row, Screen, Shade, Tab, Text, Window } from '#view';
import { Channel } from './Channel.tsx';
import { Friends } from './Friends.tsx';
import { Private } from './Private.tsx';
import { Recruits } from './Recruits.tsx';
import { Bubble, PAGE_WIDTH } from './Talk.tsx';

const WINDOW = { width: 720, height: 1040 } as const;
const TOP = 76;
/**
 * What remains for a page after the title, the foot and a gap of 8. Each page divides this height
 * itself, so a change here reaches all their lists.
 */
const HEIGHT = WINDOW.height - TOP - PAGE.foot - 8;
/**
 * Five tabs and four gaps of 6 take 5 * 114 + 24 = 594 of the window's 720, which leaves 118 to
 * the left of the row.
 */
const TAB = { width: 114, height: 78 } as const;

/** The chat rises from the lower edge. What is above it remains visible. */
export default (
  <Screen name="ChatView">
    <Shade name="mask" opacity={128} />
    <Window {...WINDOW} anchorY={1} top={1280 - WINDOW.height} title="聊天" icon="chat">
      <Box name="panels" width={PAGE_WIDTH} height={HEIGHT} top={TOP}>
        <Private height={HEIGHT} />
        <Friends width={PAGE_WIDTH} height={HEIGHT} />
        <Channel name="GangChannel" title="公会频道" height={HEIGHT} />
        <Channel name="KuafuChannel" title="跨服频道" height={HEIGHT} refusal="该频道不可发言" />
        <Recruits height={HEIGHT} />
      </Box>
      <PageFoot narrow />
      <Row name="tabs" height={TAB.height} gap={6} align="center" right={8} bottom={23}>
        <Tab name="btnPrivate" label="私聊" lock {...TAB} />
        <Tab name="btnFriend" label="好友" lock {...TAB}>
          <RedDot right={-4} top={-10} width={36} height={36}>
            <Text name="txtCount" size="note" outline y={1}>
              3
            </Text>
          </RedDot>
        </Tab>
        <Tab name="btnGang" label="工会" lock {...TAB} />
        <Tab name="btnCross" label="跨服" {...TAB} />
        <Tab name="btnRecruit" label="招募" {...TAB} />
      </Row>
      <Bubble name="TargetMsgItem" />
      <Bubble name="SelfMsgItem" own />
    </Window>
  </Screen>
);
