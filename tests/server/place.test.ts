import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'place-'));
const [file, data, other] = ['file', 'data', 'other'].map(name => join(folder, name));
let first: ChildProcess;
let address: string;

/** Starts a server as its host does. */
function start(settings: NodeJS.ProcessEnv): ChildProcess {
  const env = { ...process.env, VELMORA_PORT: '0', ...settings };
  return spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env });
}

async function textOf(stream: NodeJS.ReadableStream): Promise<string> {
  let text = '';
  for await (const part of stream) text += part;
  return text;
}

beforeAll(async () => {
  writeFileSync(file, '');
  first = start({ VELMORA_DATA: data });
  const [greeting] = await once(first.stdout!, 'data');
  address = String(greeting).match(/http:\S+/)![0];
});

afterAll(async () => {
  first.kill();
  await once(first, 'exit');
  rmSync(folder, { recursive: true });
});

test.each([
  ['the data folder of another', () => ({ VELMORA_DATA: data }), `Another server uses ${data}`],
  ['a folder that cannot be written', () => ({ VELMORA_DATA: join(file, 'data') }), 'cannot be written'],
  ['a port in use', () => ({ VELMORA_PORT: new URL(address).port, VELMORA_DATA: other }), 'VELMORA_PORT'],
  ['no port', () => ({ VELMORA_PORT: 'abc', VELMORA_DATA: other }), 'VELMORA_PORT'],
  ['a foreign address', () => ({ VELMORA_HOST: '192.0.2.1', VELMORA_DATA: other }), 'VELMORA_HOST'],
  ['no resources', () => ({ VELMORA_RESOURCES: other, VELMORA_DATA: other }), other],
])('a server with %s says so in a sentence, and leaves the other one alone', async (_, settings, reason) => {
  const server = start(settings());
  const [said, [code]] = await Promise.all([textOf(server.stderr!), once(server, 'exit')]);
  expect([said.trim().split('\n').length, code]).toEqual([1, 1]);
  expect(said).toContain(reason);
  expect((await fetch(`${address}resources/index.json`)).status).toBe(200);
});

test('a server that found the folder free still gives way to one that has claimed it since', async () => {
  const late = `import { claim } from './server/place.mjs'; await claim(${JSON.stringify(data)});`;
  const server = spawn(process.execPath, ['--input-type=module', '--eval', late]);
  const [said, [code]] = await Promise.all([textOf(server.stderr), once(server, 'exit')]);
  expect([said, code]).toEqual([expect.stringContaining(`Another server uses ${data}`), 1]);
});
