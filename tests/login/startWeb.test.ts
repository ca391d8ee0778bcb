import { expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { ConfigData } from '#core/Config/ConfigData';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { engine } from '#engine/Engine';
import { Main } from '#game/Main';
import '#engine/components';
import '#game/modules';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { LoadingPanel } from '#game/Module/Loading/LoadingPanel';
import { LoginPanel } from '#game/Module/Login/LoginPanel';
import { installHeadless } from '#kit/headless';
import { tap } from '#kit/visit/tap';

const game = installHeadless({ query: { uid: 'me' }, system: { language: 'fr', languageCode: 'fr-fr' } });
Object.assign(game.page.globals, { MySdkType: '1', MyLanguage: 'TW' });
game.open();

const server = { id: 1, name: 'First', status: 3, host: 'ws://first' };
const centre = {
  user_id: 'me',
  account: 'mine',
  token: 'secret',
  d: game.now,
  server,
  server_name_list: [],
  my_server_list: [],
  server_list: [server],
};

/** The events during the start, in order. */
const road: string[] = [];
game.http.server = request => {
  const name = request.url.replace(/^.*\/api\//, '');
  const isSigningIn = name === 'login' && 'user_id' in request.form;
  road.push(isSigningIn ? 'login centre' : name);
  request.reply(isSigningIn ? { status: 0, data: centre } : '');
};
GlobalEventMrg.on(GlobalEvent.LOAD_CONFIG_FINISH, () => road.push('tables'));
GlobalEventMrg.on(GlobalEvent.LOADING_FINISH, () => road.push('loaded'));

// One start of the game: each test continues the previous one.

test('a page leads from the loading screen to the login screen', () => {
  engine.stage.addComponent(Main);
  expect(engine.stage.children.map(node => node.name)).toEqual(['UiRoot']);
  while (!UIMrg.isShowPanel(LoadingPanel)) game.step();
  expect(engine.stage.children.map(node => node.name)).toEqual(['UiRoot', 'Scene']);
  expect([ConfigData.isReady, LangCfg.isLang(LanguageEnum.Chinese)]).toEqual([false, true]);
  while (!UIMrg.isShowPanel(LoginPanel)) game.step();
  expect(UIMrg.isShowPanel(LoadingPanel)).toBe(false);
  expect(LangCfg.isLang(LanguageEnum.TW)).toBe(true);
  const steps = ['start_frame', 'tables', 'loaded', 'login', 'login centre', 'login'];
  expect(road).toEqual(steps);
});

test('each login into a server leaves the login screens', () => {
  for (const round of [1, 2]) {
    UIMrg.show(LoginPanel, centre);
    GlobalEventMrg.emit(GlobalEvent.LoginSuccess);
    expect(UIMrg.isShowPanel(LoginPanel)).toBe(false);
    expect(road.filter(name => name === 'enter_game')).toHaveLength(round);
  }
});

test.each([
  ['shop', false],
  ['test', true],
])('whether the testers’ console opens on the channel "%s": %s', (channel, opens) => {
  vi.spyOn(PlayerMrg.ins, 'channel', 'get').mockReturnValue(channel);
  GlobalEventMrg.emit(GlobalEvent.LoginSuccess);
  const { width, height } = engine.stage;
  for (let taps = 0; taps < 3; taps++) tap({ x: width / 2 - 10, y: height / 2 - 150 });
  game.run(0.5);
  expect(UIMrg.isShowPanel('NetCmdPanel')).toBe(opens);
  UIMrg.close('NetCmdPanel');
});

test.each([
  [0, 0],
  [0.099, 1],
  [0.1, 0],
])('a frame of %d seconds counts %d times', (dt, count) => {
  let calls = 0;
  const target = {};
  TimeMrg.timer.add(() => calls++, target);
  engine.step(dt);
  TimeMrg.timer.removeTarget(target);
  expect(calls).toBe(count);
});
