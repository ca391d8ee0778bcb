import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { CardInfo } from '../../Info/CardInfo';
import { CardMrg } from '../../Manager/CardMrg';
import { AbsRosterMenu } from '../Coms/Roster/AbsRosterMenu';
import { CardInfoVo } from './Vo/CardInfoVo';
import type { CardMenuVo } from './Vo/CardMenuVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    CardMenuPanel: CardMenuPanel;
  }
}

/** What the player can do with a card. */
export class CardMenuPanel extends AbsRosterMenu<CardInfo, CardMenuVo> {
  static override readonly RES = new UIViewRes('CardMenuView', 'Card', UILayer.PopLayer);
  protected override readonly roster = 'CardPanel';

  static {
    ClassUtils.register('CardMenuPanel', this);
  }

  protected override execute(up: CardInfo | null, down: CardInfo | null): boolean {
    return CardMrg.ins.execute(up, down);
  }

  protected override isOwned({ own }: CardInfo): boolean {
    return own;
  }

  protected override showInfo({ info, cards }: CardMenuVo): void {
    UIMrg.show('CardInfoPanel', new CardInfoVo(info, cards));
  }
}
