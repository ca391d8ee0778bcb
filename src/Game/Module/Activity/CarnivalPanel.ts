import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ActionOpenCfg } from '../../Config/ActionOpenCfg';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { ActivityType } from '../../Config/Ids/ActivityType';
import { Constant } from '../../Config/Ids/Constant';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { ActivityMrg } from '../../Manager/ActivityMrg';
import { CarnivalMrg } from '../../Manager/CarnivalMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { sortGoals } from '../Coms/Task/sortGoals';
import { CarnivalItemCom } from './Com/CarnivalItemCom';
import { CarnivalRoundCom } from './Com/CarnivalRoundCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    CarnivalPanel: CarnivalPanel;
  }
}

const RULES = 'carnival/title/layout/btnDetails';

/** The carnival: recruiting brings points, points reach the goals of a round, and all goals together its great reward. */
export class CarnivalPanel extends UIPanel {
  static override readonly RES = new UIViewRes('CarnivalView', 'Activity', UILayer.PopLayer);

  private readonly goals = this.rows('carnival/scrollView/view/content/Item', CarnivalItemCom);
  private readonly round = this.addCom(CarnivalRoundCom.create(this.node('carnival/round')));
  private readonly txtTimeLeft = this.part(Label, 'carnival/title/timeLeft/txtTimeLeft');

  static {
    ClassUtils.register('CarnivalPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('bottom/btnExit');
    this.onClick('carnival/title/btnRecruit', this.onTouchRecruitHandler);
    this.onClick(RULES, this.onTouchDetailsHandler);
    this.follow(CarnivalMrg.ins, MrgEvent.RedDotStateChange, this.onRedDotStateChangeHandler);
  }

  protected override onLang(): void {
    const [n, m] = ConstantCfg.ins.getValues(Constant.CarnivalPoints)!;
    const words = say("消耗<img src='recruit1' />获得{n}积分，消耗<img src='recruit2' />获得{m}积分", {
      n,
      m,
    });
    this.part(RichText, 'carnival/shangdiantu/txtDesc').text =
      `<b><outline width=3 color=#644598>${words}</outline></b>`;
  }

  protected override onShow(): void {
    this.onRedDotStateChangeHandler();
  }

  protected override onUpdate(): void {
    const event = ActivityMrg.ins.getActivityInfo(ActivityType.Carnival);
    if (!event) return;
    const time = DateTimeUtils.formatCountdown(event.et - TimeMrg.serverTime, 4);
    this.txtTimeLeft.text = say('剩余时间：{time}', { time });
  }

  protected override onReset(): void {
    this.part(ScrollView, 'carnival/scrollView').scrollToTop();
  }

  private onRedDotStateChangeHandler(): void {
    const { data, maxRound } = CarnivalMrg.ins;
    const goals = CarnivalMrg.ins.getCarnivals();
    this.goals.fill(sortGoals(goals, 1));
    this.round.setRound(goals, data?.roundRw === 1);
    this.part(Label, 'carnival/shangdiantu/round/layout/txtRound').text = `${data?.round ?? 1}/${maxRound}`;
  }

  private onTouchDetailsHandler(): void {
    RuleTips.show(this.node(RULES), say('新服狂欢规则'), ActionOpenCfg.ins.getDesc(FeatureId.Carnival));
  }

  private onTouchRecruitHandler(): void {
    UIMrg.call('StorePanel', 'scrollToTop');
    UIMrg.show('StorePanel');
    this.closeSelf();
  }
}
