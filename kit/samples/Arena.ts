import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { ArenaTaskCfg } from '#game/Config/ArenaTaskCfg';
import type { ArenaState } from '#game/Protocol/Arena';
import type { RoleRecord } from '#game/Protocol/Battle';
import { push } from '../push';
import type { Samples } from '../samples';

/** A player of the fifth grade, with awards and tasks in every state. */
const arenaState = (): ArenaState => ({
  grade: 5,
  ap: 610,
  rank: 2731,
  jnc: 1173,
  jnt: TimeMrg.serverTime - 5e6,
  jade: 40,
  btc: 2,
  et: TimeMrg.serverTime + 5e8,
  l: [],
  tasks: ArenaTaskCfg.ins.list.map(({ id, count }, i) => ({
    id,
    c: Math.min(count, 45),
    st: [2, 1, 0, 0][i % 5] ?? 0,
  })),
  gac: [1, 2, 3, 4, 5],
  gaw: [1, 2],
});

/** The arena's shop uses the grade from the last state. */
function enterHall(): number {
  const state = arenaState();
  push(Command.ArenaInfoResp, state);
  return state.grade;
}

const rival = {
  name: '午睡协会会长',
  card: [108, 111, 121, 105, 109, 102].map((id, i) => ({ id, lv: 9 - i, slot: i + 1 })),
} as unknown as RoleRecord;

export default {
  ArenaPanel: {},
  'ArenaPanel:new': { role: 'new' },
  ArenaMatchingPanel: { data: () => 3 },
  ArenaConfirmPanel: { data: () => ({ role: rival }) },
  ArenaStagePanel: { data: arenaState },
  ArenaRankPanel: { data: arenaState },
  'ArenaRankPanel:awards': { data: arenaState, taps: ['root/layout/tab1'] },
  ArenaAwardPanel: { data: arenaState },
  'ArenaAwardPanel:season': { data: arenaState, taps: ['root/layout/tab1'] },
  ArenaShopPanel: { data: enterHall },
  ArenaRecordPanel: {},
  ArenaOutputInfoPanel: { data: () => ({ target: UIMrg.root, incomePer: 10, output: 2199 }) },
} satisfies Samples;
