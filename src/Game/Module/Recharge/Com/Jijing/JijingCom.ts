/*
 * Shows the diamond fund: a list of chapters with their rewards, a button that claims what is due
 * and one that sells the paid track. It is drawn from PayMrg when it is shown and again at each
 * PayChange. The cells read the fund from PayMrg themselves, so the list may only be filled once
 * the fund is there.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { ConstantCfg } from '../../../../Config/ConstantCfg';
import { Constant } from '../../../../Config/Ids/Constant';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { ProductId } from '../../../../Config/Ids/ProductId';
import { PayFundCfg } from '../../../../Config/PayFundCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../../Manager/PayMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { RulesCom } from '../../../Coms/Button/RulesCom';
import { ProductCom } from '../Offer/ProductCom';
import { RewardListCom } from '../Offer/RewardListCom';
import { JijingItemCom } from './JijingItemCom';

/** The diamond fund: rewards for the chapters of the main story that were passed. */
export class JijingCom extends UIComponent {
  static readonly PayId = ProductId.Fund;

  private readonly chapters = this.addCom(RewardListCom.create(this.node('scrollView'), JijingItemCom));
  private readonly btnOrdinary = this.addCom(
    ClaimCom.create(this.node('bottom/btnOrdinary'), () => PayMrg.ins.givePayFundReward()),
  );
  private readonly btnAdvance = this.addCom(
    ProductCom.create(this.node('bottom/btnAdvance'), JijingCom.PayId),
  );

  protected override onInit(): void {
    this.addCom(RulesCom.create(this.node('title1/layout/btnDetails'), '钻石基金规则', FeatureId.Fund));
    const rebate = ConstantCfg.ins.getValue(Constant.FundRebate, 1);
    this.part(Label, 'title1/desc/rebate/txtRebate').text = String(rebate);
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.onPayChangeHandler);
  }

  protected override onShow(): void {
    // Draws what PayMrg holds now, without waiting for the next change.
    this.onPayChangeHandler();
  }

  private onPayChangeHandler(): void {
    const { fund, hasFundReward } = PayMrg.ins;
    // Until the fund has come, the view stays as it is. Going on would make the cells read from a
    // fund that is missing.
    if (!fund) return;
    this.chapters.setList(PayFundCfg.ins.list);
    // With nothing to claim the button is locked, not marked as done, as later chapters can open
    // it again.
    this.btnOrdinary.setState(hasFundReward ? ClaimState.Open : ClaimState.Locked);
    this.btnAdvance.setBought(fund.pay === 1);
  }
}
