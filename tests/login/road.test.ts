import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { deployment } from '#core/deployment';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { device } from '#engine/Device/Device';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SettingMrg } from '#game/Manager/SettingMrg';
import { LoginPanel } from '#game/Module/Login/LoginPanel';
import { NoticePanel } from '#game/Module/Login/NoticePanel';
import { Companion } from '#kit/company/companion';
import { tap } from '#kit/screen';
import { TestWorld } from '#kit/world';

let world: TestWorld;
/** How often the player has entered the game by choosing a server. */
let entries = 0;
const toasts: string[] = [];

beforeAll(async () => {
  vi.spyOn(GeneralTips, 'show').mockImplementation(text => void toasts.push(text));
  world = await TestWorld.open();
  GlobalEventMrg.on(GlobalEvent.LoginSuccess, () => {
    entries++;
    UIMrg.close(LoginPanel);
  });
});

beforeEach(() => {
  UIMrg.closeAll();
  entries = 0;
  toasts.length = 0;
});

afterAll(() => world.close());

/** Waits for the login screen and enters the server that it proposes. */
async function enter(): Promise<void> {
  await world.until(() => UIMrg.isShowPanel(LoginPanel), 'the login screen');
  const before = entries;
  tap(UIMrg.getPanel(LoginPanel)!.getNode('btnLogin')!);
  await world.until(() => entries > before, 'the game');
  await world.settle();
}

test('a lost connection costs one login, and nothing that was not saved yet, or could not be', async () => {
  const send = vi.spyOn(GameClient.ins, 'send');
  UIMrg.show(NoticePanel);
  await world.until(() => UIMrg.isShowPanel(NoticePanel));
  SettingMrg.ins.musicMute = false;
  for (let round = 0; round < 2; round++) await world.reconnect();
  expect(send.mock.calls.filter(([cmd]) => cmd === Command.LoginReq)).toHaveLength(2);
  send.mockRestore();
  expect([SettingMrg.ins.musicMute, UIMrg.isShowPanel(NoticePanel), entries]).toEqual([false, true, 0]);

  world.game.storage.isFull = true;
  SettingMrg.ins.audioMute = false;
  world.game.run(App.SAVE_TIME * 2);
  await world.reconnect();
  expect([SettingMrg.ins.audioMute, toasts]).toEqual([false, []]);
  world.game.storage.isFull = false;
  SettingMrg.ins.audioMute = true;
  expect(world.game.takeErrors()).toHaveLength(1);
});

test('a player whose buttons stay dead hears why, unless that would close a question', async () => {
  const open = vi.spyOn(device.sockets, 'open').mockImplementation((_host, { onClose }) => {
    setTimeout(onClose);
    return { send() {}, close() {} };
  });
  UIMrg.show(AlertPanel, new AlertVO());
  world.server.world.presenceOf(world.role.rid)!.drop();
  await world.until(() => open.mock.calls.length > 6);
  expect(toasts).toEqual([]);
  UIMrg.close(AlertPanel);
  await world.until(() => toasts.length > 0, 'the reason');
  open.mockRestore();
  await world.reconnect();
  expect(toasts).toEqual(['网络异常，请稍后再试']);
});

test('each player of a device keeps their own save', async () => {
  SettingMrg.ins.musicMute = false;
  const { rid } = PlayerMrg.ins;
  const switchTo = async (user: string) => {
    world.game.page.globals['test_vr_uid'] = user;
    LoginMrg.ins.switchAccount();
    // The tick goes on while nobody is logged in.
    world.game.run(App.SAVE_TIME * 2);
    await enter();
  };
  await switchTo('guest');
  expect([PlayerMrg.ins.rid === rid, SettingMrg.ins.musicMute]).toEqual([false, true]);
  SettingMrg.ins.audioMute = false;
  await switchTo('tester');
  expect([PlayerMrg.ins.rid === rid, SettingMrg.ins.musicMute]).toEqual([true, false]);
  expect(SettingMrg.ins.audioMute).toBe(true);
  await switchTo('guest');
  expect([SettingMrg.ins.musicMute, SettingMrg.ins.audioMute]).toEqual([true, false]);
  await switchTo('tester');
});

test('a second login of the same role ends the first, which goes back to the login screen', async () => {
  const other = await Companion.enter('tester');
  await enter();
  expect(toasts).toEqual(['你的角色已在别处登录']);
  expect(other.take(Command.ForceCloseResp)).toHaveLength(1);
  other.leave();
});

test('a player whom the server does not take back is asked to log in', async () => {
  world.server.world.switches.refusals = 1;
  world.server.world.presenceOf(PlayerMrg.ins.rid)!.drop();
  await enter();
  expect(toasts).toEqual(['登录失败，请稍后再试']);
});

test('a player whom the server refuses at first stays at the login screen', async () => {
  LoginMrg.ins.switchAccount();
  await world.until(() => UIMrg.isShowPanel(LoginPanel), 'the login screen');
  world.game.run(1);
  world.server.world.switches.refusals = 1;
  tap(UIMrg.getPanel(LoginPanel)!.getNode('btnLogin')!);
  await world.until(() => toasts.length > 0, 'the refusal');
  world.game.run(2);
  expect([GameClient.ins.connected, GameClient.ins.connecting, entries]).toEqual([false, false, 0]);
  await enter();
});

test('a failed login after an account switch can be tried again', async () => {
  const { serverHosts } = deployment;
  deployment.serverHosts = ['http://127.0.0.1:1'];
  LoginMrg.ins.switchAccount();
  await world.until(() => UIMrg.isShowPanel(AlertPanel), 'the question');
  deployment.serverHosts = serverHosts;
  tap(UIMrg.getPanel(AlertPanel)!.getNode('root/bottom/btnConfirm')!);
  await enter();
  expect(UIMrg.isShowPanel(AlertPanel)).toBe(false);
});
