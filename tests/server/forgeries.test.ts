import { beforeAll, expect, test, vi } from 'vitest';
import { ChatChannel, Command } from '#core/Net/Command';
import { GangJob } from '#game/Protocol/Gang';
import { type Line, TestServer } from './TestServer';

/** An id that no role, mail, guild or flag has. */
const NOTHING = 987_654;
const LONG = 'x'.repeat(501);

const server = new TestServer();
/** The chairman of a guild, a friend in another guild, and somebody without any relations. */
let me: Line;
let friend: Line;
let stranger: Line;

beforeAll(async () => {
  await server.start();
  server.game.stopClock();
  vi.spyOn(server.world, 'random').mockReturnValue(0.5);
  me = await server.enter('me');
  friend = await server.enter('friend');
  stranger = await server.enter('stranger');
  await friend.ask(Command.FriendApplyReq, { rid: me.role.rid });
  await me.ask(Command.FriendApplyAnswerReq, { rid: friend.role.rid, asw: 1 });
  await friend.ask(Command.GMReq, { cmd: 'guild 3' });
  await me.ask(Command.GMReq, { cmd: 'additem 2 5000' });
  await me.ask(Command.GangCreateReq, { name: '我们', icon: 1, approve: 0, notice: '' });
  expect(me.role.guild.gid).not.toBe(friend.role.guild.gid);
  return () => server.close();
});

/** The complete state of all players. */
const everything = () => JSON.stringify([server.world.allRoles, server.world.common]);

const WHOLE = [undefined, null, '1', [1], {}, true, 1.5, -1, Number.NaN, 1e300];
const TEXT = [undefined, null, 1, ['x'], {}, LONG];
const LIST = [undefined, null, 1, '1', ['1'], [1.5], [[1]], { length: 1 }, Array(501).fill(1)];

test.each<[name: keyof typeof Command, honest: () => object, fields: Record<string, readonly unknown[]>]>([
  ['ChatSendReq', () => ({ ch: 4, rrid: friend.role.rid, msg: 'x' }), { ch: WHOLE, rrid: WHOLE, msg: TEXT }],
  ['RenameReq', () => ({}), { name: [...TEXT, '', '一', 'x'.repeat(13), '\u200B\u200B\u200B', '外挂'] }],
  ['RoleInfoReq', () => ({ rid: friend.role.rid }), { rid: WHOLE }],
  ['FriendFindListReq', () => ({ t: 1, name: 'x' }), { name: TEXT }],
  ['FriendApplyReq', () => ({ rid: stranger.role.rid }), { rid: WHOLE }],
  ['FriendApplyAnswerReq', () => ({ rid: 1_000_002, asw: 1 }), { rid: WHOLE, asw: [...WHOLE, 2] }],
  ['FriendBlockReq', () => ({}), { rid: WHOLE }],
  ['FriendUnBlockReq', () => ({}), { rid: WHOLE }],
  ['FriendDelReq', () => ({}), { rid: WHOLE }],
  ['FriendSendGiftReq', () => ({}), { rid: WHOLE }],
  ['FriendGiveGiftReq', () => ({}), { rid: WHOLE }],
  ['OpenMailReq', () => ({}), { id: WHOLE }],
  ['ExtractAttachReq', () => ({}), { id: WHOLE }],
  ['GangListReq', () => ({ search: '', num: 20 }), { search: TEXT, num: [...WHOLE, 0, 51] }],
  ['GangApproveReq', () => ({ rids: [], reply: 1 }), { rids: LIST, reply: [...WHOLE, 2] }],
  ['GangAutoApproveReq', () => ({}), { approve: [...WHOLE, 2] }],
  ['GangKickReq', () => ({}), { rid: WHOLE }],
  ['GangAppointReq', () => ({ rid: 1, job: 1 }), { rid: WHOLE, job: [...WHOLE, 4] }],
  ['GangRenameReq', () => ({}), { name: [...TEXT, '', ' \n', '\u200B\u3164', '七个字的公会名', '外挂'] }],
  ['GangNoticeReq', () => ({}), { notice: [...TEXT, '国'.repeat(41), '外\u200B挂'] }],
  ['GangIconReq', () => ({}), { icon: [...WHOLE, 0, NOTHING] }],
  ['GangContributeReq', () => ({}), { t: [...WHOLE, 2] }],
])('%s takes nothing but what it asks for', async (name, honest, fields) => {
  const before = everything();
  for (const [field, values] of Object.entries(fields)) {
    for (const value of values) {
      const reply = await me.ask(Command[name], { ...honest(), [field]: value });
      expect(reply, `${field}: ${JSON.stringify(value)?.slice(0, 30)}`).toHaveProperty('errMsg');
    }
  }
  expect(everything()).toBe(before);
});

