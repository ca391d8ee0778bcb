import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { GameSDK } from '#core/Sdks/GameSDK';
import type { TestWorld } from '#kit/world';
import type { Deed, Habit } from './habit';
import type { Habits } from './players';

/** Milliseconds that a video takes. */
const VIDEO_TIME = 15_000;

/** Somebody who plays day after day, through the client's managers as its screens do. */
export class Person {
  /** What the server has refused although the client offers it. */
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

  /** Does something and waits for all that comes of it. Tells whether the server has allowed it. */
  async act(deed: Deed): Promise<boolean> {
    const { length } = this.refusals;
    deed();
    await this.world.settle();
    if (this.isWatching) await this.world.pass(VIDEO_TIME);
    this.isWatching = false;
    return this.refusals.length === length;
  }

  /** Something that one gets for a video. */
  forVideo(deed: Deed): Deed {
    return () => {
      this.isWatching = true;
      GameSDK.showVideoAd((isSeen: boolean) => {
        if (isSeen) deed();
      }, this);
    };
  }

  /** Follows habits in turn, so that none has all the gold, until there is nothing left to do. */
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
