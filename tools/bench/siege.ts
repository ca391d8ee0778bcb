import { fork } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { deployment } from '#core/deployment';
import { Command } from '#core/Net/Command';
import { Companion } from '#kit/company/companion';
import { GameServer } from '../../server/GameServer';
import { readSettings } from '../../server/settings';
import { loadTables } from '../../server/tables';

/** Measures how long a player's heartbeat takes while the server is under attack. */
const ATTACKS = ['requests', 'records', 'website'];
/** Milliseconds. */
const MOST = 100;
const BEAT_EACH = 20;
/** The maximum increase of the server's memory afterwards, in megabytes. */
const MOST_KEPT = 100;

const dataFolder = mkdtempSync(join(tmpdir(), 'siege-'));
const settings = { ...readSettings(), port: 0, pageFolder: null, dataFolder };
loadTables(settings.resourceFolder);
const server = new GameServer(settings);
const address = (await server.start()).replace(/\/$/, '');
deployment.serverHosts = [address];
const player = await Companion.enter('player');
const megabytes = () => process.memoryUsage().heapUsed / 2 ** 20;

for (const attack of ATTACKS) {
  const before = megabytes();
  const attacker = fork(fileURLToPath(new URL('siege/attack.ts', import.meta.url)), [address, attack]);
  const report = new Promise<string>(resolve => attacker.once('message', told => resolve(String(told))));
  const beats: number[] = [];
  while (attacker.exitCode === null) {
    const start = performance.now();
    await player.ask(Command.HeartbeatReq);
    beats.push(performance.now() - start);
    await wait(BEAT_EACH);
  }
  const longest = Math.max(...beats);
  const kept = megabytes() - before;
  console.log(
    `${await report}: ${beats.length} heartbeats of at most ${longest.toFixed()} ms; ${kept.toFixed()} MB`,
  );
  if (longest > MOST) console.error(`more than ${MOST} ms`);
  if (kept > MOST_KEPT) console.error(`more than ${MOST_KEPT} MB`);
}
player.leave();
await server.stop();
rmSync(dataFolder, { recursive: true });
