import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { GameSDK } from '#core/Sdks/GameSDK';
import type { TestWorld } from '#kit/world';
import type { Deed, Habit } from './habit';
import type { Habits } from './players';

/** Milliseconds that a video takes. */
const VIDEO_TIME = 15_000;

/** Somebody who plays every day, by calling the client's managers like its screens do. */
export class Person {
  /** Actions that the client offers, but the server has refused. */
  readonly refusals: string[] = [];
  private isWatching = false;

  constructor(
    readonly world: TestWorld,
    readonly habits: Habits,
  ) {
    GameClient.ins.on(SocketEvent.failed, this.onRefused, this);
  }

  private onRefused(command: number, reason?: string | null): void {
    this.refusals.push(`${command} ${reason ?? ''}`);
  }

  /** Does something and waits for the results. Returns whether the server has allowed it. */
  async act(deed: Deed): Promise<boolean> {
    const { length } = this.refusals;
    deed();
    await this.world.settle();
    if (this.isWatching) await this.world.pass(VIDEO_TIME);
    this.isWatching = false;
    return this.refusals.length === length;
  }

  /** The same for something that costs a video. */
  forVideo(deed: Deed): Deed {
    return () => {
      this.isWatching = true;
      GameSDK.showVideoAd((isSeen: boolean) => {
        if (isSeen) deed();
      }, this);
    };
  }

  /** Follows the habits in turn, so that none of them gets all the gold, until there is nothing left to do. */
  async follow(habits: readonly Habit[]): Promise<void> {
    let left = habits;
    while (left.length > 0) {
      const going: Habit[] = [];
      for (const habit of left) {
        const deed = habit(this);
        if (deed && (await this.act(deed))) going.push(habit);
      }
      left = going;
    }
  }
}
