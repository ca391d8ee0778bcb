/*
 * Builds the battle program once, then lets several child processes work through a shared list of
 * bouts. Each worker takes the next bout as soon as its last one is answered, so long battles do
 * not hold up the rest. If a process exits before it answers, the whole call fails.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { build } from 'vite';
import type { Bout, Outcome } from './Challenger';

const PROGRAM = 'tools/tables/balance/serve.ts';
const FOLDER = 'build/balance';
/** Others may use the machine, too. */
const PROCESSES = Math.max(Math.floor(availableParallelism() / 2), 1);

/** Fights battles side by side. Their outcomes come in the order of the bouts. */
export async function fightAll(bouts: readonly Bout[]): Promise<Outcome[]> {
  await build({
    configFile: false,
    logLevel: 'error',
    build: { ssr: PROGRAM, outDir: FOLDER, copyPublicDir: false, minify: false },
  });
  const outcomes: Outcome[] = [];
  const left = [...bouts.entries()];
  const fightOn = async () => {
    const fighter = fork(`${FOLDER}/serve.js`);
    await answerOf(fighter);
    // Taking a bout is synchronous, so no two workers get the same one.
    for (let next = left.shift(); next; next = left.shift()) {
      const [index, bout] = next;
      fighter.send(bout);
      // Answers arrive in any order, and the index puts each in its place.
      outcomes[index] = (await answerOf(fighter)) as Outcome;
    }
    fighter.disconnect();
  };
  // Three bouts start at most three processes, and an empty list starts none.
  await Promise.all(Array.from({ length: Math.min(PROCESSES, bouts.length) }, fightOn));
  return outcomes;
}

function answerOf(fighter: ChildProcess): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const fail = () => reject(new Error('a battle has broken off'));
    fighter.once('exit', fail);
    fighter.once('message', answer => {
      fighter.off('exit', fail);
      resolve(answer);
    });
  });
}
