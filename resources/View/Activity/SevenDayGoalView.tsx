/*
 * Builds a popup with a reward track, a tab for each of seven days, and a scrolling list of goals.
 * The tabs are made from `DAYS`, and the list holds a single `DayItem` whose texts are empty, to
 * be filled from outside the tree. `TaskButtons` supplies the actions at the right of a goal. The
 * name `layout` is used both for the tabs and for the title row of a goal, so a search by name has
 * to start from the right parent.
 */
import {
  Box,
  colors,
  EventHeader,
  ItemCell,
  List,
  Picture,
  Popup,
  RewardTrack,
  Rich,
  Row,
  Tabs,
  Text,
} from '#view';
import { TaskButtons } from '../Task/TaskRow.tsx';

/**
 * Shared by the tabs and the inset behind the list, so that their edges line up.
 */
const WIDTH = 624;
/**
 * Each label becomes a tab with both a red dot and a lock, as in `{ label: '1日', reddot: true,
 * lock: true }`.
 */
const DAYS = ['1日', '2日', '3日', '4日', '5日', '6日', '7日'];
/**
 * The list takes the same width as a goal, 24 less than the inset. At a height of 568 it shows
 * three whole goals, 3 * 152 + 2 * 8 = 472, and part of a fourth.
 */
const GOAL = { width: 600, height: 152 } as const;

/** The goals of the first seven days, and the chests for reaching them. */
export default (
  <Popup
    tall
    name="SevenDayGoalView"
    title="7日目标"
    tone="red"
    icon="sevenDays"
    width={690}
    height={1130}
    close
  >
    <EventHeader event="sevenDays" width={616} height={224} top={58} />
    <Box width={616} height={44} top={238}>
      <Picture frame="Atlas/General/toast" mode="sliced" width={616} height={44} />
      <Text size="text" outline width={560} height={36}>
        完成7日手册，领取海量豪礼
      </Text>
    </Box>
    <RewardTrack width={600} top={296} />
    <Tabs
      name="layout"
      width={WIDTH}
      height={64}
      gap={4}
      top={440}
      tabs={DAYS.map(label => ({ label, reddot: true, lock: true }))}
    />
    <Picture frame="Atlas/General/inset" mode="sliced" width={WIDTH} height={580} bottom={34} />
    <List name="scrollView" width={GOAL.width} height={568} bottom={40} gap={8} ground="#e9cb98">
      <Picture name="DayItem" frame="Atlas/General/panel" mode="sliced" {...GOAL}>
        <Row name="layout" height={36} gap={8} align="center" anchorX={0} left={20} top={10}>
          <Text name="txtTitle" size="text" color={colors.brown} />
          <Rich name="txtProgress" size="text" color={colors.brown} />
        </Row>
        <Row name="items" height={80} gap={8} align="center" anchorX={0} left={18} bottom={14}>
          <ItemCell name="ItemCom" size={80} />
        </Row>
        <TaskButtons right={16} bottom={14} />
      </Picture>
    </List>
  </Popup>
);
