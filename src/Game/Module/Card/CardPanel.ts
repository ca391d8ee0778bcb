import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { Node } from '#engine/Scene/Node';
import type { CardInfo } from '../../Info/CardInfo';
import { CardMrg } from '../../Manager/CardMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { AbsRosterPanel, type RosterSections } from '../Coms/Roster/AbsRosterPanel';
import { CardFaceCom } from './Com/CardFaceCom';
import { CardType1 } from './Com/CardType1';
import { CardType2 } from './Com/CardType2';
import { CardType3 } from './Com/CardType3';
import { CardInfoVo } from './Vo/CardInfoVo';
import { CardMenuVo } from './Vo/CardMenuVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    CardPanel: CardPanel;
  }
}

/** All heroes, and which of them go into battle. */
export class CardPanel extends AbsRosterPanel<CardInfo> {
  protected override readonly nobodyWaits = '没有可上阵的英雄，先激活或招募一位吧';

  static override readonly RES = new UIViewRes('CardView', 'Card', UILayer.BackLayer);

  static {
    ClassUtils.register('CardPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.followSettled(CardMrg.ins, MrgEvent.CardStateChange, this.refresh);
    // A chapter can open a slot.
    this.followSettled(PlayerMrg.ins, MrgEvent.ChapterChange, this.refresh);
  }

  protected override createSections(deployed: Node, owned: Node, missing: Node): RosterSections<CardInfo> {
    return {
      deployed: CardType1.create(deployed),
      owned: CardType2.create(owned),
      missing: CardType3.create(missing),
    };
  }

  protected override createSwapFace(): CardFaceCom {
    return CardFaceCom.create(this.node('swapNode/card'), true);
  }

  protected override execute(up: CardInfo | null, down: CardInfo | null): boolean {
    return CardMrg.ins.execute(up, down);
  }

  protected override canWin(card: CardInfo): boolean {
    return card.canUpgrade;
  }

  protected override open(view: Node, card: CardInfo, cards: readonly CardInfo[]): void {
    if (card.own) UIMrg.show('CardMenuPanel', new CardMenuVo(view, card, cards));
    else UIMrg.show('CardInfoPanel', new CardInfoVo(card, cards));
  }
}
