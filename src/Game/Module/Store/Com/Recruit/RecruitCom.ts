import { UIComponent } from '#core/UI/UIComponent';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { StoreMrg } from '../../../../Manager/StoreMrg';
import { RecruitItemCom } from './RecruitItemCom';

/** The store's first section: heroes to recruit. */
export class RecruitCom extends UIComponent {
  private readonly recruits = this.node('New Node/content').children.map(card =>
    this.addCom(RecruitItemCom.create(card)),
  );

  protected override onInit(): void {
    this.follow(StoreMrg.ins, MrgEvent.LotteryChange, this.showRecruits);
  }

  protected override onShow(): void {
    this.showRecruits();
  }

  private showRecruits(): void {
    const { lottery } = StoreMrg.ins;
    for (const [index, card] of this.recruits.entries()) card.info = lottery[index] ?? null;
  }
}
