import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { deployment } from '#core/deployment';
import { seededRandom } from '#engine/Math/seededRandom';
import { TestWorld } from '#kit/world';
import { CoopPlayer, type CoopView } from './CoopPlayer';
import { LateLine } from './LateLine';
import { OtherDevice } from './OtherDevice';

/** How many battles are fought, and which is the first of them. */
const BATTLES = Number(process.env['BATTLES'] ?? 4);
const FIRST = Number(process.env['FIRST'] ?? 0);
/** Frames between two turns. */
const TURN = 6;
/** Seconds in which a battle comes to its end. */
const LONGEST = 1500;

const TROUBLES = [
  'nothing but a slow line',
  'a partner who leaves while it opens',
  'a lost connection',
  'a partner who looks at another app',
] as const;

const battles = Array.from({ length: BATTLES }, (_, index) => {
  const number = FIRST + index;
  return { number, trouble: TROUBLES[number % TROUBLES.length], isLeading: number % 8 < 4 };
});

let world: TestWorld;
let own: CoopPlayer;
let other: OtherDevice;
let rids: number[];

beforeAll(async () => {
  const line = new LateLine();
  world = await TestWorld.open({ openSocket: line.open });
  own = new CoopPlayer(world, line);
  other = await OtherDevice.open(deployment.serverHosts[0], 'partner');
  rids = [await own.prepare(), await other.ask('prepare')];
  await own.grow(10);
  await other.ask('grow', 10);
}, 120_000);

/** Even after a failure, since an open result would be mistaken for that of the next battle. */
afterEach(async () => {
  await setDelay(0, 0, 0);
  await own.reconnect();
  await other.ask('reconnect');
  await own.closeBattle();
  await other.ask('closeBattle');
});

afterAll(async () => {
  other.close();
  await world.close();
});

/** Both continue in turns until a condition holds. */
async function go(isSo: (own: CoopView, other: CoopView) => boolean): Promise<[CoopView, CoopView]> {
  let views: [CoopView, CoopView] = [own.look(), await other.ask('look')];
  for (let frames = LONGEST * 60; frames > 0; frames -= TURN) {
    if (isSo(...views)) return views;
    views = [await own.go(TURN), await other.ask('go', TURN)];
  }
  throw new Error(`not within ${LONGEST} s: ${isSo} ${JSON.stringify(views)}`);
}

async function pass(seconds: number): Promise<void> {
  let frames = seconds * 60;
  await go(() => (frames -= TURN) < 0);
}

async function setDelay(least: number, most: number, seed: number): Promise<void> {
  own.setDelay(least, most, seed);
  await other.ask('setDelay', least, most, seed + 1);
}

async function makeTeam(isLeading: boolean): Promise<void> {
  if (isLeading) await other.ask('joinTeam', await own.makeTeam());
  else await own.joinTeam(await other.ask('makeTeam'));
}

const isOver = ({ won, hasLeft }: CoopView) => won !== null || hasLeft;
const coins = () => rids.map(rid => world.server.world.findRole(rid)!.belongings.currencies[1]);
const cut = (rid: number) => world.server.world.presenceOf(rid)?.drop();

test.each(battles)(
  'battle $number, with $trouble, ends alike for both and pays each once',
  async ({ number, trouble, isLeading }) => {
    const random = seededRandom(7919 * (number + 1));
    const before = coins();
    await makeTeam(isLeading);
    // There and back it takes 0.2 to 3 seconds.
    const least = 100 + 700 * random();
    await setDelay(least, least + 700 * random(), number);
    if (isLeading) await own.startBattle();
    else await other.ask('startBattle');

    if (trouble === TROUBLES[1]) {
      await go((_own, other) => !other.hasLeft);
      await pass(random());
      if (random() < 0.5) await other.ask('quit');
      else cut(rids[1]);
      await go(own => own.isOpen);
    } else {
      await go((own, other) => own.isOpen && other.isOpen);
      await other.ask('play');
    }
    own.play();

    if (trouble === TROUBLES[2]) {
      await pass(200 * random());
      cut(rids[random() < 0.5 ? 0 : 1]);
    } else if (trouble === TROUBLES[3]) {
      await pass(100 * random());
      // The player returns after a while, or only after the partner has fought alone for long.
      const most = isLeading ? LONGEST : 20 * random();
      let seconds = 0;
      for (; seconds < most && !isOver(own.look()); seconds += TURN / 60) await own.go(TURN);
      await other.ask('comeBack', seconds);
    }

    // The kings' hit points before each wave, as each of the two last saw them.
    const kings: Record<number, string[]>[] = [{}, {}];
    const ends = await go((...views) => {
      for (const [player, view] of views.entries())
        if (!view.isFighting) kings[player][view.wave] = view.kings;
      return views.every(isOver);
    });
    const stayed = ends.filter(({ hasLeft }) => !hasLeft);
    expect(stayed.length).toBeGreaterThan(0);
    // After a defeat, some monsters may not have reached one of the devices yet.
    const [mine, his] = ends.map(end => ({ ...end, monsters: 0 }));
    if (trouble === TROUBLES[0]) expect([his, kings[1]]).toEqual([mine, kings[0]]);
    await setDelay(0, 0, 0);
    await pass(5);
    expect(coins().map((count, index) => count - before[index])).toEqual(ends.map(({ coins }) => coins));
  },
  600_000,
);
