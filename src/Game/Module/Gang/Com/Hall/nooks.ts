import type { PanelName } from '#core/Manager/UIMrg';
import { GangMrg } from '../../../../Manager/GangMrg';
import { TaskMrg } from '../../../../Manager/TaskMrg';

export interface Nook {
  /** Of its node in the view. */
  name: string;
  screen: PanelName;
  /** Whether something waits there. */
  calls?(): boolean;
}

/** What a guild's members do together, each in its nook of the hall. */
export const NOOKS: readonly Nook[] = [
  {
    name: 'member',
    screen: 'GangMemberPanel',
    calls: () => GangMrg.ins.duties.member,
  },
  { name: 'shop', screen: 'GangShopPanel' },
  {
    name: 'task',
    screen: 'GangTaskPanel',
    calls: () => TaskMrg.ins.getRedDotState(TaskMrg.TYPE_GANG),
  },
  {
    name: 'boss',
    screen: 'GangBossPanel',
    calls: () => GangMrg.ins.duties.boss,
  },
  {
    name: 'contribute',
    screen: 'GangContributePanel',
    calls: () => GangMrg.ins.duties.contribute,
  },
  {
    name: 'bargain',
    screen: 'GangBargainPanel',
    calls: () => GangMrg.ins.duties.bargain,
  },
];
