/*
 * Shows the battle pass: the list of levels, the progress within the current one, and buttons to
 * claim rewards, add levels and buy the two paid tracks. Everything is drawn in one go from
 * PayMrg's token, when the view is shown and at each PayChange. The token's group picks the rows
 * of the season, and its level and payments decide the states of the buttons. Clicks only send
 * requests or open BuyLevelPanel, and the view changes when the news comes back.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { ConstantCfg } from '../../../../Config/ConstantCfg';
import { ActivityType } from '../../../../Config/Ids/ActivityType';
import { Constant } from '../../../../Config/Ids/Constant';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { ProductId } from '../../../../Config/Ids/ProductId';
import { PayTokenCfg } from '../../../../Config/PayTokenCfg';
import { ActivityMrg } from '../../../../Manager/ActivityMrg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PayMrg } from '../../../../Manager/PayMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { RulesCom } from '../../../Coms/Button/RulesCom';
import { TimeLeftCom } from '../../../Coms/TimeLeftCom';
import { ProductCom } from '../Offer/ProductCom';
import { RewardListCom } from '../Offer/RewardListCom';
import { ZhanlingItemCom } from './ZhanlingItemCom';

/** The battle pass: levels with rewards for all, and more of them on two tracks that are sold. */
export class ZhanlingCom extends UIComponent {
  static readonly PayId1 = ProductId.AdvancedPass;
  static readonly PayId2 = ProductId.LuxuryPass;

  private readonly levels = this.addCom(RewardListCom.create(this.node('scrollView'), ZhanlingItemCom));
  private readonly btnAdd = this.addCom(
    ClaimCom.create(this.node('title2/progressBar/btnAdd'), () => UIMrg.show('BuyLevelPanel')),
  );
  private readonly btnOrdinary = this.addCom(
    ClaimCom.create(this.node('bottom/btnOrdinary'), () => PayMrg.ins.givePayTokenReward()),
  );
  private readonly btnAdvance = this.addCom(
    ProductCom.create(this.node('bottom/btnAdvance'), ZhanlingCom.PayId1),
  );
  private readonly btnLuxury = this.addCom(
    ProductCom.create(this.node('bottom/btnLuxury'), ZhanlingCom.PayId2),
  );

  protected override onInit(): void {
    // Asked for as a function, so that the end is read from the event as it stands then and may be
    // missing at first.
    const end = () => ActivityMrg.ins.getActivityInfo(ActivityType.BattlePass)?.et;
    this.addCom(TimeLeftCom.create(this.node('title1/timeLeft'), end));
    this.addCom(RulesCom.create(this.node('title1/layout/btnDetails'), '魔神战令规则', FeatureId.BattlePass));
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.onPayChangeHandler);
  }

  protected override onShow(): void {
    this.onPayChangeHandler();
  }

  private onPayChangeHandler(): void {
    const { token, hasTokenReward } = PayMrg.ins;
    // Without a token there is neither a group nor a level to draw, so the view waits for a
    // PayChange that brings one.
    if (!token) return;
    const { group, lv, exp, texp, pay1, pay2 } = token;
    // A group without rows gives an empty list, and the button for adding levels then shows as
    // done.
    const rows = PayTokenCfg.ins.getDatasByGroup(group) ?? [];
    // The experience needed is in the row of the level that the player has now, not of the next
    // one.
    const power = PayTokenCfg.ins.getDataByGroupAndLevel(group, lv)?.power;
    const most = ConstantCfg.ins.getValue(Constant.BattlePassExperience);
    this.levels.setList(rows);
    this.part(Label, 'title2/level/txtLevel').text = String(lv);
    // With 30 of 120 the bar stands at 0.25. A missing row or a need of 0 gives an empty bar
    // instead of a division that has no usable result.
    this.part(ProgressBar, 'title2/progressBar').progress = power ? exp / power : 0;
    // This is the day's gain against its limit, a different count from the experience in the bar.
    this.part(Label, 'title2/txtProgress').text = say('今日：{gained}/{most}', { gained: texp, most });
    // Levels are sold as long as some row lies above the player's. At level 50 of 50 none does,
    // and the button is done.
    this.btnAdd.setState(rows.some(({ level }) => level > lv) ? ClaimState.Open : ClaimState.Done);
    // Locked and not done, since a new level can bring more to claim.
    this.btnOrdinary.setState(hasTokenReward ? ClaimState.Open : ClaimState.Locked);
    // Each paid track has its own mark, so one can be bought while the other is still on sale.
    this.btnAdvance.setBought(pay1 === 1);
    this.btnLuxury.setBought(pay2 === 1);
  }
}
