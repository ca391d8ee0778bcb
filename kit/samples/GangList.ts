import { GangIconChoice } from '#game/Module/Gang/Vo/ChangeGangIconVo';
import type { GangInfo } from '#game/Protocol/Gang';
import type { Samples } from '../samples';

const guild: GangInfo = {
  gid: 3,
  name: '夜班守城队',
  lv: 4,
  exp: 0,
  icon: 3,
  mc: 11,
  approve: 1,
  impTime: 0,
  ldOff: 0,
  wcb: 3600,
  ldName: '今天吃烤蘑菇',
  notice: '白天睡觉，晚上砍价，首领随缘。',
};

export default {
  GangListPanel: { orders: ['guild none'] },
  GangFindPanel: {},
  GangInfoPanel: { data: () => guild },
  'GangInfoPanel:long': {
    data: () => ({ ...guild, name: 'W'.repeat(12), ldName: '<b><size=60>大', notice: '<b>大'.repeat(16) }),
  },
  GangCreatePanel: { orders: ['guild none'] },
  GangIconPanel: { data: () => ({ type: GangIconChoice.Founding, callback: null, target: null, icon: 3 }) },
} satisfies Samples;