test('nobody founds a guild, or joins one, with half a request', async () => {
  await stranger.ask(Command.GMReq, { cmd: 'additem 2 5000' });
  const before = everything();
  const honest = { name: '他们', icon: 1, approve: 0, notice: '' };
  for (const [field, values] of Object.entries({ name: TEXT, icon: WHOLE, approve: WHOLE, notice: TEXT })) {
    for (const value of values) {
      const reply = await stranger.ask(Command.GangCreateReq, { ...honest, [field]: value });
      expect(reply, `${field}: ${value}`).toHaveProperty('errMsg');
    }
  }
  for (const gids of [...LIST, [NOTHING]])
    expect(await stranger.ask(Command.GangApplyReq, { gids })).toHaveProperty('errMsg');
  expect(everything()).toBe(before);
});

/** The text of a refusal, or `null` if the request is answered without any change. */
test.each<[what: string, cmd: Command, body: () => object, refusal: string | null]>([
  ['a mail of nobody', Command.ExtractAttachReq, () => ({ id: NOTHING }), '邮件已经不在了'],
  [
    'words to a stranger',
    Command.ChatSendReq,
    () => ({ ch: 4, rrid: stranger.role.rid, msg: '!' }),
    '只能和好友私聊',
  ],
  ['words to oneself', Command.ChatSendReq, () => ({ ch: 4, rrid: me.role.rid, msg: '!' }), '只能和好友私聊'],
  [
    'words of the game',
    Command.ChatSendReq,
    () => ({ ch: ChatChannel.System, rrid: 0, msg: '!' }),
    '无效的参数：ch',
  ],
  [
    'a notice of no team',
    Command.ChatSendReq,
    () => ({ ch: ChatChannel.Recruit, rrid: 0, msg: '!' }),
    '无效的参数：ch',
  ],
  [
    'masked words with holes',
    Command.ChatSendReq,
    () => ({ ch: 5, rrid: 0, msg: '卖外\u200B挂' }),
    '输入的内容包含敏感词，请重新输入。',
  ],
  [
    'masked words held together like emoji',
    Command.ChatSendReq,
    () => ({ ch: 5, rrid: 0, msg: '卖外\u200D\uFE0F挂' }),
    '输入的内容包含敏感词，请重新输入。',
  ],
  ['friendship with oneself', Command.FriendApplyReq, () => ({ rid: me.role.rid }), '查无此人'],
  [
    'the answer to nobody',
    Command.FriendApplyAnswerReq,
    () => ({ rid: stranger.role.rid, asw: 1 }),
    '申请已失效',
  ],
  [
    'a stranger on the black list',
    Command.FriendBlockReq,
    () => ({ rid: stranger.role.rid }),
    '对方不是您的好友',
  ],
  ['a gift to a stranger', Command.FriendSendGiftReq, () => ({ rid: stranger.role.rid }), '今日已赠送'],
  [
    'gifts that nobody has sent',
    Command.FriendGiveGiftReq,
    () => ({ rid: friend.role.rid, count: 99 }),
    '没有可领取的礼物',
  ],
  [
    "another guild's member shown out",
    Command.GangKickReq,
    () => ({ rid: friend.role.rid, gid: friend.role.guild.gid }),
    '对方不在公会中',
  ],
  [
    "an office in another's guild",
    Command.GangAppointReq,
    () => ({ rid: friend.role.rid, job: 0, gid: friend.role.guild.gid }),
    '对方不在公会中',
  ],
  [
    'an office for oneself',
    Command.GangAppointReq,
    () => ({ rid: me.role.rid, job: GangJob.Member }),
    '不能任命自己',
  ],
  [
    'somebody who has not applied',
    Command.GangApproveReq,
    () => ({ rids: [stranger.role.rid, NOTHING], reply: 1 }),
    null,
  ],
  ['the guild of another', Command.GangInfoReq, () => ({ gid: friend.role.guild.gid }), null],
  ['the good before the bargain', Command.GangBargainBuyReq, () => ({ gold: -1e9 }), '请先砍价'],
  ['chests that nobody has brought', Command.GangBossBoxReq, () => ({ box: 500 }), '没有宝箱'],
  ['a sweep before a hunt', Command.GangBossSweepReq, () => ({ round: 9, harm: 1e9 }), '讨伐一次后才能扫荡'],
])('%s cannot be had', async (_what, cmd, body, refusal) => {
  const before = everything();
  const reply = await me.ask(cmd, body());
  if (refusal) expect(reply).toHaveProperty('errMsg', refusal);
  else expect(reply).not.toHaveProperty('errMsg');
  if (cmd === Command.GangInfoReq) expect(reply.gang.gid).toBe(me.role.guild.gid);
  expect(everything()).toBe(before);
});

