import { beforeEach, expect, test, vi } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { escapeMarkup } from '#engine/Text/markup';
import { ItemId } from '#game/Config/Ids/ItemId';
import { BagMrg } from '#game/Manager/BagMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { GangJob, type GangMember, type RoleGangState } from '#game/Protocol/Gang';
import { TestModel } from '#kit/model';

const PLAYER = 7;

const model = new TestModel({
  chapter: [
    { id: 1, type: 1 },
    { id: 9001, type: 9, part: 1, times: 2, timesCost: [[ItemId.Horn, 1]] },
  ],
  constant: [
    { id: 7, values: [2] },
    { id: 8, values: [3] },
    { id: 9, values: [5] },
    { id: 67, values: [2] },
    { id: 70, values: [35] },
  ],
  item: [{ id: ItemId.Horn, name: '号角', type: 1 }],
});
vi.spyOn(PlayerMrg.ins, 'rid', 'get').mockReturnValue(PLAYER);
vi.spyOn(LangCfg.ins, 'getContent').mockImplementation(
  (id, params) => `${id} ${Object.values(params ?? {})}`,
);
const guild = GangMrg.ins;
const { id: idBeforeLogin } = guild;

const events: string[] = [];
const names = Object.entries(MrgEvent).filter(([name]) => /^(Gang|Bargain|RedDot)/.test(name));
for (const [name, event] of names) guild.on(event, () => events.push(name), name);
const takeEvents = () => events.splice(0);

const state = (change: Partial<RoleGangState> = {}): RoleGangState => ({
  gid: 57,
  qt: 0,
  adCb: 2,
  goldCb: 0,
  sweep: 0,
  bargain: 1,
  buy: 0,
  cheer: 1,
  ...change,
});
const member = (rid: number, job = GangJob.Member, on = 1): GangMember => ({
  rid,
  si: 1,
  name: `<b>${rid}</b>`,
  head: 1,
  job,
  on,
  wcb: 0,
  fashion: 101,
});
const order = () => guild.members?.map(({ rid }) => rid);
const tellMembers = (...members: GangMember[]) => model.tell(Command.GangMemberResp, { members });

beforeEach(() => {
  guild.init(state());
  tellMembers(member(PLAYER));
  model.tell(Command.GangApplyListResp, { list: [] });
  model.takeRequests();
  model.takeTexts();
  takeEvents();
});

test('there is no guild before the login, and the login itself is no joining', () => {
  expect(idBeforeLogin).toBe(-1);
  guild.init(state());
  expect(takeEvents()).toEqual(['GangInfoChange', 'RedDotStateChange']);
  // The list of members determines the player's rights.
  expect(model.takeRequests()).toEqual([
    [Command.GangMemberReq, {}],
    [Command.GangBossInfoReq, {}],
  ]);
  // Nor is it a leaving for those who are in none: the screens in which they look for one stay open.
  guild.init(state({ gid: 0 }));
  takeEvents();
  guild.init(state({ gid: 0 }));
  expect(takeEvents()).toEqual(['GangInfoChange', 'RedDotStateChange']);
});

test('pushes tell of joining and leaving', () => {
  model.tell(Command.RoleGangChangeResp, { gang: state({ gid: 0 }) });
  expect(takeEvents()).toEqual(['GangLeave', 'GangInfoChange', 'RedDotStateChange']);
  model.tell(Command.RoleGangChangeResp, { gang: state() });
  expect(takeEvents()).toEqual(['GangJoin', 'GangInfoChange', 'RedDotStateChange']);
});

test('members stand in both orders, equal ones as the server has sent them', () => {
  const { Chairman, Elite, Member } = GangJob;
  tellMembers(
    member(1, Member, 0),
    member(2),
    member(3, Chairman, 0),
    member(4, Elite),
    member(5),
    member(PLAYER),
  );
  const rising = [PLAYER, 4, 2, 5, 3, 1];
  expect(order()).toEqual(rising);
  guild.upMemberSortType();
  expect(order()).toEqual([1, 3, 2, 5, 4, PLAYER]);
  guild.upMemberSortType();
  expect(order()).toEqual(rising);
});

test('members come, go and change their offices', () => {
  tellMembers(member(PLAYER), member(1, GangJob.Chairman), member(2, GangJob.ViceChairman));
  model.tell(Command.GangApplyListResp, { list: [member(3), { ...member(3), si: 2 }, member(4)] });
  model.tell(Command.GangJoinResp, { member: member(3) });
  expect(guild.applys?.map(({ rid, si }) => [rid, si])).toEqual([
    [3, 2],
    [4, 1],
  ]);
  model.tell(Command.GangQuitResp, { member: member(2, GangJob.ViceChairman) });
  expect([order(), guild.viceChairman]).toEqual([[PLAYER, 1, 3], []]);
  // Names are shown as they were typed.
  expect(model.takeTexts()).toEqual([
    `203190 ${escapeMarkup('<b>3</b>')}`,
    `203191 ${escapeMarkup('<b>2</b>')}`,
  ]);

  const jobs: GangJob[] = [];
  guild.on(MrgEvent.GangJobChange, (job: GangJob) => jobs.push(job), jobs);
  const list = [
    { rid: 1, job: GangJob.Member, on: 1 },
    { rid: PLAYER, job: GangJob.Chairman, on: 1 },
  ];
  model.tell(Command.GangAppointResp, { list });
  expect([jobs, guild.chairman?.rid, guild.isChairman]).toEqual([[GangJob.Chairman], PLAYER, true]);
});

