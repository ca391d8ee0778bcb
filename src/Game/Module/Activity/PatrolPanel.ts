import { LangCfg } from '#core/Config/LangCfg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { PayCardId } from '../../Config/Ids/PayCardId';
import { ActionOpenMrg } from '../../Manager/ActionOpenMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PatrolMrg } from '../../Manager/PatrolMrg';
import { PayMrg } from '../../Manager/PayMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { PrivilegeMrg } from '../../Manager/PrivilegeMrg';
import { ButtonCom } from '../Coms/Button/ButtonCom';
import { watchFilm } from '../Coms/Button/watchFilm';
import { ItemContainer } from '../Coms/Item/ItemContainer';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PatrolPanel: PatrolPanel;
  }
}

const TIMES_LEFT = 200602;
/** The page of the cards among the privileges. */
const CARDS_PAGE = 1;

/** What the patrol has gathered while the player was away, and quick patrols for those who don't like to wait. */
export class PatrolPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('PatrolView', 'Activity', UILayer.PopLayer);

  private readonly container = this.addCom(
    ItemContainer.create(this.node('root/30mibaidiban/30mihuangdiban/container')),
  );
  private readonly btnReceive = this.part(Button, 'root/bottom/btnReceive');
  private readonly btnFree = this.node('root/bottom/btnFree');
  /** Stamina for a quick patrol. */
  private readonly price = ConstantCfg.ins.getValue(Constant.Patrol, 3);

  static {
    ClassUtils.register('PatrolPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.part(Label, 'root/bottom/btnFree/Background/expend/txtValue').text = `x${this.price}`;
    this.btnReceive.node.on(TouchType.End, this.onTouchReceiveHandler, this);
    this.onClick('root/bottom/btnFree', this.onTouchFreeHandler);
    const card = this.addCom(ButtonCom.create(this.node('root/ykdb')));
    card.on(TouchType.End, this.onTouchCardHandler, this);
    ActionOpenMrg.ins.register(FeatureId.Discounts, card);
    this.follow(PatrolMrg.ins, MrgEvent.PatrolTimeChange, this.onPatrolTimeChangeHandler);
    this.follow(PatrolMrg.ins, MrgEvent.PatrolAwardChange, this.onPatrolAwardsChangeHandler);
    this.follow(PayMrg.ins, MrgEvent.PayChange, this.refresh);
  }

  protected override onLang(): void {
    this.refresh();
  }

  protected override onShow(): void {
    this.container.removeComs();
    this.refresh();
    this.onPatrolAwardsChangeHandler();
  }

  /** With all that depends on the month card. */
  private refresh(): void {
    this.showTip('btnFree', say('立即获得<color=#01b4f6>1小时</color>巡逻收益'));
    const n = PatrolMrg.ins.getPatrolMaxHour();
    this.showTip('btnReceive', say('上限时间<color=#f4b800>{n}小时</color>', { n }));
    this.node('root/bottom/btnFree/txtCount').active = !this.hasCard;
    this.onPatrolTimeChangeHandler();
  }

  private showTip(button: string, tip: string): void {
    this.part(RichText, `root/bottom/${button}/txtTips`).text =
      `<b><outline color=#000000 width=3>${tip}</outline></b>`;
  }

  private get hasCard(): boolean {
    return PayMrg.ins.getCard(PayCardId.Month)?.isExist() ?? false;
  }

  private onPatrolTimeChangeHandler(): void {
    const { time, maxTime, isFree, freeReddotState } = PatrolMrg.ins;
    const left = PatrolMrg.ins.getRemainQuickAmount();
    this.part(Label, 'root/time/txtCurTime').text = DateTimeUtils.formatCountdown(time, 3);
    this.node('root/bottom/btnReceive/Background/reddot').active = time >= maxTime;
    this.part(Label, 'root/bottom/btnFree/txtCount').text = LangCfg.ins.getContent(TIMES_LEFT, { n: left });
    this.node('root/bottom/btnFree/Background/imgAdVideo').active = !isFree;
    this.node('root/bottom/btnFree/Background/reddot').active = !this.hasCard && freeReddotState;
    // The other button takes the middle while there is nothing to press beside it.
    this.btnFree.active = left > 0 || PrivilegeMrg.ins.isPatrolTimesNotLimit();
    this.btnReceive.node.x = this.btnFree.active ? -this.btnFree.x : 0;
  }

  private onPatrolAwardsChangeHandler(): void {
    const { awards } = PatrolMrg.ins;
    // If only the amounts have grown, the items stay in their places.
    if (!this.container.recount(awards)) this.container.setData(awards);
    const isEmpty = awards.length === 0;
    this.node('root/30mibaidiban/30mihuangdiban/empty').active = isEmpty;
    this.btnReceive.interactable = !isEmpty;
    ComUtils.setGray(this.node('root/bottom/btnReceive/Background'), isEmpty);
  }

  private onTouchCardHandler(): void {
    SoundMrg.click();
    UIMrg.show('DiscountPanel', CARDS_PAGE);
  }

  private onTouchReceiveHandler(): void {
    if (!this.btnReceive.interactable) return;
    SoundMrg.click();
    PatrolMrg.ins.receive();
  }

  private onTouchFreeHandler(): void {
    if (PlayerMrg.ins.power < this.price) UIMrg.show('BuyVitPanel');
    else if (PatrolMrg.ins.isFree) PatrolMrg.ins.freeReceive();
    else watchFilm(this.onVideoEnd, this);
  }

  private onVideoEnd(isWatched: boolean): void {
    if (isWatched) PatrolMrg.ins.freeReceive();
  }
}
