import { UIMrg } from '#core/Manager/UIMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import type { GangMemberItemCom } from '#game/Module/Gang/Members/Com/GangMemberItemCom';
import { GangMemberMenuVo } from '#game/Module/Gang/Vo/GangMemberMenuVo';
import type { Samples } from '../samples';

/** Guilds with some activity: led by the player, or with the player as an ordinary member. */
const WORK = ['guildwork', 'guildwork', 'guildwork', 'guildwork'];
const CHAIRMAN = ['guild 3', ...WORK];
const MEMBER = ['guild 0', ...WORK];

/** The row of the last member, as it is in the hall. */
function lastMember(): GangMemberMenuVo {
  const row = { data: GangMrg.ins.members!.at(-1) } as GangMemberItemCom;
  return new GangMemberMenuVo(row, { x: 360, y: 500 });
}

export default {
  GangPanel: { orders: CHAIRMAN },
  GangMemberPanel: { orders: CHAIRMAN },
  'GangMemberPanel:full': { orders: ['guild 0', 'odd', 'members'] },
  GangMemberMenuPanel: { orders: CHAIRMAN, data: lastMember },
  GangManageMenuPanel: { orders: ['guild 2'], data: () => UIMrg.root },
  GangRenamePanel: { orders: CHAIRMAN },
  GangNoticePanel: { orders: CHAIRMAN },
  GangApprovalPanel: { orders: [...CHAIRMAN, 'applicants 8'] },
  GangDetailsPanel: { orders: MEMBER },
  GangLogPanel: { orders: MEMBER },
  GangBossPanel: { orders: MEMBER },
  GangBossBoxPanel: { orders: MEMBER },
  GangBossRankPanel: { orders: MEMBER },
  GangRankPanel: {
    orders: MEMBER,
    // The hall has asked for it.
    data: () => {
      GangMrg.ins.upRank();
      return null;
    },
  },
} satisfies Samples;
