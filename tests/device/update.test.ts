import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { writeManifests } from '../../tools/manifest';
import { until } from './scenarios';
import { startServer } from './testServer';

let root: string;
let server: Awaited<ReturnType<typeof startServer>>;
/** What the server has, and what has been asked of it. */
let served: Record<string, Uint8Array>;
let requests: string[];
/** A file that comes after all others. */
let late: string;

beforeEach(async () => {
  root = mkdtempSync(join(tmpdir(), 'update-'));
  served = {};
  requests = [];
  late = '';
  server = await startServer(served, name => {
    requests.push(name);
    return new Promise(done => setTimeout(done, name === late ? 200 : 0));
  });
});

afterEach(() => {
  server.close();
  rmSync(root, { recursive: true });
});

/** Writes a release of text files, as a build would. */
function release(folder: string, version: string, files: Record<string, string | Uint8Array>): string {
  const names = [...Object.keys(files), 'maps/一'];
  const assets = Object.fromEntries(names.map(file => [`text ${file}`, { file, bytes: 0 }]));
  for (const [name, content] of Object.entries({
    ...files,
    'index.json': JSON.stringify({ version: 1, assets }),
  })) {
    mkdirSync(dirname(join(root, folder, name)), { recursive: true });
    writeFileSync(join(root, folder, name), content);
  }
  writeManifests(join(root, folder), version, `http://127.0.0.1:${server.port}/files`);
  return join(root, folder);
}

function serve(folder: string): void {
  for (const name of Object.keys(served)) delete served[name];
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const path = join(entry.parentPath, entry.name);
    if (entry.isFile()) served[path.slice(folder.length + 1)] = readFileSync(path);
  }
}

/** Starts the game with freshly loaded modules, up to the end of its update. */
async function start() {
  vi.resetModules();
  requests.length = 0;
  const { installNodeDevice } = await import('#engine/Device/Node/installNodeDevice');
  const { device } = await import('#engine/Device/Device');
  const { frameQueue } = await import('#engine/Base/FrameQueue');
  const { assets } = await import('#engine/Assets/assets');
  const { FileSource } = await import('#engine/Assets/FileSource');
  const { HotUpdateMrg } = await import('#core/Manager/HotUpdateMrg');

  const events: string[] = [];
  let ended = false;
  const end = (event: string) => () => {
    events.push(event);
    ended = true;
  };
  const restart = end('restart');
  installNodeDevice({ folder: join(root, 'own'), resources: join(root, 'app'), isNative: true, restart });
  HotUpdateMrg.init('project.manifest', {
    onVersionInfo: (local, remote) => events.push(`${local} here, ${remote} there`),
    onNeedToUpdate: event => events.push(`${event.totalFiles} files`),
    onNoNeedToUpdate: end('up to date'),
    onUpdateProgress: event => expect(event.downloadedBytes).toBeLessThanOrEqual(event.totalBytes),
    onUpdateComplete: event => {
      expect([event.downloadedFiles, event.downloadedBytes]).toEqual([event.totalFiles, event.totalBytes]);
      device.page.reload();
    },
    onUpdateFailed: end('failed'),
  });
  const deliver = () => frameQueue.deliver();
  await until(() => ended, deliver);

  /** The texts that the running game reads. */
  const read = (...paths: string[]) => {
    assets.open(new FileSource(), () => {
      for (const path of paths) assets.load('text', path);
    });
    deliver();
    return paths.map(path => assets.get('text', path));
  };
  return { events, read, device };
}

const ZIP = zipSync({ 'maps/一': strToU8('a map') });

