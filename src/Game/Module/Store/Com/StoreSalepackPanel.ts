import { UIComponent } from '#core/UI/UIComponent';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../Manager/PayMrg';
import { SalePackCom } from './SalePack/SalePackCom';
import { SectionsCom } from './SectionsCom';

/** The store's second page: packs of heroes for real money, one a people, anew each day. */
export class StoreSalepackPanel extends UIComponent {
  private readonly page = this.addCom(SectionsCom.create(this.node('scrollView')));
  private readonly packs = this.page.sections.map(section => this.addCom(SalePackCom.create(section)));

  protected override onInit(): void {
    this.follow(PayMrg.ins, MrgEvent.RedDotStateChange, this.fill);
  }

  protected override onShow(): void {
    this.fill();
    this.page.arrange();
  }

  /** Done at the login, so that the store opens at once. */
  protected override onReset(): void {
    this.fill();
  }

  private fill(): void {
    PayMrg.ins.salePack?.forEach(({ id, c }, index) => {
      this.packs[index]?.setData(id, c);
    });
  }
}
