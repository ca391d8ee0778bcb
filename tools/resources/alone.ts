import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';

/** Runs a job while no other process runs one under the same lock file, which holds the number of its owner. */
export async function alone<T>(lock: string, job: () => Promise<T>): Promise<T> {
  while (!take(lock)) await wait(100);
  try {
    return await job();
  } finally {
    rmSync(lock, { force: true });
  }
}

function take(lock: string): boolean {
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    if (!ownerLives(lock)) rmSync(lock, { force: true });
    return false;
  }
}

function ownerLives(lock: string): boolean {
  try {
    process.kill(Number(readFileSync(lock, 'utf8')), 0);
    return true;
  } catch (error) {
    // The lock was released in the meantime, or belongs to another user's process.
    return (error as NodeJS.ErrnoException).code !== 'ESRCH';
  }
}
