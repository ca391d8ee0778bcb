import { Color } from '#engine/Math/Color';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import type { CardInfo } from '../../../Info/CardInfo';
import { ENOUGH, SHORT } from '../../Coms/Currency/amountColors';
import { CardFaceCom } from './CardFaceCom';
import { shardsOf } from './shardsOf';

/** A card that the player has yet to win, with a lock until its shards suffice. */
export class MissingCardFaceCom extends CardFaceCom {
  protected override drawGrowth(card: CardInfo): void {
    const { held, needed } = shardsOf(card);
    const isReady = card.canUpgrade;
    this.node('reddot').active = isReady;
    this.node('ndLock').active = !isReady;
    this.part(ProgressBar, 'progressBar').progress = held / needed;
    this.drawCount(`${held}/${needed}`, isReady ? ENOUGH : held > 0 ? SHORT : Color.WHITE);
  }
}
