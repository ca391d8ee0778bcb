import { expect, test, vi } from 'vitest';
import { HotUpdateMrg, type HotUpdateOptions } from '#core/Manager/HotUpdateMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import type { GameSDK } from '#core/Sdks/GameSDK';
import { engine } from '#engine/Engine';
import type { UpdateEvent } from '#engine/Update/UpdateManager';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Main } from '#game/Main';
import '#engine/components';
import '#game/modules';
import { LoadingPanel } from '#game/Module/Loading/LoadingPanel';
import { LoginPanel } from '#game/Module/Login/LoginPanel';
import { installHeadless } from '#kit/headless';

const game = installHeadless({ system: { isNative: true }, hosts: ['native'] });
game.open();

const update = vi.spyOn(HotUpdateMrg, 'init').mockImplementation(() => {});
const told = () => update.mock.lastCall![1] as Required<HotUpdateOptions>;

const loading = () => UIMrg.getPanel(LoadingPanel)!;
const text = (path: string) => loading().getComponent(Label, path)!.text;
const bar = () => loading().getComponent(ProgressBar, 'progressBar')!.progress;
const event = (done: number, total: number) =>
  ({ downloadedBytes: done, totalBytes: total }) as Partial<UpdateEvent> as UpdateEvent;

// One start of the game: each test continues the previous one.

test('an app looks for new resources before anything else', () => {
  engine.stage.addComponent(Main, { manifest: 'project.manifest' });
  while (!UIMrg.isShowPanel(LoadingPanel)) game.step();
  expect(update.mock.lastCall![0]).toBe('project.manifest');
  expect(text('progressBar/txtLoading')).toBe('正在检查更新');
  expect(game.native.calls).toEqual([]);

  told().onNeedToUpdate(event(0, 0));
  expect(text('progressBar/txtLoading')).toBe('正在更新资源中');
  const shown = [
    [524_288, 2_097_152],
    [1024, 2048],
    [500, 1000],
    [0, 0],
  ].map(([done, total]) => {
    told().onUpdateProgress(event(done, total));
    return [bar(), text('progressBar/txtProgress')];
  });
  expect(shown).toEqual([
    [0.25, '0.50M/2.00M'],
    [0.5, '1.00K/2.00K'],
    [0.5, '500/1000'],
    [0, '0/0'],
  ]);
  told().onUpdateComplete(event(1, 1));
  game.step();
  expect(game.restarts).toBe(1);
});

test('without an update the same screen goes on to loading, and the app logs the player in', () => {
  game.run(0.5);
  told().onNoNeedToUpdate(event(0, 0));
  expect([loading().view.opacity, text('progressBar/txtLoading')]).toEqual([255, '正在加载中']);
  expect(game.native.calls).toEqual([{ method: 'initSdk', text: '{"debug":false,"sdk":3}' }]);
  while (game.native.calls.length < 2) game.step();
  expect(game.native.calls[1]).toEqual({ method: 'login' });
  expect(game.takeErrors().filter(text => !text.startsWith('there is no prefab'))).toEqual([]);
});

test('the publisher names the player, also another one later', () => {
  const facade = game.page.globals['GameSDK'] as typeof GameSDK;
  const server = (name: string) => ({ id: 1, name, status: 3, host: 'ws://first' });
  for (const name of ['one', 'two']) {
    const login = { uid: name, username: 'Nan', token: `token-${name}`, sdkBundleId: 'app' };
    facade.apkLoginCallBack(JSON.stringify(login));
    const request = game.http.last('/login');
    expect(request.form).toMatchObject({
      channel_id: 'lm',
      user_id: name,
      sdk_token: `token-${name}`,
      sdk_bundleId: 'app',
    });
    const lists = { server_name_list: [], my_server_list: [], server_list: [] };
    request.reply({ status: 0, data: { user_id: name, account: name, server: server(name), ...lists } });
    game.run(0.1);
    expect(UIMrg.getPanel(LoginPanel)!.getComponent(Label, 'server/txtName')!.text).toBe(name);
  }
  const asked = game.http.requests.length;
  for (const broken of ['', 'null', '5', '{']) facade.apkLoginCallBack(broken);
  expect(game.http.requests).toHaveLength(asked);
});
