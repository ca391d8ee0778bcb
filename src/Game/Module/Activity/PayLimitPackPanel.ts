import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { PayCfg } from '../../Config/PayCfg';
import { PayLimitPackCfg } from '../../Config/PayLimitPackCfg';
import { PayMrg } from '../../Manager/PayMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { ClaimCom, ClaimState } from '../Coms/Button/ClaimCom';
import { PayLimitPackItemCom } from './Com/PayLimitPackItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PayLimitPackPanel: PayLimitPackPanel;
  }
}

const TIME_LEFT = 203004;

/** A pack for a short time: the player chooses a hero of each quality and pays once for all of them. */
export class PayLimitPackPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('PayLimitPackView', 'Activity', UILayer.PopLayer);

  private readonly slots = this.rows('root/cards/CardItem', PayLimitPackItemCom, slot =>
    UIMrg.show('PayLimitPackSelPanel', slot),
  );
  private readonly btnRecharge = this.addCom(
    ClaimCom.create(this.node('root/btnRecharge'), this.buy.bind(this), this.refuse.bind(this)),
  );

  static {
    ClassUtils.register('PayLimitPackPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    for (const [index, slot] of this.slots.setCount(PayLimitPackCfg.ins.qualitys.length).entries()) {
      slot.quality = PayLimitPackCfg.ins.qualitys[index];
      slot.on(UIEvent.DataChanged, this.checkChoice, this);
    }
  }

  protected override onShow(): void {
    const [{ payId }] = PayLimitPackCfg.ins.list;
    const product = PayCfg.ins.getDataByPayId(payId, PlayerMrg.ins.channel);
    const price = product ? `${product.symbol}${product.amount}` : '';
    this.part(Label, 'root/btnRecharge/Background/txtPrice').text = price;
    for (const slot of this.slots.items) slot.data = null;
    this.checkChoice();
  }

  /** The offer may end while the player still chooses. */
  protected override onClose(): void {
    UIMrg.close('PayLimitPackSelPanel');
  }

  protected override onUpdate(): void {
    const { limitPackTime } = PayMrg.ins;
    if (limitPackTime <= 0) {
      this.closeSelf();
      return;
    }
    const left = Math.max(0, limitPackTime - TimeMrg.serverTime);
    const n = DateTimeUtils.formatCountdown(left, 4);
    this.part(Label, 'root/time/txtTime').text = LangCfg.ins.getContent(TIME_LEFT, { n });
  }

  private checkChoice(): void {
    const isWhole = this.slots.items.every(({ data }) => data !== null);
    this.btnRecharge.setState(isWhole ? ClaimState.Open : ClaimState.Locked);
  }

  private refuse(): void {
    GeneralTips.show(say('请选择{n}种不同品质仙将', { n: this.slots.items.length }));
  }

  private buy(): void {
    if (PayMrg.ins.limitPackTime < TimeMrg.serverTime) {
      GeneralTips.show(say('该活动已经结束'));
      return;
    }
    const chosen = this.slots.items.map(({ data }) => data!);
    PayMrg.ins.pay(chosen[0].payId, chosen.map(({ id }) => id).join(','));
  }
}
