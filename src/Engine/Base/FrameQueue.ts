import { runSafely } from './reportError';

/**
 * Answers from outside (network, loader, sound, touch) wait here until the next frame begins, so that no
 * caller is ever answered inside its own call and an error in an answer reaches the error hook.
 */
export class FrameQueue {
  private waiting: (() => void)[] = [];

  post(answer: () => void): void {
    this.waiting.push(answer);
  }

  /** Delivers what had arrived before this frame; what an answer posts itself waits for the next one. */
  deliver(): void {
    const answers = this.waiting;
    this.waiting = [];
    for (const answer of answers) runSafely(answer);
  }
}

export const frameQueue = new FrameQueue();
