import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { InvitationMode } from '#game/Module/Chat/Vo/InvitationMode';
import { RecruitType } from '#game/Protocol/Team';
import { push } from '../push';
import type { Samples } from '../samples';

const TOKENS = 'additem 32 5';

export default {
  JointPanel: { orders: [TOKENS] },
  'JointPanel:new': { role: 'new' },
  JointDropPanel: { data: () => ChapterCfg.ins.teams[0] },
  MatchingPanel: {
    data: () => {
      TeamMrg.ins.leave();
      return ChapterCfg.ins.teams[0];
    },
  },
  'MatchingPanel:member': {
    data: () => {
      const leader = { rid: 1, si: 2, head: 5, name: '不许摸我的龙', chapter: 11 };
      const { rid, name, head, chapter } = PlayerMrg.ins;
      const members = [leader, { rid, name, head, si: 1, chapter: chapter.id }];
      push(Command.TeamChangeResp, { id: 1, sid: ChapterCfg.ins.teams[0].id, leader: leader.rid, members });
      return null;
    },
  },
  InvitationPanel: { data: () => InvitationMode.Invite },
  'InvitationPanel:received': {
    data: () => {
      for (const [index, { id }] of ChapterCfg.ins.teams.entries()) {
        const leader = {
          rid: index,
          si: 1,
          head: index + 1,
          name: '塔楼看门人',
          chapter: 7 + index,
          card: [],
        };
        push(Command.TeamRecruitResp, { t: RecruitType.Invitation, id: index, sid: id, leader });
      }
      return InvitationMode.Received;
    },
  },
} satisfies Samples;
