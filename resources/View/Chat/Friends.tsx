/*
 * Lays out two pages of equal size in the same place: the player's friends, and the search for new
 * ones with the requests. Both are built alike, from a title, a list on paper and a row of buttons
 * at the bottom. Each page works out the top and height of its list from the shared heights of
 * title and buttons, and `People` turns these into the paper and the list on it.
 */
import {
  Box,
  type BoxProps,
  Button,
  colors,
  Empty,
  Heading,
  List,
  PersonRow,
  Picture,
  Rich,
  SearchField,
  Text,
  type ViewNode,
} from '#view';
import { BackButton, GROUND, Paper, ROW_WIDTH } from './Talk.tsx';

const HEAD = 52;
const FOOT = 80;
/**
 * Spread into the buttons of a row. A property after the spread replaces it: `btnReject` sets its
 * own right of 136, which puts it left of `btnAgree`, whose 14 + 112 = 126 leaves a gap of 10.
 */
const ROW_BUTTON = { height: 70, right: 14 } as const;

interface PageProps {
  width: number;
  height: number;
}

/** The page with the player's friends, and the search for new ones. */
export function Friends({ width, height }: PageProps): ViewNode {
  const page = { width, height };
  return (
    <Box name="FriendChannel" {...page}>
      <MyFriends {...page} />
      <FindFriends {...page} />
    </Box>
  );
}

/**
 * The `room` of a row has to cover what stands at its right. Here the heart with its number begins
 * 168 + 90 = 258 from the right edge, just within the 262. A wider button or number needs more
 * room.
 */
function MyFriends({ width, height }: PageProps): ViewNode {
  // The extra 40 keeps a strip free between the list and the buttons. `txtReceiveTime` stands in
  // it: its y of 80 / 2 + 20 = 60 from the button's middle is 20 above the button's upper edge,
  // halfway up the strip.
  const list = { top: HEAD, height: height - HEAD - FOOT - 40 };
  return (
    <Box name="MyFriend" width={width} height={height}>
      <Title width={width} words="我的好友" />
      <People {...list}>
        <PersonRow name="FriendItem" width={ROW_WIDTH - 12} room={262}>
          <Box name="love" width={90} height={44} right={168}>
            <Picture frame="Atlas/Attr/hp" width={40} height={40} left={0} />
            <Text
              name="txtLove"
              size="text"
              color={colors.brown}
              align="left"
              left={44}
              width={50}
              height={36}
            />
          </Box>
          <Button name="btnGift" kind="green" label="赠送" sold="已赠送" width={146} {...ROW_BUTTON} />
        </PersonRow>
      </People>
      <Empty words="国王也需要朋友，去找几个吧" icon="friends" y={40} />
      <Button
        name="btnFind"
        kind="blue"
        label="找好友"
        width={200}
        height={FOOT}
        left={0}
        bottom={0}
        reddot
      />
      <Button name="btnGifts" kind="green" label="一键赠送" width={width / 3 - 8} height={FOOT} bottom={0} />
      <Button
        name="btnReceive"
        label="领取赠礼"
        width={width / 3 - 8}
        height={FOOT}
        right={0}
        bottom={0}
        reddot
      >
        <Rich name="txtReceiveTime" size="note" color={colors.brown} y={FOOT / 2 + 20} />
      </Button>
    </Box>
  );
}

function FindFriends({ width, height }: PageProps): ViewNode {
  // The search field stands at 54, between the title and this top of 130. The height below
  // subtracts the same top, so the list ends 12 above the buttons wherever it begins.
  const top = HEAD + 78;
  return (
    <Box name="FindFriend" width={width} height={height}>
      <Title width={width} words="找好友">
        <BackButton />
      </Title>
      <SearchField name="btnFind" placeholder="点击输入名字" maxLength={20} width={width} top={HEAD + 2} />
      <People top={top} height={height - top - FOOT - 12}>
        <PersonRow name="FriendItem1" width={ROW_WIDTH - 12} room={250}>
          <Button name="btnReject" kind="gray" label="拒绝" width={112} {...ROW_BUTTON} right={136} />
          <Button name="btnAgree" kind="green" label="接受" width={112} {...ROW_BUTTON} />
        </PersonRow>
        <PersonRow name="FriendItem2" width={ROW_WIDTH - 12}>
          <Button name="btnApply" kind="green" label="申请" width={136} {...ROW_BUTTON} />
          <Text name="imgApplyFor" size="label" color={colors.good} width={136} height={44} right={14}>
            已申请
          </Text>
        </PersonRow>
      </People>
      <Empty words="暂时没有申请，去找找新朋友吧" textName="txtEmpty" icon="friends" y={-20} />
      <Button name="btnBlacklist" kind="gray" label="黑名单" width={200} height={FOOT} x={-120} bottom={0} />
      <Button name="btnRefresh" kind="blue" label="换一批" width={200} height={FOOT} x={120} bottom={0} />
    </Box>
  );
}

/** The heading with the number of friends. */
function Title({ words, width, children }: BoxProps & { words: string; width: number }): ViewNode {
  // The children share the title's box. `FindFriends` passes its back button this way, and
  // `MyFriends` passes nothing.
  return (
    <Box name="title" width={width} height={44} top={0}>
      <Heading words={words} width={440} />
      <Box name="count" width={96} height={36} right={0}>
        <Picture frame="Atlas/General/crest" mode="sliced" width={96} height={36} />
        <Text name="txtCount" size="note" outline y={2} width={84} height={28} />
      </Box>
      {children}
    </Box>
  );
}

/**
 * The list starts 5 below the paper's top and is 10 shorter, so the paper shows 5 above and below
 * it. A top of 52 puts the list at 57. There is no box around the two, so the top is measured in
 * the page that uses them.
 */
function People({ top, height, children }: BoxProps & { top: number; height: number }) {
  return (
    <>
      <Paper top={top} height={height} />
      <List name="scrollView" width={ROW_WIDTH} height={height - 10} top={top + 5} gap={8} ground={GROUND}>
        {children}
      </List>
    </>
  );
}
