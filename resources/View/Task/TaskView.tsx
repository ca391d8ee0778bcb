/*
 * Builds the popup with two panes of the same layout and a tab for each. The panes lie on top of
 * each other in one box, so the selected tab has to decide which is visible.
 */
import { Box, List, Picture, Popup, RewardTrack, Tabs, type ViewNode } from '#view';
import { TASK, TaskRow } from './TaskRow.tsx';

const PANE = { width: 624, height: 906 } as const;
/**
 * The part at the top of a pane kept for the reward track. The inset takes the remaining 906 - 140
 * = 766.
 */
const TRACK = 140;

/** A list of tasks, below the chests for their points. */
function Pane({ name }: { name: string }): ViewNode {
  // The list is 12 lower than the inset and starts 6 above its bottom, which leaves an edge of 6
  // at both ends.
  return (
    <Box name={name} {...PANE}>
      <RewardTrack width={PANE.width - 24} top={0} />
      <Picture
        frame="Atlas/General/inset"
        mode="sliced"
        width={PANE.width}
        height={PANE.height - TRACK}
        bottom={0}
      />
      <List
        name="scrollView"
        width={TASK.width}
        height={PANE.height - TRACK - 12}
        bottom={6}
        gap={8}
        ground="#e9cb98"
      >
        <TaskRow />
      </List>
    </Box>
  );
}

/** The daily and weekly tasks. */
export default (
  <Popup tall name="TaskView" title="每日任务" icon="tasks" width={690} height={1090} close>
    <Box name="panes" {...PANE} top={58}>
      <Pane name="dayTask" />
      <Pane name="weekTask" />
    </Box>
    <Tabs
      name="bottom"
      width={440}
      height={70}
      gap={12}
      bottom={36}
      tabs={[
        { label: '日常', reddot: true },
        { label: '周常', reddot: true },
      ]}
    />
  </Popup>
);
