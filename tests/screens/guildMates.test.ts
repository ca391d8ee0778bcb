import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { ChatChannel, Command } from '#core/Net/Command';
import { Node } from '#engine/Scene/Node';
import { Toggle } from '#engine/Widgets/Toggle';
import { ChapterId } from '#game/Config/Ids/ChapterId';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SceneMrg } from '#game/Manager/SceneMrg';
import '#game/modules';
import { GangJob } from '#game/Protocol/Gang';
import { Companion } from '#kit/company/companion';
import { toldTips } from '#kit/reading/told';
import { samples } from '#kit/samples';
import { Visit } from '#kit/visit/Visit';
import { TestWorld } from '#kit/world';
import { shareChests } from '../../server/features/company/guildBoss';

const SCREENS = Object.keys(samples).filter((name): name is PanelName => /^Gang\w+$/.test(name));
/** Those in which a player without a guild looks for one. */
const OUTSIDE = ['GangListPanel', 'GangCreatePanel', 'GangIconPanel', 'GangInfoPanel'] as const;
const INSIDE = SCREENS.filter(name => name !== 'GangListPanel' && name !== 'GangCreatePanel');
const RIGHTS = ['GangRenamePanel', 'GangNoticePanel', 'GangApprovalPanel', 'GangIconPanel'] as const;

let world: TestWorld;
let visit: Visit;
let chairman: Companion;
const said = toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
  visit = new Visit(world);
  await world.order('chapter 12');
  chairman = await Companion.enter('neighbour');
  // Computer players do nothing.
  vi.spyOn(world.server.world, 'random').mockReturnValue(0.5);
  return () => world.close();
});

/** Both are in one guild, which the other player leads, with the player as a deputy. */
beforeEach(async () => {
  UIMrg.closeAll();
  await world.order('guild 2');
  await chairman.order('guild 3');
  await world.settle();
  said.length = 0;
});

const open = (name: PanelName) => visit.show(name, samples[name].data?.() ?? null);
const shown = () => SCREENS.filter(name => UIMrg.isShowPanel(name));

test.each(INSIDE)('whoever is shown out while %s is open stands outside, and knows why', async name => {
  await open(name);
  await chairman.ask(Command.GangKickReq, { rid: PlayerMrg.ins.rid });
  await world.settle();
  expect([shown(), said]).toEqual([[], ['您已被请离公会']]);
});

test.each(RIGHTS)('%s closes over the hall when the office that allows it is gone', async name => {
  await visit.show('GangMemberPanel');
  await open(name);
  await chairman.ask(Command.GangAppointReq, { rid: PlayerMrg.ins.rid, job: GangJob.Member });
  await world.settle();
  expect(shown()).toEqual(['GangMemberPanel']);
});

test('whoever was shown out during the hunt comes home, and forgets what was said in the guild', async () => {
  await chairman.ask(Command.ChatSendReq, { ch: ChatChannel.Gang, rrid: 0, msg: 'soup' });
  await world.settle();
  const talk = () => ChatMrg.ins.getMsgByChannel(ChatChannel.Gang)?.map(({ msg }) => msg);
  const kept = structuredClone(ChatMrg.ins.getData());
  expect(talk()).toContain('soup');
  SceneMrg.ins.init(new Node('Scene'));
  await world.ask(Command.FbStartReq, { sid: ChapterId.GuildBoss });
  await chairman.ask(Command.GangKickReq, { rid: PlayerMrg.ins.rid });
  await world.settle();
  SceneMrg.ins.fbEnd(ChapterId.GuildBoss, true, 1, 100);
  await visit.see('ChapterPanel');
  const reason = '您已被请离公会';
  expect([shown(), UIMrg.isShowPanel('BattleResultPanel'), said]).toEqual([[], false, [reason, reason]]);
  // As the device has kept it, when it was off at that time.
  ChatMrg.ins.setData(kept);
  await world.reconnect();
  expect(talk()).toBeUndefined();
});

test('what others do shows on an open screen, and the same order can be given again at once', async () => {
  const { common } = world.server.world;
  const guild = common.guilds.find(({ gid }) => gid === GangMrg.ins.id)!;
  await open('GangBossBoxPanel');
  const records = visit.node('GangBossBoxPanel', 'root/box/record/scrollView/view/content').children;
  const { length } = records;
  shareChests(guild, world.neighbour.rid, 3, 500, world.server.world);
  await world.settle();
  expect([records.length, GangMrg.ins.bossBox!.box]).toEqual([length + 1, world.role.guild.boxes]);

  await open('GangApprovalPanel');
  const approve = 1 - guild.approve;
  await chairman.ask(Command.GangAutoApproveReq, { approve });
  await world.settle();
  const toggle = visit.node('GangApprovalPanel', 'root/tglAuto').getComponent(Toggle)!;
  expect(toggle.checked).toBe(approve === 1);

  // No heartbeat comes in between, whose answer would do for the order's.
  for (const icon of [5, 6]) {
    GangMrg.ins.setIcon(4);
    await world.until(() => guild.icon === 4, 'the flag');
    await chairman.ask(Command.GangIconReq, { icon });
    await world.until(() => GangMrg.ins.icon === icon, "the other's flag");
  }
});

test.each(OUTSIDE)('whoever is let in while %s is open comes into the hall', async name => {
  const gid = GangMrg.ins.id;
  await chairman.ask(Command.GangAutoApproveReq, { approve: 0 });
  await chairman.ask(Command.GangKickReq, { rid: PlayerMrg.ins.rid });
  await visit.show('GangListPanel');
  GangMrg.ins.apply([gid]);
  await world.settle();
  await open(name);
  await chairman.ask(Command.GangApproveReq, { rids: [PlayerMrg.ins.rid], reply: 1 });
  await visit.see('GangPanel');
  expect([shown(), GangMrg.ins.id]).toEqual([['GangPanel'], gid]);
});
