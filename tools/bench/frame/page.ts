import { movingSprites } from './movingSprites';
import { numbers } from './numbers';
import { stillNodes } from './stillNodes';
import type { Way } from './ways';

export interface Result {
  scene: string;
  /** Milliseconds. */
  ours: number;
  /** The same for each way of PixiJS. */
  bare: Record<string, number>;
  /** The difference between our picture and each of the others, as a share of its brightness. */
  differences: Record<string, number>;
}

/** The ways take turns with several frames each, as in a game. The first frames do not count. */
const ROUNDS = 40;
const TURN = 8;
const SETTLING = 3;
/** Until this round the code may still be compiled. */
const WARM = 10;
/** Milliseconds after which no new round begins, so that slow machines do fewer rounds, but always some. */
const PATIENCE = 30_000;
const FEWEST = WARM + 4;

const result: Result[] = [];
result.push(await measure('3,000 moving sprites', await movingSprites(3000)));
result.push(await measure('300 changing numbers', await numbers(300)));
result.push(await measure('5,000 still nodes', await stillNodes(5000, false)));
result.push(await measure('5,000 nodes, one of them moving', await stillNodes(5000, true)));
Object.assign(window, { result });

async function measure(scene: string, ways: Record<string, Way>): Promise<Result> {
  const names = Object.keys(ways);
  const times = new Map<string, number[]>(names.map(name => [name, []]));
  const end = performance.now() + PATIENCE;
  let round = 0;
  for (; round < ROUNDS && (round < FEWEST || performance.now() < end); round++) {
    for (const name of names) {
      for (let frame = 0; frame < TURN; frame++) {
        await new Promise(requestAnimationFrame);
        const start = performance.now();
        ways[name].draw(round * TURN + frame);
        const time = performance.now() - start;
        if (round >= WARM && frame >= SETTLING) times.get(name)!.push(time);
      }
    }
  }
  const { ours, ...bare } = Object.fromEntries(names.map(name => [name, middle(times.get(name)!)]));
  const last = round * TURN;
  const picture = ways['ours'].read(last);
  const differences = Object.fromEntries(
    Object.keys(bare).map(name => [name, distance(picture, ways[name].read(last))]),
  );
  return { scene, ours, bare, differences };
}

function middle(times: number[]): number {
  return times.sort((a, b) => a - b)[times.length >> 1];
}

function distance(one: Uint8ClampedArray, other: Uint8ClampedArray): number {
  let apart = 0;
  let light = 0;
  for (let at = 0; at < one.length; at++) {
    apart += Math.abs(one[at] - other[at]);
    light += other[at];
  }
  return apart / light;
}
