import { Session } from 'node:inspector/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { assets } from '#engine/Assets/assets';
import { FileSource } from '#engine/Assets/FileSource';
import { installNodeDevice } from '#engine/Device/Node/installNodeDevice';
import { engine } from '#engine/Engine';
import { FullBattle } from '#kit/battle/FullBattle';
import { costliest } from '../kit/costliest';

/** Measures how much faster than real time a battle runs without a screen, and lists the most expensive functions. */
const SIZES = [
  { heroes: 20, monsters: 30, leastShots: 0, least: 100 },
  { heroes: 40, monsters: 120, leastShots: 200, least: 20 },
];
const WARM_UP = 120;
const SECONDS = 240;
const NAMED = 3;

installNodeDevice({ folder: join(tmpdir(), 'velmora-bench'), resources: 'build/resources' });
assets.open(new FileSource(), error => {
  if (error) throw error;
});
engine.step(0);
await FullBattle.load();

const profiler = new Session();
profiler.connect();
await profiler.post('Profiler.enable');
await profiler.post('Profiler.setSamplingInterval', { interval: 200 });

for (const { heroes, monsters, leastShots, least } of SIZES) {
  const battle = new FullBattle(heroes, monsters, leastShots);
  battle.step(60 * WARM_UP);
  // Others may use the machine, too.
  const start = process.cpuUsage();
  let shots = 0;
  for (let second = 0; second < SECONDS; second++) {
    battle.step(60);
    shots += battle.shots / SECONDS;
  }
  const speed = SECONDS / (process.cpuUsage(start).user / 1e6);
  const costs = await costsOf(() => battle.step(60 * WARM_UP));
  battle.destroy();
  const size = `${heroes} heroes, ${monsters} monsters, ${shots.toFixed(0)} shots`;
  console.log(size.padEnd(44), `${speed.toFixed(0)} × real time (${least} at least)`);
  for (const cost of costs) console.log(`  ${cost}`);
}

async function costsOf(task: () => void): Promise<string[]> {
  await profiler.post('Profiler.start');
  task();
  const { profile } = await profiler.post('Profiler.stop');
  return costliest(profile, ({ url }) => url.split('/').at(-1)?.replace(/\.js$/, ''), NAMED);
}
