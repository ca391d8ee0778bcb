/*
 * Puts the list of recent chats and the open chat in the same place, each as large as the page.
 * The list is active at first and the chat is not, so opening one means switching both boxes. The
 * chat has a back button, a title and a `Talk` below them.
 */
import { Box, colors, Empty, Heading, List, Picture, Rich, Text, type ViewNode } from '#view';
import { BackButton, GROUND, PAGE_WIDTH, Paper, ROW_WIDTH, Talk } from './Talk.tsx';

/**
 * The message in a row is placed from the row's middle, while the name is placed from its left
 * edge. Subtracting half of this width from 112 makes both begin at 112, and keeps them aligned if
 * the width changes.
 */
const ROW = { width: ROW_WIDTH - 12, height: 112 } as const;

/** The private chats, "record", and the one that is open, "chat". */
export function Private({ height }: { height: number }): ViewNode {
  const page = { width: PAGE_WIDTH, height } as const;
  return (
    <Box name="PrivateChannel" {...page}>
      <Box name="record" {...page}>
        <Heading words="最近聊天" width={560} top={0} />
        <Paper top={50} height={height - 50} />
        <List name="scrollView" width={ROW_WIDTH} height={height - 60} top={55} gap={8} ground={GROUND}>
          <Picture name="ChatRecordItem" frame="Atlas/General/panel" mode="sliced" {...ROW} press>
            <Picture name="imgIcon" frame="Atlas/Head/King" width={80} height={80} left={16} />
            <Text
              name="txtName"
              size="text"
              color={colors.brown}
              align="left"
              left={112}
              top={14}
              width={350}
              height={36}
            />
            <Text
              name="txtTime"
              size="note"
              color={colors.sand}
              align="right"
              right={20}
              top={16}
              width={120}
              height={32}
            />
            <Rich name="txtMsg" size="text" color={colors.sand} anchorX={0} x={112 - ROW.width / 2} y={-20} />
          </Picture>
        </List>
        <Empty words="还没有私聊，去找好友聊聊吧" icon="chat" />
      </Box>
      <Box name="chat" {...page} active={false}>
        <BackButton />
        <Text name="txtTitle" size="label" color={colors.cocoa} width={470} height={44} top={0} />
        <Talk top={56} height={height - 56} />
      </Box>
    </Box>
  );
}
