import { afterAll, beforeAll, expect, test } from 'vitest';
import { ChatChannel } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { GangCfg } from '#game/Config/GangCfg';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { GangJob } from '#game/Protocol/Gang';
import { toldTips } from '#kit/reading/told';
import { TestWorld } from '#kit/world';

let world: TestWorld;
toldTips();

beforeAll(async () => {
  world = await TestWorld.open();
});

afterAll(() => world.close());

test('an order that is misspelt, or asks for too much, is an error', async () => {
  await expect(world.order('freinds 3')).rejects.toThrow(/"freinds 3" is refused: .*friends/);
  await expect(world.order('friends 3 loved')).rejects.toThrow(/loved/);
});

test('guilds begin with numbers that add up', () => {
  for (const { lv, exp, wcb, members } of world.server.world.common.guilds) {
    expect(members.reduce((sum, member) => sum + member.wcb, 0)).toBe(wcb);
    expect(exp).toBeGreaterThanOrEqual(wcb);
    expect(exp).toBeLessThan(GangCfg.ins.getDataByLevel(lv)!.exp);
  }
});

test('the player is put into company', async () => {
  const guild = GangMrg.ins;
  for (const job of [GangJob.Chairman, GangJob.Member, GangJob.ViceChairman]) {
    await world.order(`guild ${job}`);
    const offices = guild.members!.filter(member => member.job === GangJob.Chairman);
    expect([guild.members!.find(({ rid }) => rid === world.role.rid)!.job, offices.length]).toEqual([job, 1]);
  }
  await world.order('members');
  await world.order('applicants 7');
  guild.upApprove();
  await world.settle();
  expect([guild.members!.length, guild.applys!.length]).toEqual([GangCfg.ins.list.at(-1)!.member, 7]);

  await world.order('friends 12');
  await world.order('friends 3 asking');
  await world.order('friends 2 blocked');
  const { friends, otherApplys, blacks } = FriendMrg.ins;
  // Two are there from the beginning.
  expect([friends, otherApplys, blacks].map(({ length }) => length)).toEqual([13, 4, 2]);

  await world.order('chatter 30');
  await world.order('whispers 9');
  await world.order('odd');
  const chat = ChatMrg.ins;
  for (const channel of [ChatChannel.CrossServer, ChatChannel.Gang] as const) {
    const messages = chat.getMsgByChannel(channel)!;
    expect(messages.length).toBeGreaterThanOrEqual(30);
    expect(messages.some(({ msg }) => msg.length === 500)).toBe(true);
    expect(messages.some(({ send }) => send!.rid === world.role.rid)).toBe(true);
  }
  const awake = friends.filter(({ off }) => off === 0);
  expect(awake.length).toBeGreaterThan(0);
  expect(chat.getMsgByRole(awake[0].rid)!.length).toBeGreaterThanOrEqual(1);
  expect(MailMrg.ins.list!.filter(({ ti }) => /[<👨ש]/u.test(ti))).toHaveLength(3);
  await world.order('guild none');
  expect(guild.isMember).toBe(false);
});

test('partners are looked for in any chapter that the player knows', async () => {
  await world.order('chapter 12');
  const known = ChapterCfg.ins.teams.slice(0, 3).map(({ id }) => id);
  await world.order(`chapter ${known.at(-1)}`);
  const heard = new Set<number>();
  ChatMrg.ins.on(MrgEvent.ChatMessageChange, message => message.data && heard.add(message.data.sid), heard);
  for (let times = 0; times < 30; times++) await world.order('recruit');
  expect([...heard].sort()).toEqual(known);
  expect(TeamMrg.ins.data).toBeNull();
});
