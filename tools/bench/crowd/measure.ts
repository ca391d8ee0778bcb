import { EventEmitter } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import type { Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { WebSocket } from 'ws';
import { ChatChannel, Command } from '#core/Net/Command';
import { GangJob } from '#game/Protocol/Gang';
import { features } from '../../../server/features';
import { newGuild } from '../../../server/features/company/guilds';
import { md5 } from '../../../server/http/forms';
import { LoginCentre } from '../../../server/http/LoginCentre';
import { handlersOf, Session } from '../../../server/net/Session';
import { readSettings } from '../../../server/settings';
import { loadTables } from '../../../server/tables';
import { Accounts } from '../../../server/world/Accounts';
import { DAY } from '../../../server/world/Clock';
import { FileStore } from '../../../server/world/Store';
import { World } from '../../../server/world/World';

/** Fills a server with players, and prints as JSON how long each operation takes. The connections have no clients. */
const [online, stored] = process.argv.slice(2).map(Number);
const GUILD = 30;
const HIGHEST = 3000;
const ROUNDS = 200;

loadTables(readSettings().resourceFolder);
const folder = mkdtempSync(join(tmpdir(), 'crowd-'));
const times: Record<string, number> = {};

let store = new FileStore(folder);
let world = new World(store, features);
fill();
await store.settle();

store = new FileStore(folder);
await measure('start', 1, () => {
  world = new World(store, features);
});

const accounts = new Accounts(store);
const handlers = handlersOf(features);
const sessions = world.allRoles.slice(0, online).map(role => {
  const socket = Object.assign(new EventEmitter(), { readyState: 1, OPEN: 1, bufferedAmount: 0, send() {} });
  const line = { cork() {}, uncork() {} };
  const session = new Session(
    socket as unknown as WebSocket,
    line as unknown as Socket,
    world,
    accounts,
    handlers,
  );
  session['loggedIn'] = role;
  world.join(session);
  return session;
});
world.tick();

const ask =
  (cmd: Command, body: object = {}) =>
  (round: number) =>
    sessions[round % sessions.length]['answer'](cmd, body, 1);
await measure('a request that changes nothing', ROUNDS, ask(Command.MailListReq));
await measure('a request that changes the role', ROUNDS, ask(Command.FbKillMonsterReq, { mc: 1 }));
await measure('a request that changes the guild', online, ask(Command.GangContributeReq, { t: 0 }));
await measure('the list of guilds', ROUNDS, ask(Command.GangListReq, { search: '', num: 50 }));
await measure('the search for friends', ROUNDS, ask(Command.FriendFindListReq, { t: 1, name: '' }));
await measure('the arena', ROUNDS, ask(Command.ArenaInfoReq));
await measure('the ranking', ROUNDS, ask(Command.ArenaRankReq));
await measure('rivals', ROUNDS, ask(Command.ArenaMatchReq));
await measure(
  'a line to everybody',
  online,
  ask(Command.ChatSendReq, { ch: ChatChannel.CrossServer, msg: 'hello' }),
);
await measure('a second', 20, () => world.tick());
const key = 'key';
const centre = new LoginCentre(accounts, world, key);
await measure('the login centre', ROUNDS, round => {
  const user = `user${round}`;
  centre.answer({ channel_id: 'web', user_id: user, sign: md5(`web${user}${key}`) }, '');
});
await measure('a new player', ROUNDS, round => world.enter(`${round}`.padStart(24, 'a'), 2, 'web'));
world.clock.move(DAY);
await measure('midnight', 1, () => world.tick());
world.clock.move(14 * DAY);
await measure('the end of the season', 1, () => world.tick());

console.log(JSON.stringify(times));
rmSync(folder, { recursive: true });

async function measure(task: string, rounds: number, run: (round: number) => void): Promise<void> {
  const start = performance.now();
  for (let round = 0; round < rounds; round++) {
    run(round);
    // Includes the cost of postponed work.
    await Promise.resolve();
  }
  times[task] = (performance.now() - start) / rounds;
}

/** Creates players who are all in a guild and have fought in the arena. */
function fill(): void {
  for (let index = 0; index < stored; index++) {
    const { role } = world.enter(`${index}`.padStart(24, '0'), 1, 'web');
    Object.assign(role.arena, { points: (index * 7) % HIGHEST, since: world.clock.now() });
    const { guilds } = world.common;
    const guild = index % GUILD === 0 ? found(index) : guilds.at(-1)!;
    guild.members.push({
      rid: role.rid,
      job: index % GUILD === 0 ? GangJob.Chairman : GangJob.Member,
      wcb: 0,
    });
    role.guild.gid = guild.gid;
  }
  world.writeDown();
}

function found(index: number) {
  const { common } = world;
  const plan = { gid: common.nextGuildId++, name: `guild ${index}`, icon: 1, notice: '', approve: 1, lv: 10 };
  common.guilds.push(newGuild(plan, world));
  return common.guilds.at(-1)!;
}
