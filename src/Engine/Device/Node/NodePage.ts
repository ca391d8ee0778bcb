import { frameQueue } from '../../Base/FrameQueue';
import type { Page } from '../Device';

/** Stands in for the page around the game. */
export class NodePage implements Page {
  readonly globals: Record<string, unknown> = {};
  clipboard = '';
  private readonly errorListeners: ((message: string, stack: string) => void)[] = [];

  constructor(
    readonly query: Readonly<Record<string, string>>,
    private readonly restart: () => void,
  ) {}

  global(name: string): unknown {
    return this.globals[name];
  }

  expose(name: string, value: unknown): void {
    this.globals[name] = value;
  }

  copyText(text: string): boolean {
    this.clipboard = text;
    return true;
  }

  /** As in a browser, what is running now comes to its end first. */
  reload(): void {
    frameQueue.post(this.restart);
  }

  onUncaughtError(listener: (message: string, stack: string) => void): void {
    this.errorListeners.push(listener);
  }

  /** Tells an error that nothing has caught. */
  tellError(error: unknown): void {
    const { message, stack = '' } = error instanceof Error ? error : new Error(String(error));
    for (const listener of this.errorListeners) listener(message, stack);
  }
}
