import { decode, encode } from '@msgpack/msgpack';
import { ByteArray } from '#core/Net/Buffer/ByteArray';
import { MsgPack } from '#core/Net/msgpack/MsgPack';

/** Compares our MessagePack with a published library, for the login reply of an advanced player. */
const body = loginReply();
const bytes = encode(body);
const target = new ByteArray();

const tasks = {
  'encode, ours': () => {
    target.clear();
    MsgPack.write(body, target);
  },
  'encode, published': () => encode(body),
  'decode, ours': () => MsgPack.read(new ByteArray(bytes)),
  'decode, published': () => decode(bytes),
};

console.log(`${bytes.length} bytes; milliseconds, the best of many rounds`);
const best = new Map<string, number>();
for (let round = 0; round < 400; round++) {
  // In turn, so that all of them run under the same conditions.
  for (const [name, task] of Object.entries(tasks)) {
    const start = performance.now();
    task();
    best.set(name, Math.min(best.get(name) ?? Number.POSITIVE_INFINITY, performance.now() - start));
  }
}
for (const [name, time] of best) console.log(name.padEnd(20), time.toFixed(3));

function loginReply() {
  const list = <T>(count: number, make: (index: number) => T) =>
    Array.from({ length: count }, (_, i) => make(i));
  const time = 1_700_000_000_000;
  return {
    rid: 1001,
    account: 'a1b2c3d4e5f60718',
    channel: 'test-v',
    name: '守城的骑士',
    createTime: time,
    power: { v: 60, bc: 0, vc: 1, it: time + 360_000 },
    money: 12_345_678,
    gold: 98_765,
    bag: list(600, i => ({
      id: 5000 + i,
      sid: 100 + (i % 90),
      c: i * 37,
      ext: { lv: i % 30, l: [i, i * 300, -i] },
    })),
    card: list(60, i => ({ id: 100 + i, lv: i, slot: i < 6 ? i + 1 : 0 })),
    pet: list(20, i => ({ pid: i, lv: i, stage: i % 5, slot: 0 })),
    task: { tasks: list(200, i => ({ id: i, st: i % 3, v: i * 1000 })), al: [1, 2, 3], t4: 0 },
    friends: list(100, i => ({
      rid: 2000 + i,
      name: `玩家${i}号`,
      power: i * 1.5,
      off: time - i * 60_000,
      on: i % 2 === 0,
    })),
    notice: '各位玩家：本周活动已经开始，登录即可领取奖励。'.repeat(8),
  };
}
