import { rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { KeptGame } from './KeptGame';
import type { LookAnswer, LookRequest } from './Look';
import { Sources } from './Sources';

/* The process that keeps a game to look at. `index.js` starts it and talks to it. */

/** Milliseconds without a request after which the process ends. */
const PATIENCE = 20 * 60_000;

const root = fileURLToPath(new URL('../..', import.meta.url));
const note = `${root}build/look.json`;
const game = new KeptGame(root);
const ownSources = new Sources(root, ['tools/look']);
let isOld = false;
let turn: Promise<unknown> = Promise.resolve();
let end = setTimeout(stop, PATIENCE);

const door = createServer(async (request, response) => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const look: LookRequest = JSON.parse(Buffer.concat(chunks).toString());
  clearTimeout(end);
  end = setTimeout(stop, PATIENCE);
  // One after the other, since there is only one screen.
  const answer = turn.then(() => answerTo(look));
  turn = answer;
  response.end(JSON.stringify(await answer));
  if (look.what === 'stop' || isOld) stop();
});

async function answerTo(look: LookRequest): Promise<LookAnswer> {
  const { changed, moved } = ownSources.takeChanges();
  isOld ||= changed.length + moved.length > 0;
  if (look.what === 'stop' || isOld) return { faults: [], isOld };
  try {
    return await game.look(look);
  } catch (error) {
    return { faults: [(error as Error).stack ?? String(error)] };
  }
}

async function stop(): Promise<void> {
  rmSync(note, { force: true });
  await game.close();
  process.exit();
}

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, stop);
door.listen(0, '127.0.0.1', () => {
  const { port } = door.address() as AddressInfo;
  writeFileSync(note, JSON.stringify({ address: `http://127.0.0.1:${port}`, pid: process.pid }));
});
