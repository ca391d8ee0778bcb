import { expect, test } from 'vitest';
import { deployment } from '#core/deployment';
import { LogEventHelper, LogGainType } from '#core/Net/LogEventHelper';
import { adapters } from '#core/Sdks/adapters';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkType } from '#core/Sdks/SdkType';
import { type Headless, installHeadless } from '#kit/headless';
import { EventLog } from '../../server/http/EventLog';

GameSDK.adapters = adapters;

/** A device whose records reach the service of the local server. */
function start(type = SdkType.Def): { game: Headless; log: EventLog } {
  const game = installHeadless();
  const log = new EventLog(deployment.clientKey);
  game.http.server = request =>
    request.reply(log.answer(request.url.slice(deployment.logUrl.length), request.form));
  GameSDK.init(type);
  LogEventHelper.init();
  return { game, log };
}

test('what players do reaches the service as it was said', () => {
  const { log } = start();
  LogEventHelper.logError('a=1&b=100% + "守"\\u0026');
  LogEventHelper.cardUpgrade(102, 5);
  LogEventHelper.buyVit(LogGainType.AdVideo);
  LogEventHelper.lottery(2, 2, 1);
  LogEventHelper.lottery(1, 1, 10);
  LogEventHelper.lottery(1, 0, 1);
  const common = { gid: 1, channel: 'test-v', server: 0, rid: 0, account: expect.stringMatching(/^\w{32}$/) };
  expect(log.records.map(({ name, data }) => [name, data])).toEqual([
    ['logError', { msg: 'a=1&b=100% + "守"\\u0026', ...common }],
    ['card', { sid: 102, v: 5, ...common }],
    ['buy_vit', { v: 1, ...common }],
    ['lottery', { t: 2, v: 1, ...common }],
    ['lottery', { t: 1, v: 3, ...common }],
    ['lottery', { t: 1, v: 0, ...common }],
  ]);
});

test('the service switches the records off and on, for later starts too', () => {
  const { game, log } = start();
  const record = () => {
    LogEventHelper.enterGame();
    LogEventHelper.guide('1-2');
    return log.records.splice(0).map(({ name }) => name);
  };
  log.isOn = false;
  LogEventHelper.getInfo();
  game.step();
  expect(record()).toEqual(['guide']);

  // An answer that is none leaves the switch as it is.
  game.http.server = request => request.fail();
  LogEventHelper.getInfo();
  game.step();
  LogEventHelper.init();
  expect(LogEventHelper.isSdkType()).toBe(false);

  LogEventHelper.setLog(true);
  expect(LogEventHelper.isSdkType()).toBe(true);
});

test('outside its host a mini game records nothing but the guide', () => {
  const { log } = start(SdkType.WX);
  LogEventHelper.enterGame();
  LogEventHelper.guide('1-2');
  expect(log.records.map(({ name }) => name)).toEqual(['guide']);
});
