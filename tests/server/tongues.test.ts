import { afterEach, beforeEach, expect, test } from 'vitest';
import { LanguageEnum } from '#core/LanguageEnum';
import { ChatChannel, Command } from '#core/Net/Command';
import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { memberAt } from '../../server/features/battle/ladder';
import { chat } from '../../server/features/company/chatter';
import { FIRST_GUILDS } from '../../server/features/company/firstGuilds';
import { namedInhabitants } from '../../server/features/company/inhabitants';
import { ANSWERS, CHATTER, GUILD_TALK, REPLIES } from '../../server/features/company/smallTalk';
import { asWord, inTongue } from '../../server/world/tongues';
import { TestServer } from './TestServer';

const CHINESE = /\p{Script=Han}/u;
const { Chinese, English, TW } = LanguageEnum;

let server: TestServer;
beforeEach(async () => {
  server = new TestServer();
  await server.start();
});
afterEach(() => server.close());

test('whatever inhabitants are called and say is known in every language', () => {
  const words = [
    ...namedInhabitants().map(({ name }) => name),
    ...ArenaRobotCfg.ins.list.map(({ name }) => asWord(name!)),
    ...Array.from({ length: 500 }, (_, rank) => memberAt(rank + 1, 1).name),
    ...FIRST_GUILDS.flatMap(({ name, notice }) => [name, notice]),
    ...[...CHATTER, ...GUILD_TALK, ...REPLIES, ...ANSWERS.map(([, answer]) => answer)],
  ];
  expect(words.filter(text => CHINESE.test(inTongue(English, text)))).toEqual([]);
  expect([TW, undefined].map(language => inTongue(language, asWord('月亮面包房')))).toEqual([
    ...['月亮麵包房', '月亮面包房'],
  ]);
});

test('players of two languages hear the same neighbour; what one of them has typed stays', async () => {
  const here = await server.enter('here');
  const abroad = await server.connect();
  await abroad.logIn('abroad', { lang: English });
  chat(server.world);
  const [own, foreign] = [await here.next(Command.ChatSendResp), await abroad.next(Command.ChatSendResp)];
  expect(foreign.send.rid).toBe(own.send.rid);
  expect([own, foreign].map(({ msg, send }) => CHINESE.test(msg + send.name))).toEqual([true, false]);
  const { l } = await abroad.ask(Command.FriendFindListReq, { t: 1, name: 'moon bakery' });
  expect(l.map(({ name }: { name: string }) => name)).toEqual(['Moon Bakery']);

  // Even when an inhabitant says the same.
  const msg = inTongue(Chinese, REPLIES[0]);
  here.say(Command.ChatSendReq, { ch: ChatChannel.CrossServer, msg });
  expect((await abroad.next(Command.ChatSendResp)).msg).toBe(msg);
});