test('who is in no guild can do nothing in one', async () => {
  const { rid, guild } = me.role;
  const body = {
    rid,
    rids: [rid],
    gid: guild.gid,
    job: 3,
    reply: 1,
    approve: 1,
    t: 0,
    name: '!',
    notice: '!',
    icon: 2,
  };
  const before = everything();
  const open = ['GangListReq', 'GangCreateReq', 'GangApplyReq'];
  const commands = Object.keys(Command).filter(name => /^Gang.*Req$/.test(name) && !open.includes(name));
  expect(commands.length).toBeGreaterThan(20);
  for (const name of commands) {
    const reply = await stranger.ask(Command[name as keyof typeof Command], body);
    expect(reply, name).toHaveProperty('errMsg', '您还没有加入公会');
  }
  expect(everything()).toBe(before);
});

test('others hear who has really spoken, in one line', async () => {
  const forged = { rid: stranger.role.rid, name: '国王', head: 9, si: 9 };
  friend.heard.length = 0;
  await me.ask(Command.ChatSendReq, {
    ch: ChatChannel.CrossServer,
    rrid: 0,
    msg: ' 一\n\n\u202E二\u0000\uD800 👨‍👩‍👧 ',
    send: forged,
    name: forged.name,
    time: 1,
  });
  const { send, msg, time } = await friend.next(Command.ChatSendResp);
  const { rid, serverId, profile } = me.role;
  expect(send).toEqual({ rid, si: serverId, name: profile.name, head: profile.head });
  expect([msg, time > 1]).toEqual(['一 二 👨‍👩‍👧', true]);
});

test('who is on the black list is heard nowhere', async () => {
  const hears = async (ch: ChatChannel) => {
    await me.ask(Command.ChatSendReq, { ch, rrid: friend.role.rid, msg: '喂' });
    friend.heard.length = 0;
    await me.ask(Command.ChatSendReq, { ch, rrid: friend.role.rid, msg: '喂' });
    friend.say(Command.HeartbeatReq);
    await vi.waitFor(() => expect(friend.heard.some(({ cmd }) => cmd === Command.HeartbeatResp)).toBe(true));
    return friend.heard.some(({ cmd }) => cmd === Command.ChatSendResp);
  };
  expect([await hears(ChatChannel.CrossServer), await hears(ChatChannel.Private)]).toEqual([true, true]);
  await friend.ask(Command.FriendBlockReq, { rid: me.role.rid });
  expect([await hears(ChatChannel.CrossServer), await hears(ChatChannel.Private)]).toEqual([false, false]);
});

test('harm and offices have their limits, whatever is claimed', async () => {
  const { world } = server;
  await me.ask(Command.GMReq, { cmd: 'chapter 12' });
  await me.ask(Command.GMReq, { cmd: 'members 12' });
  const guild = world.common.guilds.find(({ gid }) => gid === me.role.guild.gid)!;
  const refusals: unknown[] = [];
  for (const { rid } of guild.members.slice(1, 5)) {
    refusals.push((await me.ask(Command.GangAppointReq, { rid, job: GangJob.Elite }))?.errMsg);
  }
  expect(refusals).toEqual([undefined, undefined, '精英人数已满', '精英人数已满']);

  await me.ask(Command.FbStartReq, { sid: 9001 });
  await me.ask(Command.FbEndReq, { sid: 9001, win: 1, round: 1, harm: Number.MAX_SAFE_INTEGER });
  const [{ harm }] = guild.boss.hunts;
  // The damage for a hundred of the strongest bosses.
  expect(harm).toBeLessThan(1e12);
});
