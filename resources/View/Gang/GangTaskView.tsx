import { List, Picture, Popup, RewardTrack, Rich } from '#view';
import { TASK, TaskRow } from '../Task/TaskRow.tsx';

/** The daily tasks of a guild's members. */
export default (
  <Popup name="GangTaskView" title="公会任务" icon="tasks" width={690} height={1060} close>
    <RewardTrack width={600} top={58} />
    <Picture frame="Atlas/General/inset" mode="sliced" width={624} height={764} top={202} />
    <List name="scrollView" width={TASK.width} height={752} top={208} gap={8} ground="#e9cb98">
      <TaskRow />
    </List>
    <Rich size="text" color="#6b3a1e" bottom={44}>
      {'<b>每日<color=#c46008>0点</c>重置进度</b>'}
    </Rich>
  </Popup>
);
