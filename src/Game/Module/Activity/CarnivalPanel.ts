import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { ActivityType } from '../../Config/Ids/ActivityType';
import { Constant } from '../../Config/Ids/Constant';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { ActivityMrg } from '../../Manager/ActivityMrg';
import { CarnivalMrg } from '../../Manager/CarnivalMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { RulesCom } from '../Coms/Button/RulesCom';
import { sortGoals } from '../Coms/Task/sortGoals';
import { TimeLeftCom } from '../Coms/TimeLeftCom';
import { StorePanel } from '../Store/StorePanel';
import { CarnivalItemCom } from './Com/CarnivalItemCom';
import { CarnivalRoundCom } from './Com/CarnivalRoundCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    CarnivalPanel: CarnivalPanel;
  }
}

/** The carnival: recruiting brings points, points reach the goals of a round, and all goals together its great reward. */
export class CarnivalPanel extends UIPanel {
  static override readonly RES = new UIViewRes('CarnivalView', 'Activity', UILayer.PopLayer);

  private readonly goals = this.rows('carnival/scrollView/view/content/Item', CarnivalItemCom);
  private readonly round = this.addCom(CarnivalRoundCom.create(this.node('carnival/round')));

  static {
    ClassUtils.register('CarnivalPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('bottom/btnExit');
    this.onClick('carnival/title/btnRecruit', this.onTouchRecruitHandler);
    const end = () => ActivityMrg.ins.getActivityInfo(ActivityType.Carnival)?.et;
    this.addCom(TimeLeftCom.create(this.node('carnival/title/timeLeft'), end));
    const btnDetails = this.node('carnival/title/layout/btnDetails');
    this.addCom(RulesCom.create(btnDetails, '新服狂欢规则', FeatureId.Carnival));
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

  private onRedDotStateChangeHandler(): void {
    const { data, maxRound } = CarnivalMrg.ins;
    const goals = CarnivalMrg.ins.getCarnivals();
    this.goals.fill(sortGoals(goals, 1));
    this.round.setRound(goals, data?.roundRw === 1);
    this.part(Label, 'carnival/shangdiantu/round/layout/txtRound').text = `${data?.round ?? 1}/${maxRound}`;
  }

  private onTouchRecruitHandler(): void {
    StorePanel.scrollToTop();
    this.closeSelf();
  }
}
