/*
 * Builds the ranking popup from two pages that lie in the same place, so only one should be
 * visible at a time. Each has a scrolling list and, below it, a fixed row for the player. Both
 * pages use the names `scrollView`, `Item` and `self`, so search from `rank` or `award`.
 */
import { Box, colors, List, Popup, Tabs, Text } from '#view';
import { RankAward, STANDING, Standing } from './Standing.tsx';

/**
 * The ladder leaves 880 - 760 = 120 for the player's row, which takes 6 + 92 = 98.
 */
const PAGE = { width: 640, height: 880 } as const;
/**
 * Spread into both lists, so they keep the same width and ground.
 */
const LIST = { width: STANDING.width + 8, ground: '#fbe9c8' } as const;

/** One page with the ladder, and one with the rewards for its ranks. */
export default (
  <Popup tall name="ArenaRankView" title="竞技排行榜" width={690} height={1060} close>
    <Tabs name="layout" tabs={['排 行', '奖 励']} width={440} top={66} />
    <Box name="rank" {...PAGE} bottom={30}>
      <List name="scrollView" {...LIST} height={760} top={0} gap={8}>
        <Standing name="Item" frame="Atlas/General/row" />
      </List>
      <Standing name="self" frame="Atlas/Arena/rankaward1" bottom={6} />
    </Box>
    <Box name="award" {...PAGE} bottom={30}>
      <Tabs tabs={['每日奖励', '赛季奖励']} width={300} height={56} left={12} top={4} />
      <Box name="time" width={320} height={56} right={8} top={4}>
        <Text size="note" color={colors.cocoa} y={15} width={310} height={28}>
          结算倒计时：
        </Text>
        <Text name="txtTime" size="text" color={colors.good} y={-13} width={310} height={32} />
      </Box>
      <List name="scrollView" {...LIST} height={682} top={70} gap={8}>
        <RankAward name="Item" frame="Atlas/Arena/rankawardother" />
      </List>
      <RankAward name="self" frame="Atlas/Arena/rankawardother" bottom={4} />
    </Box>
  </Popup>
);