test('from one version to the next, over a file that arrives damaged', async () => {
  release('app', '1.0.9', { news: 'old', same: 'same', 'folder/a b': 'old' });
  serve(release('next', '1.0.10', { news: 'new!', same: 'same', 'folder/a b': 'new', 'packed.zip': ZIP }));
  const { news } = served;
  served['news'] = strToU8('evil');
  late = 'news';

  const first = await start();
  expect(first.events).toEqual(['1.0.9 here, 1.0.10 there', '4 files', 'failed']);
  expect(first.read('news', 'folder/a b')).toEqual(['old', 'old']);

  served['news'] = news;
  const second = await start();
  expect(second.events).toEqual(['1.0.9 here, 1.0.10 there', '1 files', 'restart']);
  expect(requests).toEqual(['version.manifest', 'project.manifest', 'news']);

  const third = await start();
  expect(third.events).toEqual(['1.0.10 here, 1.0.10 there', 'up to date']);
  expect(third.read('news', 'same', 'folder/a b', 'maps/一')).toEqual(['new!', 'same', 'new', 'a map']);
  expect(third.device.files!.searchPaths).toEqual([join(root, 'own/remote-asset/1.0.10'), join(root, 'app')]);

  // The next update reuses what it can, and removes the rest of this one.
  serve(release('later', '1.1', { news: 'newest', same: 'same', 'folder/a b': 'new', 'packed.zip': ZIP }));
  await start();
  expect(requests.slice(2)).toEqual(['news']);
  const last = await start();
  expect(last.read('news', 'same', 'folder/a b', 'maps/一')).toEqual(['newest', 'same', 'new', 'a map']);
  expect(readdirSync(join(root, 'own/remote-asset'))).toEqual(['1.1']);
});

test('an application that was itself replaced by a newer one drops its update', async () => {
  release('app', '1.0', { news: 'old' });
  serve(release('next', '2.0', { news: 'new' }));
  await start();
  rmSync(join(root, 'app'), { recursive: true });
  release('app', '2.1', { news: 'newest' });
  const { events, read } = await start();
  expect(events).toEqual(['2.1 here, 2.0 there', 'up to date']);
  expect(read('news')).toEqual(['newest']);
  expect(readdirSync(join(root, 'own/remote-asset'))).toEqual([]);
});

test('a device that cannot remember the update goes on with what it has', async () => {
  release('app', '1.0', { news: 'old' });
  serve(release('next', '2.0', { news: 'new' }));
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  mkdirSync(join(root, 'own/storage.json.new/in the way'), { recursive: true });
  const { events, read } = await start();
  expect(events.at(-1)).toBe('failed');
  expect(read('news')).toEqual(['old']);
  expect(errors).toHaveBeenCalledTimes(1);
  errors.mockRestore();
});

test.each(['../out', 'a/../../out', '/tmp/out', 'a\\..\\out', 'C:/out', './a', 'a//b'])(
  'a release with the file name %s is refused whole',
  async name => {
    release('app', '1.0', { news: 'old' });
    serve(release('next', '2.0', { news: 'new' }));
    const manifest = JSON.parse(new TextDecoder().decode(served['project.manifest']));
    manifest.assets[name] = manifest.assets.news;
    served['project.manifest'] = strToU8(JSON.stringify(manifest));
    expect((await start()).events.at(-1)).toBe('failed');
    expect(requests).toEqual(['version.manifest', 'project.manifest']);
  },
);

test.each([
  [
    'an archive that leaves its folder',
    () => ({ 'packed.zip': zipSync({ '../../../out': strToU8('evil') }) }),
  ],
  ['an archive that is none', () => ({ 'packed.zip': strToU8('no archive') })],
])('%s ends the update', async (_what, files) => {
  release('app', '1.0', { news: 'old' });
  serve(release('next', '2.0', files()));
  const { events, read } = await start();
  expect(events.at(-1)).toBe('failed');
  expect(read('news')).toEqual(['old']);
  expect(readdirSync(root).sort()).toEqual(['app', 'next', 'own']);
});

test.each([
  ['no server', () => server.close()],
  ['no manifest', () => delete served['project.manifest']],
  ['a damaged manifest', () => (served['version.manifest'] = strToU8('{'))],
  [
    'an unsafe address',
    () =>
      (served['project.manifest'] = strToU8(
        JSON.stringify({
          ...JSON.parse(new TextDecoder().decode(served['project.manifest'])),
          packageUrl: 'http://far.away/',
        }),
      )),
  ],
])('with %s the game goes on', async (_what, spoil) => {
  release('app', '1.0', { news: 'old' });
  serve(release('next', '2.0', { news: 'new' }));
  spoil();
  const { events, read } = await start();
  expect(events.at(-1)).toBe('failed');
  expect(read('news')).toEqual(['old']);
});
