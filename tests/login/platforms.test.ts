import { md5 } from 'js-md5';
import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { deployment } from '#core/deployment';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { adapters } from '#core/Sdks/adapters';
import { GameSDK } from '#core/Sdks/GameSDK';
import { AbsTtSdk } from '#core/Sdks/Platform/AbsTtSdk';
import { AbsWxSdk } from '#core/Sdks/Platform/AbsWxSdk';
import { DefaultSdk } from '#core/Sdks/Platform/DefaultSdk';
import { LumaroSdk } from '#core/Sdks/Platform/LumaroSdk';
import { SdkReportType } from '#core/Sdks/SdkReportType';
import { SdkType } from '#core/Sdks/SdkType';
import { installDevice } from '#engine/Device/Device';
import { NodePage } from '#engine/Device/Node/NodePage';
import { GangMrg } from '#game/Manager/GangMrg';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { platformPlayer } from '#game/Manager/platformPlayer';
import { type Headless, type HeadlessOptions, installHeadless } from '#kit/headless';
import { loadTables } from '../../server/tables';

loadTables('build/resources');
GameSDK.adapters = adapters;
GameSDK.player = platformPlayer;

/** The events of the game, except its requests. */
let road: string[] = [];
let game: Headless;

vi.spyOn(GeneralTips, 'show').mockImplementation(() => void road.push('toast'));
vi.spyOn(GameClient.ins, 'send').mockImplementation(cmd => road.push(Command[cmd]));
GlobalEventMrg.on(GlobalEvent.LOGIN_CENTER, () => road.push('in'));
GlobalEventMrg.on(GlobalEvent.SIDEBAR_FINISH, () => road.push('side bar'));

beforeEach(() => {
  road = [];
});

function start(options: HeadlessOptions, type = SdkType.Def, globals = {}): void {
  game = installHeadless(options);
  Object.assign(game.page.globals, globals);
  GameSDK.init(type);
}

/** The records of the event log since the start, each as its name and value. */
const records = () =>
  game.http.requests
    .filter(({ form }) => 'data' in form)
    .map(({ url, form }) => `${url.split('/').at(-1)} ${JSON.parse(form['data']).v}`);

// The kind of platform

test.each([
  ['nothing', {}, SdkType.Def, {}, DefaultSdk, 'test-v'],
  ['the address', { sdkType: '1', uid: 'abc' }, SdkType.Def, {}, AbsWxSdk, 'wx'],
  ['the page, over a 0 in the address', { sdkType: '0' }, SdkType.Def, { sdkType: 3 }, LumaroSdk, 'lm'],
  ['the address, with a platform that has no adapter', { sdkType: '2' }, 3, {}, DefaultSdk, 'test-v'],
  ['the address, with no number', { sdkType: 'x' }, 3, {}, DefaultSdk, 'test-v'],
  ['the build', {}, SdkType.Lumaro, { sdkType: 1 }, LumaroSdk, 'lm'],
])('the platform is chosen by %s', (_by, query, type, globals, adapter, channel) => {
  start({ query }, type, globals);
  expect(GameSDK.sdk).toBeInstanceOf(adapter);
  expect(GameSDK.channel).toBe(channel);
  expect(GameSDK.sdk!.params).not.toHaveProperty('sdkType');
});

test('without a name in the address, each device has one of its own, and keeps it', () => {
  start({});
  const nameIn = (query: Record<string, string> = {}) => {
    installDevice({ page: new NodePage(query, () => {}) });
    GameSDK.init();
    return GameSDK.sdk!.uid;
  };
  const first = nameIn();
  expect([nameIn({ uid: 'me' }), nameIn()]).toEqual(['me', first]);
  game.storage.texts.clear();
  expect(nameIn(), 'another device').not.toBe(first);
});

// Login

test('the login centre is asked in a signed form', () => {
  start({ query: { uid: 'Me' } });
  GameSDK.login();
  const request = game.http.last('/api/login');
  const sign = md5(`test-vme${deployment.clientKey}`);
  expect(request.request.body).toBe(`channel_id=test-v&user_id=Me&sdk_token=&sign=${sign}`);
  request.reply({ status: 0, data: { user_id: 7, account: 'mine' } });
  game.step();
  expect([GameSDK.sdk!.uid, GameSDK.account, road, records()]).toEqual([
    '7',
    'mine',
    ['in'],
    ['login 1', 'login 2'],
  ]);
});

test.each([{ status: 1, data: {} }, { status: 0 }, '', '<html>'])(
  'the player is told that the login centre says %j',
  reply => {
    start({});
    GameSDK.login();
    game.http.last('/api/login').reply(reply);
    game.step();
    expect([road, records()]).toEqual([['toast'], ['login 1', 'login 3']]);
  },
);

test.each([
  [{ code: 'abc' }, 'abc', [], ['login 1']],
  [{}, undefined, ['toast'], ['login 1', 'login 3']],
  [{ errMsg: 'no' }, undefined, ['toast'], ['login 1', 'login 3']],
])('WeChat answers the login with %j', (result, token, told, logged) => {
  start({ hosts: ['wechat'] }, SdkType.WX);
  game.wechat.loginResult = result;
  GameSDK.login();
  game.step();
  const request = game.http.requests.find(({ form }) => 'sdk_token' in form);
  expect([request?.form['sdk_token'], road, records()]).toEqual([token, told, logged]);
});

test('the WeChat adapter in a plain page logs in without asking anybody', () => {
  start({}, SdkType.WX);
  GameSDK.login();
  expect([GameSDK.isLoginSuccess, game.http.requests]).toEqual([true, []]);
});

// Rewarded videos

