import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setErrorHook } from '#engine/Base/reportError';
import { device } from '#engine/Device/Device';
import { installNodeDevice } from '#engine/Device/Node/installNodeDevice';
import { NETWORK_LINES, tryNetwork, until } from './scenarios';
import { startServer } from './testServer';

let root: string;
let folder: string;
let outside: string;
const errors = vi.spyOn(console, 'error').mockImplementation(() => {});

beforeEach(() => {
  errors.mockClear();
  root = mkdtempSync(join(tmpdir(), 'device-'));
  folder = join(root, 'own');
  outside = join(root, 'outside');
  mkdirSync(folder);
  mkdirSync(outside);
  installNodeDevice({ folder, resources: join(folder, 'app') });
});

afterEach(() => {
  setErrorHook();
  rmSync(root, { recursive: true });
});

test('HTTP and sockets against a real server', async () => {
  const server = await startServer();
  expect(await tryNetwork(server.port)).toEqual(NETWORK_LINES);
  server.close();
});

test('stored texts survive a restart, and a refused write is reported once', () => {
  device.storage.set('name', '维尔');
  device.storage.set('gone', '1');
  device.storage.remove('gone');
  installNodeDevice({ folder, resources: folder });
  expect([device.storage.get('name'), device.storage.get('gone')]).toEqual(['维尔', null]);

  // A folder in the place of the draft: the write fails.
  mkdirSync(join(folder, 'storage.json.new/in the way'), { recursive: true });
  expect([device.storage.set('name', 'new'), device.storage.set('name', 'newer')]).toEqual([false, false]);
  expect(errors).toHaveBeenCalledTimes(1);
  expect(device.storage.get('name')).toBe('维尔');
});

test('files are written within the own folder only', () => {
  symlinkSync(outside, join(folder, 'link'));
  const write = (path: string) => () => device.files!.write(path, new Uint8Array([1]));
  for (const path of [
    join(outside, 'a'),
    `${folder}/../a`,
    folder,
    `${folder}/link/a`,
    `${folder}/link/b/a`,
  ]) {
    expect(write(path), path).toThrow();
  }
  expect(() => device.files!.removeFolder(`${folder}/link/b`)).toThrow();
  expect(readdirSync(outside)).toEqual([]);

  // A file that is itself a link is replaced, not followed.
  writeFileSync(join(outside, 'target'), 'safe');
  symlinkSync(join(outside, 'target'), join(folder, 'file'));
  write(`${folder}/file`)();
  expect(readFileSync(join(outside, 'target'), 'utf8')).toBe('safe');
});

test('the first search path that has a file gives it', () => {
  for (const place of ['new', 'app']) mkdirSync(join(folder, place, '图'), { recursive: true });
  writeFileSync(join(folder, 'app/图/a b'), 'old');
  device.files!.searchPaths = [join(folder, 'new'), join(folder, 'app')];
  expect(device.files!.find('图')).toBeNull();
  expect(device.files!.find('图/a b')).toBe(join(folder, 'app/图/a b'));
  writeFileSync(join(folder, 'new/图/a b'), 'new');
  expect(device.files!.find('图/a b')).toBe(join(folder, 'new/图/a b'));
});

test('a restart waits for what is running', async () => {
  const restart = vi.fn();
  installNodeDevice({ folder, resources: folder, restart });
  device.page.reload();
  expect(restart).not.toHaveBeenCalled();
  await until(() => restart.mock.calls.length === 1);
});
