/*
 * Popup that lists a card's descriptions by level, locks those above the card's level and fits the
 * window to the result.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { CardDescCfg } from '../../Config/CardDescCfg';
import type { CardInfo } from '../../Info/CardInfo';
import { SkillDetailItemCom } from './Com/SkillDetailItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    SkillDetailsPanel: SkillDetailsPanel;
  }
}

/** Height of the window without the list. */
const FRAME = 165;

/** What a card learns at its levels. */
export class SkillDetailsPanel extends UIPopupPanel<CardInfo> {
  static override readonly RES = new UIViewRes('SkillDetailsView', 'Card', UILayer.TopLayer);

  private readonly skills = this.rows('root/layout/SkillItem', SkillDetailItemCom);

  static {
    ClassUtils.register('SkillDetailsPanel', this);
  }

  protected override onShow(): void {
    const { cardId, level } = this.getData()!;
    this.skills.fill(CardDescCfg.ins.getDatasByCardId(cardId));
    // A card at level 3 has its line for level 3 open and the one for level 5 locked.
    for (const line of this.skills.items) line.setLock(level < line.level);
    const layout = this.node('root/layout');
    // Locking changes the width of the text and so its height; the layout must be settled before
    // its height is read below.
    ComUtils.allLayoutUpdate(layout);
    this.node('root').height = layout.height + FRAME;
  }
}
