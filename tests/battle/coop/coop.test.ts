import { afterAll, beforeAll, expect, test } from 'vitest';
import { deployment } from '#core/deployment';
import { TestWorld } from '#kit/world';
import { CoopPlayer, type CoopView } from './CoopPlayer';
import { OtherDevice } from './OtherDevice';

/** Frames between two turns, which is also the delay of messages. */
const TURN = 6;

let world: TestWorld;
let leader: CoopPlayer;
let member: OtherDevice;

beforeAll(async () => {
  world = await TestWorld.open();
  leader = new CoopPlayer(world);
  await leader.prepare();
  await leader.grow(10);
  member = await OtherDevice.open(deployment.serverHosts[0], 'partner');
  await member.ask('prepare');
  await member.ask('grow', 10);
}, 120_000);

afterAll(async () => {
  member.close();
  await world.close();
});

/** Both continue in turns until a condition holds. */
async function go(isSo: (own: CoopView, other: CoopView) => boolean, seconds = 900) {
  let own = leader.look();
  let other = await member.ask('look');
  for (let frames = seconds * 60; frames > 0; frames -= TURN) {
    if (isSo(own, other)) return { own, other };
    own = await leader.go(TURN);
    other = await member.ask('go', TURN);
  }
  throw new Error(`not within ${seconds} s: ${isSo} ${JSON.stringify([own, other])}`);
}

async function begin() {
  await member.ask('joinTeam', await leader.makeTeam());
  await leader.startBattle();
  await go((own, other) => own.isOpen && other.isOpen);
  leader.play();
  await member.ask('play');
}

/** Closes the results, so that the next battle can begin. */
async function close() {
  await leader.closeBattle();
  await member.ask('closeBattle');
}

const isOver = ({ won }: CoopView) => won !== null;

test('two players fight the same battle to the same end, whatever one of them tells by mistake', async () => {
  await begin();
  await go(own => own.isFighting);
  await member.ask('tell', [
    { type: 'odd' },
    { type: 3 },
    { type: 8, data: { aid: 'x', sid: Number.NaN, tid: 0, x: 0, y: 0 } },
    { type: 9, data: { aid: 'x', id: 99, tid: 0, angle: 0, x: 0, y: 0 } },
    { type: 9, data: { aid: 'x', id: 98, tid: 0, angle: 0, x: 0, y: 0 } },
    { type: 77, data: 'new' },
  ]);
  await leader.hear();
  const faults = ['unknown', 'GridChange', 'Attack', 'CastSkill'].map(
    type => `a partner's record cannot be used: ${type}`,
  );
  expect(leader.takeErrors()).toEqual(faults);
  // What nobody could read is heard by both; the rest of it is no news to the one who has told it.
  expect(await member.ask('takeErrors')).toEqual(faults.slice(0, 3));

  const waves = new Set<number>();
  const { own, other } = await go((own, other) => {
    // In the middle of the same wave, both must have the same units in the same places.
    if (own.isFighting && other.isFighting && !waves.has(own.wave)) {
      waves.add(own.wave);
      expect(other.towers).toEqual(own.towers);
    }
    return isOver(own) && isOver(other);
  });
  expect(own.won).toBe(true);
  expect(other).toEqual(own);
  expect([...waves]).toEqual([1, 2, 3, 4, 5, 6]);
  await close();
}, 300_000);

test.each(['member', 'leader'])(
  'when the %s leaves halfway, the other one fights on to the end',
  async who => {
    await begin();
    await go((own, other) => own.wave === 2 && own.isFighting && other.isFighting && own.monsters > 3);
    const isLeader = who === 'leader';
    if (isLeader) leader.quit();
    else await member.ask('quit');
    let longest = 0;
    let waited = 0;
    const { own, other } = await go((own, other) => {
      const left = isLeader ? other : own;
      waited = left.isFighting || isOver(left) ? 0 : waited + TURN / 60;
      longest = Math.max(longest, waited);
      return isOver(own) && isOver(other);
    });
    expect(longest, 'seconds between two waves').toBeLessThan(30);
    const [gone, left] = isLeader ? [own, other] : [other, own];
    expect([gone.won, gone.wave]).toEqual([false, 2]);
    // The other half is no longer extended, but its heroes survive some waves.
    expect(left.wave).toBeGreaterThan(3);
    await close();
  },
  300_000,
);
