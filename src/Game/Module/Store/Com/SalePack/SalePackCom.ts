import { TimeMrg } from '#core/Manager/TimeMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import type { PaySalePackData } from '../../../../Config/Item/PaySalePackData';
import { PayCfg } from '../../../../Config/PayCfg';
import { PaySalePackCfg } from '../../../../Config/PaySalePackCfg';
import { PayMrg } from '../../../../Manager/PayMrg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { SalePackItemCom } from './SalePackItemCom';

/** A pack of heroes of one people, and how often it can still be had today. */
export class SalePackCom extends UIComponent {
  private readonly cards = this.rows('cards/CardItem', SalePackItemCom);
  private readonly txtTime = this.part(Label, 'time/txtTime');
  private readonly btnBuy = this.addCom(
    ClaimCom.create(
      this.node('btnBuy'),
      () => this.buy(),
      () => GeneralTips.show(say('次数已用完')),
    ),
  );
  private pack: PaySalePackData | null = null;
  private left = 0;

  protected override onLang(): void {
    if (this.pack) this.refresh(this.pack);
  }

  protected override onUpdate(): void {
    if (!this.view.live) return;
    const now = TimeMrg.serverTime;
    this.txtTime.text = DateTimeUtils.formatCountdown(DateTimeUtils.getNextDayZero(now) - now, 3);
  }

  setData(id: number, bought: number): void {
    const pack = PaySalePackCfg.ins.getData(id);
    if (!pack) return;
    this.left = pack.limit - bought;
    if (pack === this.pack) {
      this.showLeft();
    } else {
      this.pack = pack;
      this.refresh(pack);
    }
  }

  private refresh({ payId, payItem, rebate }: PaySalePackData): void {
    const product = PayCfg.ins.getDataByPayId(payId, PlayerMrg.ins.channel);
    this.part(Label, 'btnBuy/Background/txtLabel').text = `${product?.symbol ?? ''}${product?.amount ?? ''}`;
    this.part(Label, 'rebate/txtRebate').text = say('返利\n{n}%', { n: rebate });
    this.cards.fill(payItem);
    this.showLeft();
  }

  private showLeft(): void {
    const left = say('剩余<color=#0fff00>{n}</c>次', { n: this.left });
    this.part(RichText, 'txtLeft').text = `<b><outline width=3 color=#9C4606>${left}</outline></b>`;
    this.btnBuy.setState(this.left > 0 ? ClaimState.Open : ClaimState.Locked);
  }

  private buy(): void {
    if (this.pack) PayMrg.ins.pay(this.pack.payId);
  }
}
