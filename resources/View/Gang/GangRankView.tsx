/*
 * Builds the screen in two parts that meet at CONTENT: a podium of three steps above, and below it
 * a window that reaches down to PAGE.foot and takes whatever height is left. Step hangs its flag
 * and texts from one number, the height of its step, so a guild's details rise and fall with its
 * rank. The nodes txtName, txtLevel and txtCount carry no text here, and the same names occur in
 * the steps and in RankItem, so a lookup has to start from the right parent.
 */
import { Box, colors, List, PAGE, Page, Picture, Text, type ViewNode, WINDOW } from '#view';

/**
 * The podium's width, which must hold the three boxes of 218 placed at -226, 0 and 226. They span
 * 226 * 2 + 218 = 670, with 8 between neighbours.
 */
const WIDTH = 688;
/**
 * Both numbers feed CONTENT, so moving or growing the podium also moves the window below it and
 * changes the height of its list.
 */
const PODIUM = { top: 118, height: 400 } as const;
/**
 * The top of the lower window, 118 + 400 = 518. The window's height and its pin both use it and
 * must agree. The list inside is 106 shorter than the window, which is its top pin of 74 plus its
 * bottom pin of 32.
 */
const CONTENT = PODIUM.top + PODIUM.height;
/**
 * The size of a row in the list. The list is 4 wider than this, 656 against 652.
 */
const ROW = { width: 652, height: 96 } as const;
/** How far the first three are raised. */
const STEPS = [246, 214, 194];

/** One of the three best guilds: its flag above a step with its details. */
function Step({ index, x }: { index: number; x: number }): ViewNode {
  // Every offset below counts from this height. The lowest text sits at height - 168, which is 78
  // for the first step and 26 for the third, so a step lower than 168 would push txtCount out of
  // the box.
  const height = STEPS[index];
  // The winner's flag is larger, 104 wide and 124.8 high. It starts at 246 + 16 = 262 and ends at
  // 386.8, still below the podium's height of 400.
  const flag = index === 0 ? 104 : 88;
  // The node's name counts from 0 but the pictures count from 1, so index 0 gives Item0 with
  // plinth1 and rank1.
  return (
    <Box name={`Item${index}`} width={218} height={PODIUM.height} x={x}>
      <Picture
        frame={`Atlas/Arena/plinth${index + 1}`}
        mode="sliced"
        width={216}
        height={height}
        bottom={0}
      />
      <Picture
        name="imgIcon"
        frame="Atlas/Gang/flag1"
        width={flag}
        height={flag * 1.2}
        bottom={height + 16}
        plays="Clip/GuildHall/sway"
      />
      <Picture frame={`Atlas/Arena/rank${index + 1}`} width={62} height={67} bottom={height - 42} />
      <Box name="name" width={200} height={36} bottom={height - 82}>
        <Text name="txtName" size="text" outline width={190} height={34} />
      </Box>
      <Text name="txtLevel" size="note" outline bottom={height - 110} width={160} height={28} />
      <Text
        name="txtContribute"
        size="note"
        outline
        color={colors.cream}
        bottom={height - 138}
        width={180}
        height={28}
      >
        周贡献
      </Text>
      <Text name="txtCount" size="text" outline bottom={height - 168} width={180} height={32} />
    </Box>
  );
}

/** The guilds of the server, ranked by this week's contributions. */
export default (
  <Page name="GangRankView" background="throne" plain>
    <Picture
      name="title"
      frame="Atlas/General/title"
      mode="sliced"
      width={440}
      pin={{ top: 20, centerX: 0, inset: true }}
    >
      <Text size={38} outline="#7a1626" outlineWidth={4} y={6} width={324} height={56}>
        公会排行榜
      </Text>
    </Picture>
    <Box name="top" width={WIDTH} height={PODIUM.height} pin={{ top: PODIUM.top, centerX: 0, inset: true }}>
      <Box name="layout" width={WIDTH} height={PODIUM.height}>
        <Step index={0} x={0} />
        <Step index={1} x={-226} />
        <Step index={2} x={226} />
      </Box>
    </Box>
    <Picture
      name="content"
      frame="Atlas/General/window"
      mode="sliced"
      width={704}
      height={WINDOW.height - CONTENT - PAGE.foot}
      pin={{ top: CONTENT, bottom: PAGE.foot, centerX: 0, inset: true }}
    >
      <Text size={22} color={colors.cocoa} pin={{ top: 36, left: 44 }} width={90} height={32}>
        排名
      </Text>
      <Text size={22} color={colors.cocoa} pin={{ top: 36, left: 190 }} width={200} height={32}>
        公会信息
      </Text>
      <Text size={22} color={colors.cocoa} pin={{ top: 36, right: 56 }} width={120} height={32}>
        周贡献
      </Text>
      <List
        name="scrollView"
        width={ROW.width + 4}
        height={WINDOW.height - CONTENT - PAGE.foot - 106}
        gap={8}
        ground="#fbe9c8"
        pin={{ top: 74, bottom: 32, centerX: 0 }}
      >
        <Picture name="RankItem" frame="Atlas/Gang/rank_bg1" mode="sliced" {...ROW}>
          <Picture name="imgRank" width={60} height={65} left={20} />
          <Text name="txtRank" size="heading" color={colors.brown} left={10} width={84} height={48} />
          <Picture name="imgIcon" frame="Atlas/Gang/flag1" width={64} height={77} left={112} />
          <Text
            name="txtName"
            size="label"
            color={colors.brown}
            align="left"
            left={194}
            width={270}
            top={12}
            height={40}
          />
          <Text
            name="txtLevel"
            size={22}
            color={colors.cocoa}
            align="left"
            left={194}
            width={200}
            top={52}
            height={32}
          />
          <Text name="txtCount" size="label" color={colors.brown} right={20} width={160} height={40} />
        </Picture>
      </List>
    </Picture>
  </Page>
);
