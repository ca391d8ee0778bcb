import { beforeEach, expect, test, vi } from 'vitest';
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { ChatChannel, Command } from '#core/Net/Command';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import type { ChatMessage } from '#game/Protocol/Chat';
import { TestModel } from '#kit/model';

const PLAYER = 7;

const model = new TestModel({
  chapter: [
    { id: 1, type: 1 },
    { id: 2001, type: 2, chapter: 12, name: '河谷' },
  ],
  constant: [
    { id: 7, values: [2] },
    { id: 8, values: [3] },
    { id: 9, values: [5] },
  ],
});
vi.spyOn(PlayerMrg.ins, 'rid', 'get').mockReturnValue(PLAYER);
MaskWordCfg.ins.init('糟糕');
const chat = ChatMrg.ins;

const heard: (ChatMessage | undefined)[] = [];
chat.on(MrgEvent.ChatMessageChange, (message: ChatMessage) => heard.push(message), heard);
chat.on(MrgEvent.ChatPrivateChange, (message?: ChatMessage) => heard.push(message), chat);

const role = (rid: number) => ({ rid, si: 1, name: `${rid}`, head: 1 });
const say = (ch: ChatChannel, msg: string, time = 1) =>
  model.tell(Command.ChatSendResp, { time, ch, send: role(1), msg });
const whisper = (from: number, to: number, msg: string, time = 1, on = 1) =>
  model.tell(Command.ChatSendResp, {
    time,
    ch: ChatChannel.Private,
    send: role(from),
    rec: { ...role(to), on },
    msg,
  });
const texts = (messages: readonly ChatMessage[] | null) => messages?.map(({ msg }) => msg) ?? null;

beforeEach(() => {
  chat.setData();
  chat.init();
  heard.length = 0;
});

test('each channel keeps its last fifty messages, also in the save', () => {
  for (let count = 1; count <= 51; count++) say(ChatChannel.CrossServer, `${count}`);
  say(ChatChannel.World, '<b>');
  const save = JSON.parse(JSON.stringify(chat.getData()));
  chat.setData(save);
  const kept = texts(chat.getMsgByChannel(ChatChannel.CrossServer));
  expect([kept?.length, kept?.[0], kept?.at(-1)]).toEqual([50, '2', '51']);
  expect(texts(chat.getMsgByChannel(ChatChannel.World))).toEqual(['<b>']);
  expect(heard).toHaveLength(52);
});

test('private messages are filed under the partner; what reaches nobody is not kept', () => {
  whisper(PLAYER, 2, 'hello', 1);
  whisper(2, PLAYER, 'hi', 9);
  whisper(3, PLAYER, 'psst', 7);
  whisper(PLAYER, 4, 'anybody?', 8, 0);
  expect(heard.at(-1)).toBeUndefined();
  expect([2, 3, 4].map(rid => texts(chat.getMsgByRole(rid)))).toEqual([['hello', 'hi'], ['psst'], null]);
  expect(chat.getMsgByChannel(ChatChannel.Private)).toBeNull();
  whisper(PLAYER, 3, 'what?', 10);
  const summaries = chat.getPrivateChatRoles();
  expect(texts(summaries)).toEqual(['what?', 'hi']);
  summaries[0].send!.name = 'changed';
  expect(chat.getMsgByRole(3)![1].send!.name).toBe('7');
});

test('the newest message of all is found, the first of equal ones', () => {
  expect([chat.getRecentlyMsg(), chat.getPrivateChatRoles()]).toEqual([null, []]);
  say(ChatChannel.CrossServer, 'late', 9);
  whisper(2, PLAYER, 'also late', 9);
  say(ChatChannel.World, 'early', 3);
  expect(chat.getRecentlyMsg()?.msg).toBe('also late');
});

test('who leaves the guild takes nothing of its talk along', () => {
  say(ChatChannel.Gang, 'secret');
  GangMrg.ins.emit(MrgEvent.GangLeave);
  expect(chat.getMsgByChannel(ChatChannel.Gang)).toBeNull();
  expect(chat.getRecentlyMsg()).toBeNull();
  say(ChatChannel.Gang, 'welcome');
  expect(texts(chat.getMsgByChannel(ChatChannel.Gang))).toEqual(['welcome']);
});

test('a team that looks for a player appears as a message; the server sends none of that kind', () => {
  say(ChatChannel.Recruit, 'false');
  const recruit = { t: 0, id: 1, sid: 2001, leader: { ...role(5), chapter: 3, card: [] } };
  chat.addTeamMessage(recruit);
  expect(chat.getMsgByChannel(ChatChannel.Recruit)).toEqual([
    {
      time: model.game.now,
      ch: ChatChannel.Recruit,
      send: { rid: 5, name: '5', head: 1 },
      rec: null,
      msg: '12-河谷 开始招募！',
      data: recruit,
    },
  ]);
});

test('masked words do not go out in private', () => {
  chat.sendToRole('真糟糕', 2);
  chat.sendToRole('真好', 2);
  chat.sendToChannel('好', ChatChannel.Gang);
  expect(model.takeTexts()).toEqual(['输入的内容包含敏感词，请重新输入。']);
  expect(model.takeRequests()).toEqual([
    [Command.ChatSendReq, { ch: 4, rrid: 2, msg: '真好' }],
    [Command.ChatSendReq, { ch: 2, rrid: 0, msg: '好' }],
  ]);
});
