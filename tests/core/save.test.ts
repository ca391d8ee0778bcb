/*
 * Follows the saved game from the managers through DataMrg to the store of the device. Two fake
 * managers log their calls, and the fake store keeps a copy of each save and can refuse it. The
 * tests form one run and depend on their order: managers registered in the first serve the later
 * ones, and clearing comes after all that need a save. Smaller stored values and the error reports
 * are tested at the end.
 */
import { beforeEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { DataMrg, type LocalSaveBlob } from '#core/Manager/DataMrg';
import { ErrorMrg } from '#core/Manager/ErrorMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { type Headless, installHeadless } from '#kit/headless';

const calls: string[] = [];

class Saved {
  state: unknown = null;
  setData(data: unknown): void {
    calls.push(`${ClassUtils.getClassName(this)} set`);
    // Thrown before the state is set, so a broken part leaves the old state.
    if (data === 'broken') throw new Error('a part that nobody understands');
    // A part missing from the save arrives as undefined and becomes "default".
    this.state = data ?? 'default';
  }
  getData(): unknown {
    calls.push(`${ClassUtils.getClassName(this)} get`);
    return this.state;
  }
  newDay(): void {
    calls.push(`${ClassUtils.getClassName(this)} day`);
  }
}
class Player extends Saved {}
class Chat extends Saved {}
// The names under which the parts stand in the save, as the expected saves below show.
ClassUtils.register('Player', Player);
ClassUtils.register('Chat', Chat);

const [player, chat] = [new Player(), new Chat()];
const saves: LocalSaveBlob[] = [];
const store = {
  sdkType: 0,
  isRefusing: false,
  saveData(save: LocalSaveBlob): boolean {
    // Copied at once, so that later changes to the state cannot alter what was recorded.
    saves.push(structuredClone(save));
    return !store.isRefusing;
  },
};

let device: Headless;

/** Runs until the next save, and returns what was called and written. */
function tick() {
  // One update as long as the whole interval makes exactly one save due. The lists are emptied in
  // returning them, so each tick shows only its own calls.
  TimeMrg.timer.update(App.SAVE_TIME);
  return { calls: calls.splice(0), saves: saves.splice(0) };
}

beforeEach(() => {
  device = installHeadless();
  TimeMrg.upServerTime(device.now);
  DataMrg.store = store;
  calls.length = 0;
  saves.length = 0;
});

// One run of the game: each test continues the previous one.

test('each manager gets its part, whatever happens to another', () => {
  DataMrg.register(player);
  DataMrg.register(chat);
  // A second Chat changes nothing: later saves ask one Chat, and the first instance receives the
  // data.
  DataMrg.register(new Chat());
  // Nothing may be written before init, or the defaults would replace a save not yet read.
  DataMrg.save();
  expect(saves).toEqual([]);

  DataMrg.init({ 'v1.01': { Player: 'broken', Chat: ['hello'] } });
  expect(device.takeErrors()).toEqual(['a part that nobody understands']);
  expect(chat.state).toEqual(['hello']);
  DataMrg.init({});
  expect([player.state, chat.state]).toEqual(['default', 'default']);
});

test('a save is written when it has changed, and again when the device has refused it', () => {
  const get = ['Player get', 'Chat get'];
  const parts = { Player: 'default', Chat: 'default', time: device.now };
  expect(tick()).toEqual({ calls: get, saves: [{ 'v1.01': parts }] });
  // Only the time in the save differs now, and that alone is no reason to write.
  device.now += 2000;
  expect(tick()).toEqual({ calls: get, saves: [] });

  store.isRefusing = true;
  player.state = { chapter: 5 };
  // The refused attempt is counted as well. The next tick tries again with an unchanged state, and
  // the one after it is quiet.
  expect(tick().saves).toHaveLength(1);
  store.isRefusing = false;
  expect(tick().saves).toMatchObject([{ 'v1.01': { Player: { chapter: 5 } } }]);
  expect(tick().saves).toEqual([]);
});

test('the new day comes to the managers, also when the game was closed over midnight', () => {
  const day = ['Player day', 'Chat day'];
  // The saved time lies one day back, so the managers are told of the new day, but only after all
  // have their data.
  DataMrg.init({ 'v1.01': { time: device.now - 86_400_000 } });
  expect(calls.splice(0)).toEqual(['Player set', 'Chat set', ...day]);
  DataMrg.init({ 'v1.01': { time: device.now - 1000 } });
  expect(calls.splice(0)).toEqual(['Player set', 'Chat set']);
  device.now += 86_400_000;
  TimeMrg.update(0);
  expect(calls.splice(0)).toEqual(day);
});

test('a cleared save stays empty', () => {
  DataMrg.clear();
  device.now += 86_400_000;
  TimeMrg.update(0);
  expect(tick()).toEqual({ calls: [], saves: [{}] });
});

test('small values survive a restart, and have defaults', () => {
  expect([DataMrg.getNoticeId(), DataMrg.isLogEvent()]).toEqual([0, true]);
  DataMrg.setNoticeId(17);
  DataMrg.setLogEvent(false);
  expect([DataMrg.getNoticeId(), DataMrg.isLogEvent()]).toEqual([17, false]);
  expect(device.storage.getItem('velmora-iap_game_notice_id')).toBe('17');

  const account = DataMrg.getAccountIdentify();
  expect(account).toMatch(/^[0-9a-f]{32}$/);
  expect(DataMrg.getAccountIdentify()).toBe(account);
});

test('a script error is reported once a minute, and cut to a length', () => {
  const reports: string[] = [];
  ErrorMrg.init(text => reports.push(text));
  // The errors come at 0, 59,999 and 60,000 ms. The first and the last pair are reported, the
  // middle one falls within the minute.
  for (const pause of [0, 59_999, 1]) {
    device.now += pause;
    device.page.tellError(new Error('lost'));
    // 498 characters, a line break and "y" make exactly 500, the most that stays uncut.
    ErrorMrg.logErr('x'.repeat(498), 'y');
  }
  expect(reports.map(text => text.slice(0, 5))).toEqual(['lost\n', 'xxxxx', 'lost\n', 'xxxxx']);
  expect(reports[1]).toHaveLength(500);
  // One character more makes 501: the first 500 remain, followed by "...". As a different text it
  // is reported at once, despite the minute.
  ErrorMrg.logErr('x'.repeat(499), 'y');
  expect(reports[4]).toBe(`${'x'.repeat(499)}\n...`);
});
