import type { PanelName } from '#core/Manager/UIMrg';
import { ConstantCfg } from '../../../../Config/ConstantCfg';
import { Constant } from '../../../../Config/Ids/Constant';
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
    calls: () => (GangMrg.ins.isChairman || GangMrg.ins.isViceChairman) && GangMrg.ins.hasMemberApply,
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
    calls() {
      const { dayCheerTimes, hasGangChapter, bossInfo } = GangMrg.ins;
      return dayCheerTimes === 0 || hasGangChapter || (bossInfo?.box ?? 0) > 0;
    },
  },
  {
    name: 'contribute',
    screen: 'GangContributePanel',
    calls: () => GangMrg.ins.dayAdsTimes < ConstantCfg.ins.getValue(Constant.FreeGuildContributions),
  },
  {
    name: 'bargain',
    screen: 'GangBargainPanel',
    calls: () => GangMrg.ins.dayBargainTimes === 0,
  },
];
