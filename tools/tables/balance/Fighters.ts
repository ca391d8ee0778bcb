/*
 * Keeps a pool of child processes and hands battles to them, one at a time each. A call queues one
 * job per repetition, and whenever a job and an idle process are both there, the two are paired.
 * When the answer comes, the process takes the next waiting job. `open` has to finish first, as it
 * fills the idle list.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { buildProgram } from '../buildProgram';
import type { Bout, Outcome } from './Challenger';

const PROGRAM = 'tools/tables/balance/serve.ts';
/** Leaves some processors for others. */
const PROCESSES = Math.ceil(availableParallelism() / 3);

interface Job {
  bout: Bout;
  done: (outcome: Outcome) => void;
  failed: (error: unknown) => void;
}

/** Processes that fight battles in parallel. */
export class Fighters {
  private readonly jobs: Job[] = [];
  private readonly idle: ChildProcess[] = [];

  private constructor(private readonly all: readonly ChildProcess[]) {}

  static async open(): Promise<Fighters> {
    const program = await buildProgram(PROGRAM);
    const processes = Array.from({ length: PROCESSES }, () => fork(program));
    const fighters = new Fighters(processes);
    // Each process sends one message when it has started. Unless it is awaited here, it would pass
    // for the outcome of the first bout.
    await Promise.all(processes.map(answerOf));
    fighters.idle.push(...processes);
    return fighters;
  }

  /** Fights a battle several times, with different random numbers. */
  fight(bout: Bout, times: number, firstSeed = 1): Promise<Outcome[]> {
    // With 3 times and a first seed of 5, the seeds are 5, 6 and 7, and the outcomes keep that
    // order.
    return Promise.all(
      Array.from({ length: times }, (_, index) => this.add({ ...bout, seed: firstSeed + index })),
    );
  }

  private add(bout: Bout): Promise<Outcome> {
    return new Promise((done, failed) => {
      this.jobs.push({ bout, done, failed });
      this.goOn();
    });
  }

  private goOn(): void {
    if (this.jobs.length === 0 || this.idle.length === 0) return;
    const { bout, done, failed } = this.jobs.shift()!;
    const fighter = this.idle.pop()!;
    answerOf(fighter)
      .then(outcome => {
        this.idle.push(fighter);
        this.goOn();
        done(outcome as Outcome);
      })
      .catch(failed);
    fighter.send(bout);
  }

  close(): void {
    for (const fighter of this.all) fighter.disconnect();
  }
}

function answerOf(fighter: ChildProcess): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const fail = () => reject(new Error('a battle has broken off'));
    fighter.once('exit', fail);
    fighter.once('message', answer => {
      // Processes are reused, so a listener left behind would pile up with each battle.
      fighter.off('exit', fail);
      resolve(answer);
    });
  });
}
