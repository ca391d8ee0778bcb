import { type ChildProcess, fork } from 'node:child_process';
import { rmSync } from 'node:fs';
import { build } from 'vite';
import type { CoopPlayer } from './CoopPlayer';

type Methods = { [K in keyof CoopPlayer]: CoopPlayer[K] };
type Order = keyof Methods;

const PROGRAM = 'tests/battle/coop/serve.ts';
/** Tests may run side by side. */
const FOLDER = `build/coop/${process.pid}`;

/** A `CoopPlayer` in another process, since each process has only one set of managers. */
export class OtherDevice {
  private readonly waiting: { resolve(value: unknown): void; reject(error: Error): void }[] = [];

  private constructor(private readonly process: ChildProcess) {
    process.on('message', ({ value, error }: { value?: unknown; error?: string }) => {
      const { resolve, reject } = this.waiting.shift()!;
      if (error) reject(new Error(error));
      else resolve(value);
    });
    process.on('exit', () => {
      for (const { reject } of this.waiting.splice(0)) reject(new Error('the other device has ended'));
    });
  }

  /** Logs in at a server, as another player. */
  static async open(address: string, uid: string): Promise<OtherDevice> {
    await build({
      configFile: false,
      logLevel: 'error',
      build: { ssr: PROGRAM, outDir: FOLDER, copyPublicDir: false, minify: false },
    });
    const device = new OtherDevice(fork(`${FOLDER}/serve.js`, [address, uid]));
    await device.answer();
    return device;
  }

  ask<K extends Order>(order: K, ...args: Parameters<Methods[K]>): Promise<Awaited<ReturnType<Methods[K]>>> {
    this.process.send({ order, args });
    return this.answer() as Promise<Awaited<ReturnType<Methods[K]>>>;
  }

  private answer(): Promise<unknown> {
    return new Promise((resolve, reject) => this.waiting.push({ resolve, reject }));
  }

  /** Ends the process, as if the battery were empty. */
  close(): void {
    this.process.kill('SIGKILL');
    rmSync(FOLDER, { recursive: true, force: true });
  }
}
