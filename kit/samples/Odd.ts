import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { ChatChannel, Command } from '#core/Net/Command';
import { escapeMarkup } from '#engine/Text/markup';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { GangBargainCfg } from '#game/Config/GangBargainCfg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { ChatVo } from '#game/Module/Chat/Vo/ChatVo';
import { InvitationMode } from '#game/Module/Chat/Vo/InvitationMode';
import type { GangMemberItemCom } from '#game/Module/Gang/Members/Com/GangMemberItemCom';
import { GangMemberMenuVo } from '#game/Module/Gang/Vo/GangMemberMenuVo';
import type { ArenaRoleEntry, ArenaState } from '#game/Protocol/Arena';
import type { RoleRecord } from '#game/Protocol/Battle';
import type { GangInfo } from '#game/Protocol/Gang';
import { RecruitType } from '#game/Protocol/Team';
import { ODD_PEOPLE } from '../../server/features/company/oddPeople';
import { push } from '../push';
import type { Samples } from '../samples';
import friends from './Chat';

/** The text for a new member. */
const JOINED = 203190;

/** A number as large as damage, prices and contributions can get. */
const MANY = 9_876_543_210;
/** Guilds have shorter names than players. */
const GUILD_NAMES = ['<b><i>国国国', '国国国国国国', 'WWWWWWWWWWWW', '👨‍👩‍👧🐉', 'שלום'];

const people = ODD_PEOPLE.map(([name], index) => ({
  rid: 9000 + index,
  si: 1,
  head: 1 + index,
  name,
  chapter: 12,
}));
const [markup] = people;
const wide = { ...markup, name: `<i>${'国'.repeat(9)}` };

const guilds = GUILD_NAMES.map(
  (name, index): GangInfo => ({
    gid: 900 + index,
    name,
    lv: 10,
    exp: 199_999,
    icon: 1 + index,
    mc: 50,
    approve: 0,
    impTime: 0,
    ldOff: 0,
    wcb: MANY,
    ldName: people[index].name,
    notice: '国'.repeat(40),
  }),
);

const ladder = people.map(
  (person, index): ArenaRoleEntry => ({ ...person, rank: index + 1, grade: 5, ap: 99_999, cards: [] }),
);
const arena = (): ArenaState => ({
  grade: 5,
  ap: 610,
  rank: 2,
  jnc: 1173,
  jnt: TimeMrg.serverTime,
  jade: 40,
  btc: 2,
  et: TimeMrg.serverTime + 5e8,
  l: ladder,
  tasks: [],
  gac: [1],
  gaw: [],
});

const recruit = (t: RecruitType) => {
  for (const [index, person] of [...people].reverse().entries()) {
    const { id: sid } = ChapterCfg.ins.teams[0];
    push(Command.TeamRecruitResp, {
      t,
      id: 900 + index,
      sid,
      leader: { ...person, card: [{ id: 101, lv: 1 }] },
    });
  }
};

/** Screens with the most difficult names and messages that players can enter. */
export default {
  'GangPanel:odd': { orders: ['guild'], event: () => push(Command.GangInfoResp, { gang: guilds[0] }) },
  'GangMemberPanel:odd': {
    orders: ['guild 3', 'odd'],
    event: () => push(Command.GangInfoResp, { gang: guilds[0] }),
  },
  'GangListPanel:odd': {
    orders: ['guild none'],
    event: () => UIMrg.getPanel('GangListPanel')!['list']['showGuilds'](guilds),
  },
  'GangRankPanel:odd': {
    orders: ['guild'],
    event: () =>
      push(Command.GangRankResp, {
        ranks: [...guilds, ...guilds].map((guild, index) => ({ ...guild, rank: index + 1 })),
        my: 1,
      }),
  },
  'GangLogPanel:odd': {
    orders: ['guild'],
    event: () =>
      push(Command.GangLogResp, {
        list: people.map(({ name }, index) => ({
          log: [4, 10, 11][index % 3],
          p: { name, by: name, n: name },
          ts: 0,
        })),
      }),
  },
  'GangApprovalPanel:odd': {
    orders: ['guild 3'],
    event: () => push(Command.GangApplyListResp, { list: people.map(person => ({ ...person, on: 0 })) }),
  },
  'GangBargainPanel:odd': {
    orders: ['guild'],
    event: () =>
      push(Command.GangBargainInfoResp, {
        id: GangBargainCfg.ins.list[0].id,
        gold: 99_999,
        records: people.map(({ name: rn }) => ({ rn, n: 99_999 })),
      }),
  },
  'GangBossBoxPanel:odd': {
    orders: ['guild'],
    event: () =>
      push(Command.GangBossBoxRecordResp, {
        box: 500,
        records: people.map(({ name: rn }) => ({ rn, harm: MANY, box: 99 })),
      }),
  },
  'GangBossRankPanel:odd': {
    orders: ['guild'],
    event: () =>
      push(Command.GangBossRankResp, {
        ranks: people.map((person, index) => ({ ...person, rank: index + 1, v: MANY })),
      }),
  },
  /** It asks whether to appoint somebody. */
  'GangMemberMenuPanel:odd': {
    orders: ['guild 3'],
    data: () => {
      const member = { ...wide, job: 0, on: 1, wcb: 0, fashion: 0 };
      return new GangMemberMenuVo({ data: member } as unknown as GangMemberItemCom, { x: 360, y: 500 });
    },
    event: () => UIMrg.getPanel('GangMemberMenuPanel')!['onTouchAppointHandler'](),
  },
  'GeneralTips:odd': { data: () => LangCfg.ins.getContent(JOINED, { n: escapeMarkup(markup.name) }) },
  'ChatPanel:oddRecruits': {
    data: () => new ChatVo(ChatChannel.Recruit),
    event: () => recruit(RecruitType.Public),
  },
  'MainPanel:odd': {
    event: () =>
      push(Command.ChatSendResp, {
        time: TimeMrg.serverTime,
        ch: ChatChannel.CrossServer,
        send: markup,
        msg: ODD_PEOPLE[0][1],
      }),
  },
  'PlayerInfoPanel:odd': { data: () => ({ ...friends.PlayerInfoPanel.data(), name: markup.name }) },
  'PlayerInfoPanel:wide': { data: () => ({ ...friends.PlayerInfoPanel.data(), name: wide.name }) },
  'InvitationPanel:odd': {
    data: () => {
      recruit(RecruitType.Invitation);
      return InvitationMode.Received;
    },
  },
  'MatchingPanel:odd': {
    data: () => {
      const { rid, name, head, chapter } = PlayerMrg.ins;
      const members = [wide, { rid, name, head, si: 1, chapter: chapter.id }];
      push(Command.TeamChangeResp, { id: 1, sid: ChapterCfg.ins.teams[0].id, leader: wide.rid, members });
      return null;
    },
  },
  'ArenaRankPanel:odd': {
    data: arena,
    event: () => push(Command.ArenaRankResp, { l: ladder }),
  },
  'ArenaConfirmPanel:odd': { data: () => ({ role: { ...wide, card: [] } as unknown as RoleRecord }) },
} satisfies Samples;
