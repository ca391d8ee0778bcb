import { fork } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { ChatChannel, Command } from '#core/Net/Command';
import { GameServer } from '../../server/GameServer';
import { readSettings } from '../../server/settings';
import { loadTables } from '../../server/tables';
import { MemoryStore } from '../../server/world/Store';

/** Measures the server's cost of a message to all players, while many are talking. */
const PLAYERS = 1000;
const LINES = 300;
const LINES_A_SECOND = 30;
/** The maximum processor time for a message, in milliseconds. */
const MOST = 5;

const settings = readSettings();
loadTables(settings.resourceFolder);
const server = new GameServer({ ...settings, port: 0, pageFolder: null }, new MemoryStore());
const address = (await server.start()).replace(/\/$/, '');
const crowd = fork(fileURLToPath(new URL('worldChat/crowd.ts', import.meta.url)), [address, String(PLAYERS)]);
await once(crowd, 'message');

const speakers = [...server['sessions']];
const start = process.cpuUsage();
for (let line = 0; line < LINES; line++) {
  speakers[line]['answer'](
    Command.ChatSendReq,
    { ch: ChatChannel.CrossServer, msg: `第${line}次：谁看到我的锅盖了？` },
    1,
  );
  await wait(1000 / LINES_A_SECOND);
}
const { user, system } = process.cpuUsage(start);
const cost = (user + system) / 1000 / LINES;
console.log(`a line to ${server.world.present.length} players: ${cost.toFixed(2)} ms of the processor`);
if (cost > MOST) console.error(`more than ${MOST} ms`);
crowd.kill();
await server.stop();
