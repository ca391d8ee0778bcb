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
  /** How far our picture lies from each of the others, as a share of its light. */
  differences: Record<string, number>;
}

const FRAMES = 260;
/** Until then the code may still be compiled. */
const WARM = 100;

const result: Result[] = [];
result.push(await measure('3,000 moving sprites', await movingSprites(3000)));
result.push(await measure('300 changing numbers', await numbers(300)));
result.push(await measure('5,000 still nodes', await stillNodes(5000, false)));
result.push(await measure('5,000 nodes, one of them moving', await stillNodes(5000, true)));
Object.assign(window, { result });

async function measure(scene: string, ways: Record<string, Way>): Promise<Result> {
  const names = Object.keys(ways);
  const times = new Map<string, number[]>(names.map(name => [name, []]));
  for (let frame = 0; frame < FRAMES; frame++) {
    for (const name of names) {
      await new Promise(requestAnimationFrame);
      const start = performance.now();
      ways[name].draw(frame);
      if (frame >= WARM) times.get(name)!.push(performance.now() - start);
    }
  }
  const { ours, ...bare } = Object.fromEntries(names.map(name => [name, middle(times.get(name)!)]));
  const picture = ways['ours'].read(FRAMES);
  const differences = Object.fromEntries(
    Object.keys(bare).map(name => [name, distance(picture, ways[name].read(FRAMES))]),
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
