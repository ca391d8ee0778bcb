import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import type { Rows } from '#core/UI/Rows';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CardInfo } from '../../../Info/CardInfo';
import { CardMrg } from '../../../Manager/CardMrg';
import { RosterLineupCom } from '../../Coms/Roster/RosterLineupCom';
import { CardType1Com } from './CardType1Com';

/** The line-up, and the bonus that it enjoys for heroes of one element. */
export class CardType1 extends RosterLineupCom<CardInfo, CardType1Com> {
  protected override onInit(): void {
    super.onInit();
    this.onClick('title/star', this.onTouchStarHandler);
  }

  protected override createCells(): Rows<CardType1Com> {
    return this.rows('layout/CardItem', CardType1Com, this.onTouchCell);
  }

  protected override select(): readonly (CardInfo | null)[] {
    return CardMrg.ins.slots.map(slot => (slot.isOpen ? slot.card : null));
  }

  override refresh(): void {
    super.refresh();
    const open = CardMrg.ins.slots.filter(slot => slot.isOpen);
    this.part(Label, 'title/txtCount').text = `${this.infos.length}/${open.length}`;
    this.drawAddition();
  }

  private drawAddition(): void {
    const addition = CardMrg.ins.getJobByMaxAmount();
    const txtAdd = this.part(Label, 'title/star/txtAdd');
    const imgStar = this.part(Sprite, 'title/star/imgStar');
    txtAdd.text = addition?.desc ?? say('未激活');
    txtAdd.node.color = addition?.color ?? Color.WHITE;
    ResMrg.loadSprite(imgStar, `Atlas/Cards/${addition?.icon ?? 'star1'}`);
    ComUtils.setGray(imgStar.node, !addition);
  }

  private onTouchStarHandler(): void {
    UIMrg.show('JobAdditionPanel');
  }
}
