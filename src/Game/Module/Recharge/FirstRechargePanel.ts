/*
 * Shows the first recharge product with its items, price and daily gifts, and offers either the
 * payment or the gift of the day. What comes from config is filled in once by onInit, while the
 * payment state is read from PayMrg at each showing and each PayChange. The same handler closes
 * the panel when PayMrg reports the whole pack as finished.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { ProductType } from '../../Config/Ids/ProductType';
import { PayCfg } from '../../Config/PayCfg';
import { PayFirstCfg } from '../../Config/PayFirstCfg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PayMrg } from '../../Manager/PayMrg';
import { ClaimCom, ClaimState } from '../Coms/Button/ClaimCom';
import { ItemCom } from '../Coms/Item/ItemCom';
import { FirstDayItemsCom } from './Com/First/FirstDayItemsCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FirstRechargePanel: FirstRechargePanel;
  }
}

/** The pack for the first recharge, with a gift on each of the days that follow. Once all are taken it is gone. */
export class FirstRechargePanel extends UIPanel {
  static override readonly RES = new UIViewRes('FirstRechargeView', 'Recharge', UILayer.PopLayer);

  /**
   * Undefined when the config has no product of this type; onInit and onLang then stop before they
   * use it.
   */
  private readonly product = PayCfg.ins.list.find(({ type }) => type === ProductType.FirstRecharge);
  private readonly items = this.rows('root/items/Item', ItemCom);
  private readonly days = this.rows('root/days/DayItem', FirstDayItemsCom);
  private readonly btnReceive = this.addCom(
    ClaimCom.create(this.node('root/btnReceive'), () => PayMrg.ins.giveFirstDailyReward()),
  );

  static {
    ClassUtils.register('FirstRechargePanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.onPayChangeHandler);
    if (!this.product) return;
    const { payItem, amount } = this.product;
    // A product without items hides the whole box.
    this.node('root/items').active = payItem.length > 0;
    this.items.fill(payItem);
    this.part(Label, 'root/btnRecharge/Background/txtPrice').text = `￥${amount}`;
    this.onClick('root/btnRecharge', this.onTouchRechargeHandler);
    // The day rows must be filled before onPayChangeHandler runs, since it goes through them and
    // reads the day of each one's data.
    this.days.fill(PayFirstCfg.ins.list);
  }

  protected override onLang(): void {
    if (!this.product) return;
    // The default covers a product without a language id; its own desc is passed along in either
    // case.
    const { langDescId = 0, desc } = this.product;
    this.part(Label, 'root/desc/txtDesc').text = LangCfg.ins.getConfContent(langDescId, desc);
  }

  protected override onShow(): void {
    this.onPayChangeHandler();
  }

  private onPayChangeHandler(): void {
    const { firstPay } = PayMrg.ins;
    // Until PayMrg has a first payment record, the buttons and days keep their present look.
    if (!firstPay) return;
    const { days, cday } = firstPay;
    for (const day of this.days.items) day.receive(days.includes(day.data.day));
    // The two buttons take turns: recharge before the first payment, receive after it.
    this.node('root/btnRecharge').active = !PayMrg.ins.isFirstPay();
    this.btnReceive.active = PayMrg.ins.isFirstPay();
    // With days [1, 2] and cday 3 the gift is open; once days is [1, 2, 3] it counts as taken.
    const isTaken = days.includes(cday);
    this.btnReceive.setState(isTaken ? ClaimState.Done : ClaimState.Open);
    this.part(Label, 'root/btnReceive/Background/txtReceive').text = isTaken ? say('已领取') : say('领取');
    // Comes last and also runs from onShow, so a finished pack closes the panel as soon as it is
    // opened.
    if (PayMrg.ins.isFirstFinishPay()) this.closeSelf();
  }

  private onTouchRechargeHandler(): void {
    // The product is certain here, because onInit binds this handler after its check for one.
    PayMrg.ins.confirmPay(this.product!.payId);
  }
}
