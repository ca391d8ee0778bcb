import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

/**
 * Measures the cost of the server's work with few players, and with ten times as many. No cost may grow faster than the
 * number of players.
 */
const SIZES = [
  { online: 100, stored: 1000 },
  { online: 1000, stored: 10_000 },
];
/** The maximum increase with ten times as many players, with a tolerance for measuring errors. */
const MOST_GROWTH = 15;
/** Milliseconds below which an increase does not matter. */
const NEGLIGIBLE = 1;

// Each in a process of its own, so that they do not influence each other.
const program = fileURLToPath(new URL('crowd/measure.ts', import.meta.url));
const [few, many]: Record<string, number>[] = SIZES.map(({ online, stored }) =>
  JSON.parse(
    execFileSync('npx', ['tsx', program, String(online), String(stored)], {
      stdio: ['ignore', 'pipe', 'inherit'],
    }).toString(),
  ),
);

console.log(
  `milliseconds, with ${SIZES.map(({ online, stored }) => `${online} of ${stored}`).join(' and ')} players online`,
);
for (const [task, time] of Object.entries(many)) {
  const growth = time / few[task];
  console.log(`${task.padEnd(44)}${few[task].toFixed(3).padStart(10)}${time.toFixed(3).padStart(10)}`);
  if (time > NEGLIGIBLE && growth > MOST_GROWTH) console.error(`grows ${growth.toFixed()} times`);
}
