import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CardInfo } from '../../../Info/CardInfo';
import { CardMrg } from '../../../Manager/CardMrg';
import { RosterSlotCom } from '../../Coms/Roster/RosterSlotCom';
import { CardFaceCom } from './CardFaceCom';

/** "Opens after chapter {n}". */
const UNLOCK_TIPS = 200703;

/** A battle slot with its card, free, or still closed. */
export class CardType1Com extends RosterSlotCom<CardInfo> {
  private index = 0;

  protected override createFace(): CardFaceCom {
    return CardFaceCom.create(this.node('card'));
  }

  protected override get isOpen(): boolean {
    return CardMrg.ins.slots[this.index].isOpen;
  }

  override setData(card: CardInfo | null, index: number): void {
    this.index = index;
    super.setData(card, index);
    this.node('unused/lock').active = !this.isOpen;
    this.node('unused/unlock').active = this.isOpen;
    this.onLang();
    const imgStar = this.part(Sprite, 'card/imgStar');
    imgStar.node.active = !!card?.jobAddition;
    if (card?.jobAddition) ResMrg.loadSprite(imgStar, `Atlas/Cards/${card.jobAddition.icon}`);
  }

  protected override onLang(): void {
    const n = CardMrg.ins.slots[this.index].openLevel;
    this.part(Label, 'unused/lock/txtUnlockTips').text = LangCfg.ins.getContent(UNLOCK_TIPS, { n });
  }
}