test.each([
  [GangJob.Member, []],
  [GangJob.Elite, ['approve', 'setAutoJoin']],
  [GangJob.ViceChairman, ['approve', 'setAutoJoin', 'editNotice', 'setIcon', 'kick']],
  [GangJob.Chairman, ['approve', 'setAutoJoin', 'editNotice', 'setIcon', 'kick', 'rename', 'appoint']],
])('office %i sends only what it has the right to', (job, rights) => {
  tellMembers(member(PLAYER, job));
  const requests = {
    approve: () => guild.approve([1], true),
    setAutoJoin: () => guild.setAutoJoin(true),
    editNotice: () => guild.editNotice('!'),
    setIcon: () => guild.setIcon(5),
    kick: () => guild.kick(1),
    rename: () => guild.rename('!'),
    appoint: () => guild.transferChairman(1),
  };
  const sent = Object.entries(requests).filter(([, send]) => {
    send();
    return model.takeRequests().length > 0;
  });
  expect(sent.map(([name]) => name)).toEqual(rights);
});

test('the office of an account gives the next one no rights', () => {
  tellMembers(member(PLAYER, GangJob.Chairman));
  const role = vi.spyOn(PlayerMrg.ins, 'rid', 'get').mockReturnValue(8);
  guild.init(state());
  expect([guild.isChairman, guild.canApprove]).toEqual([false, false]);
  role.mockReturnValue(PLAYER);
});

test('after leaving, a guild can be asked for an hour later; those asked wait half a minute', () => {
  const now = TimeMrg.serverTime;
  model.tell(Command.RoleGangChangeResp, { gang: state({ gid: 0, qt: now }) });
  expect(guild.canCreateOrApply).toBe(false);
  model.game.now += 3_600_000 - 1;
  expect(guild.canCreateOrApply).toBe(false);
  model.game.now += 1;
  expect(guild.canCreateOrApply).toBe(true);
  model.tell(Command.GangApplyResp, { gids: [5, 9] });
  expect([...guild.myApplys]).toEqual([5, 9].map(gid => [gid, TimeMrg.serverTime + 30_000]));
  model.tell(Command.GangContributeResp, { gang: state({ gid: 0 }) });
  expect(guild.myApplys.size).toBe(0);
});

test('once a day everything behind the red dot is asked for; applications only by the chairmen', () => {
  const answer = () => {
    model.tell(Command.GangBossInfoResp, { layer: 0, incDmg: 0, box: 0 });
    model.tell(Command.GangBossBoxRecordResp, { box: 0, records: [] });
    return model.takeRequests().map(([command]) => command);
  };
  guild.init(state());
  model.takeRequests();
  expect(answer()).toEqual([Command.GangBossBoxRecordReq]);
  expect(answer()).toEqual([]);

  model.game.now = new Date(2024, 2, 15, 23, 59, 59, 500).getTime();
  tellMembers(member(PLAYER, GangJob.ViceChairman));
  guild.init(state());
  const times: number[] = [];
  guild.on(MrgEvent.BargainTimeChange, (time: number) => times.push(time), times);
  guild.upBargainTime();
  model.takeRequests();
  expect(answer()).toEqual([Command.GangBossBoxRecordReq, Command.GangApplyListReq]);
  model.tell(Command.GangApplyListResp, { list: [] });
  model.game.now += 60_500;
  guild.upBargainTime();
  expect(model.takeRequests()).toEqual([[Command.GangBossInfoReq, {}]]);
  expect(times).toEqual([60_500, 24 * 3_600_000]);
});

test('the red dot shines while there is something to do', () => {
  const used = { t: 9, sid: 9001, pid: 0, sweep: 0, times: 2 };
  vi.spyOn(PlayerMrg.ins, 'getDungeonTimes').mockImplementation(() => used.times);
  const shines = (change: Partial<RoleGangState> = {}) => {
    model.tell(Command.RoleGangChangeResp, { gang: state(change) });
    return guild.redDotState;
  };
  const boss = (box: number) => model.tell(Command.GangBossInfoResp, { layer: 0, incDmg: 0, box });
  boss(0);
  model.tell(Command.GangBossBoxRecordResp, { box: 0, records: [] });
  expect([shines(), shines({ bargain: 0 }), shines({ cheer: 0 }), shines({ adCb: 1 })]).toEqual([
    ...[false, true, true, true],
  ]);
  shines();
  boss(3);
  expect(guild.redDotState).toBe(true);
  boss(0);
  BagMrg.ins.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, [{ id: 100_000, sid: ItemId.Horn, c: 1, t: 1, p: 0 }]);
  expect([guild.hasGangChapter, guild.redDotState]).toEqual([true, true]);
  shines({ gid: 0 });
  expect(guild.hasGangChapter).toBe(false);
  BagMrg.ins.init(0, 0, { jade: 0, gcb: 0, rp: 0 }, []);
  shines();
  model.tell(Command.GangApplyNoticeResp, {});
  expect(guild.redDotState).toBe(false);
  tellMembers(member(PLAYER, GangJob.Chairman));
  model.tell(Command.GangApplyNoticeResp, {});
  expect([guild.redDotState, shines({ gid: 0 })]).toEqual([true, false]);
});