const watch = (sdk: { showVideoAd: typeof GameSDK.showVideoAd } = GameSDK) =>
  sdk.showVideoAd(success => road.push(String(success)), road);

test('on a plain page every video counts as watched at once', () => {
  start({});
  watch();
  expect([road, records()]).toEqual([
    ['true', 'AdVideoFinishReq'],
    ['ads 1', 'ads 2'],
  ]);
});

test('the right to skip videos skips them', () => {
  start({ hosts: ['native'] }, SdkType.Lumaro);
  const isAdFree = vi.spyOn(PrivilegeMrg.ins, 'isAdFree').mockReturnValue(true);
  watch();
  isAdFree.mockRestore();
  expect([road, records(), game.native.calls]).toEqual([['true', 'AdVideoFinishReq'], [], []]);
});

class WxWithVideos extends AbsWxSdk {
  override get adUnitId(): string {
    return 'unit';
  }
}

test('a mini game plays one video at a time, and pays for those that were seen to their end', async () => {
  game = installHeadless({ hosts: ['wechat'] });
  const sdk = new WxWithVideos({});
  const [video] = game.wechat.videos;
  const close = async (result?: { isEnded: boolean }) => {
    watch(sdk);
    watch(sdk);
    await Promise.resolve();
    expect(video.isShown).toBe(true);
    video.close(result);
    return road.splice(0);
  };
  expect(await close({ isEnded: true })).toEqual(['true', 'AdVideoFinishReq']);
  expect(await close({ isEnded: false })).toEqual(['false']);
  expect(await close()).toEqual(['true', 'AdVideoFinishReq']);
});

test.each([
  ['is loaded when it was not', { load: 0, show: 1 }, false, true, []],
  ['cannot be loaded', { load: 1, show: 1 }, false, false, ['false']],
  ['is not shown any more once the host has told of a failure', { load: 0, show: 1 }, true, false, ['false']],
])('a video of a mini game %s', async (_what, failures, isTold, isShown, told) => {
  game = installHeadless({ hosts: ['wechat'] });
  const sdk = new WxWithVideos({});
  const [video] = game.wechat.videos;
  video.failures = failures;
  watch(sdk);
  if (isTold) video.fail();
  await new Promise(setImmediate);
  expect([video.isShown, road]).toEqual([isShown, told]);
});

test('a mini game without videos of its own gives what they would', () => {
  start({ hosts: ['wechat'] }, SdkType.WX);
  watch();
  expect([road, records()]).toEqual([['true'], ['ads 1']]);
});

// TikTok, whose adapter waits for a build that uses it

test('TikTok: login, side bar, sharing', () => {
  game = installHeadless({ hosts: ['tiktok'] });
  const sdk = new AbsTtSdk({});
  sdk.login();
  game.step();
  const jsonstr = '{"code":"tiktok-code"}';
  const sign = md5(`2${jsonstr}${deployment.clientKey}`.toLowerCase());
  const request = game.http.last('/api/login');
  expect(request.request.body).toBe(`gid=&sdk=2&jsonstr=${jsonstr}&sign=${sign}`);
  request.reply({ data: { json: { data: { openid: 'open' } } } });
  game.step();
  expect([sdk.uid, sdk.isLoginSuccess]).toEqual(['open', true]);

  sdk.sidebar();
  game.step(2);
  expect(game.tiktok.visits).toEqual(['check sidebar', 'go to sidebar']);
  game.tiktok.show({ location: 'home' });
  game.tiktok.show({ location: 'sidebar_card' });
  expect(road).toEqual(['side bar']);

  const answers: boolean[] = [];
  for (const refuses of [false, true]) {
    game.tiktok.refuses = refuses;
    sdk.share(shared => answers.push(shared), sdk);
    game.step();
  }
  expect(answers).toEqual([true, false]);
});

// The publisher's app

test('the app gets orders, reports and videos in the words of the publisher', () => {
  start({ hosts: ['native'] }, SdkType.Lumaro);
  vi.spyOn(LoginMrg.ins, 'getServerName').mockReturnValue(undefined);
  vi.spyOn(GangMrg.ins, 'id', 'get').mockReturnValue(0);
  vi.spyOn(PlayerMrg.ins, 'createTime', 'get').mockReturnValue(1_700_000_000_059);
  const last = () => JSON.parse(game.native.calls.at(-1)!.text!);

  const order = { pay_id: 999_999, order_id: 'o1', pay_name: 'Gems', amount: 6, ext_info: 'x' };
  GameSDK.pay(order);
  expect(last()).toEqual({
    serverId: '0',
    roleId: '0',
    roleName: '',
    roleCreateTime: '17000000000',
    userLevel: '1',
    vipLevel: '0',
    gameBalance: '0',
    partyName: '0',
    cpOrderId: 'o1',
    goodsId: 999_999,
    goodsName: 'Gems',
    count: 1,
    amount: 6,
    price: 6,
    goodDesc: '',
    extrasParams: 'x',
  });
  const creations = [SdkReportType.Creator, SdkReportType.Login, SdkReportType.Upgrade].map(type => {
    GameSDK.report(type);
    return last().isCreateRole;
  });
  expect(creations).toEqual([true, false, false]);
  expect(last()).toMatchObject({ partyId: '0', gameRoleGender: '男', profession: '无' });

  for (const complete of [true, false]) {
    watch();
    expect(game.native.calls.at(-1)).toEqual({ method: 'showAd' });
    GameSDK.apkAdCallBack(JSON.stringify({ complete }));
  }
  expect(road).toEqual(['true', 'AdVideoFinishReq', 'false']);
  GameSDK.apkLoginFailCallBack('{}');
  expect(records().at(-1)).toBe('login 4');
});
