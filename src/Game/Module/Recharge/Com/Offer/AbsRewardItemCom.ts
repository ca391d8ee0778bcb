import { UIComponent } from '#core/UI/UIComponent';
import type { ItemAmount } from '../../../../Info/ItemAmount';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** The places for free rewards and for those of the tracks that are paid for. */
const PLACES = ['layout1', 'layout2', 'layout3'];

/** What one track brings with a step. */
export interface TrackReward {
  items: ItemAmount;
  isTaken: boolean;
  /** The track has to be bought first. */
  isLocked?: boolean;
}

/** A step of an offer: a level, a day or a chapter, with what it brings on each track. */
export abstract class AbsRewardItemCom<Data> extends UIComponent {
  private readonly items = this.rows('ItemCom', ItemCom);
  private readonly tracks = PLACES.flatMap(path => this.getNode(path) ?? []).map(node => this.items.in(node));
  private readonly ndLock = this.node('ndLock');

  /** Shows a step as the player now stands to it. */
  abstract setData(data: Data): void;

  protected showRewards(isReached: boolean, rewards: readonly TrackReward[]): void {
    this.ndLock.active = !isReached;
    this.tracks.forEach((track, index) => {
      const { items, isTaken, isLocked = false } = rewards[index];
      track.fill(items);
      for (const item of track.items) {
        item.setLock(isLocked);
        item.setChecked(isTaken);
      }
    });
  }
}
