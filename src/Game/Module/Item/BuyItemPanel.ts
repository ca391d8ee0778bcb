import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemCfg } from '../../Config/ItemCfg';
import type { FuncShopInfo } from '../../Info/FuncShopInfo';
import { BagMrg } from '../../Manager/BagMrg';
import { StoreMrg } from '../../Manager/StoreMrg';
import { getMaxBuyNum, getTotalPrice } from '../../Utils/goodPrice';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BuyItemPanel: BuyItemPanel;
  }
}

const PAYABLE = Color.fromHex('#99582d');
const TOO_MUCH = Color.fromHex('#e0352b');

/** What is said of the limit, by its kind: none, a day, a week. */
const LIMITS = ['不限购', '今日可购买：', '今周可购买：'];

/** Asks how many of a function shop's good the player wants. */
export class BuyItemPanel extends UIPanel<FuncShopInfo> {
  static override readonly RES = new UIViewRes('BuyItemView', 'Item', UILayer.ItemInfoLayer);
  /** Seconds between two steps while a button is held. */
  static readonly TickTime = 0.2;

  private num = 1;
  private max = 1;
  /** What the held button adds. */
  private change = 0;

  static {
    ClassUtils.register('BuyItemPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/btnBuy', this.onTouchBuyHandler);
    this.onClick('root/amount/btnMax', this.onTouchMaxHandler);
    this.hold(this.node('root/amount/btnSub'), this.onHoldSubHandler);
    this.hold(this.node('root/amount/btnAdd'), this.onHoldAddHandler);
    // The answer to an earlier purchase changes what is left, and the price.
    this.follow(GameClient.ins, replyTo(Command.FuncShopBuyResp), this.onShow);
  }

  protected override onShow(): void {
    const good = this.getData();
    if (good) this.refresh(good);
  }

  protected override onClose(): void {
    this.onReleaseHandler();
  }

  private refresh(good: FuncShopInfo): void {
    const item = ItemCfg.ins.getData(good.itemId);
    if (item) {
      const desc = LangCfg.ins.getConfContent(item.langDescId, item.desc);
      this.part(Label, 'root/item/txtName').text = LangCfg.ins.getConfContent(item.langNameId, item.name);
      this.part(RichText, 'root/item/txtDesc').text = `<b>${desc}</b>`;
      ResMrg.loadSprite(this.part(Sprite, 'root/item/imgQuality'), `Atlas/Item/quality${item.quality}`);
      ResMrg.loadSprite(this.part(Sprite, 'root/item/imgQuality/imgIcon'), `Atlas/Item/${item.icon}`);
    }
    const imgCost = this.part(Sprite, 'root/btnBuy/Background/cost/imgCost');
    ResMrg.loadSprite(imgCost, ItemCfg.ins.getIconById(good.currency));
    this.showLimit(good);
    this.num = 1;
    this.upAmount(good);
  }

  private showLimit({ limitType, time }: FuncShopInfo): void {
    const isLimited = limitType !== 0;
    const caption = say(LIMITS[limitType]);
    this.max = isLimited ? time : MathUtils.MaxLongInt;
    this.part(Label, 'root/limit/txtLimitType').text = isLimited ? `${caption} ` : caption;
    this.node('root/limit/txtLimiAmount').active = isLimited;
    this.node('root/amount/btnMax').active = isLimited;
  }

  private upAmount(good: FuncShopInfo): void {
    const cost = getTotalPrice(good, good.buyTimes, this.num);
    const txtCost = this.part(Label, 'root/btnBuy/Background/cost/txtCost');
    const isPayable = BagMrg.ins.checkUseItems([[good.currency, cost]], false);
    txtCost.text = String(cost);
    txtCost.node.color = isPayable ? PAYABLE : TOO_MUCH;
    this.part(Label, 'root/amount/number/txtAmount').text = String(this.num);
    this.part(Label, 'root/limit/txtLimiAmount').text = `${this.num}/${this.max}`;
  }

  // The number

  private hold(button: Node, onHold: () => void): void {
    button.on(TouchType.Start, onHold, this);
    button.on(TouchType.End, this.onReleaseHandler, this);
    button.on(TouchType.Cancel, this.onReleaseHandler, this);
  }

  private onHoldSubHandler(): void {
    this.startSteps(-1);
  }

  private onHoldAddHandler(): void {
    this.startSteps(1);
  }

  private startSteps(change: number): void {
    this.change = change;
    this.step();
    TimeMrg.timer.add(this.step, this, BuyItemPanel.TickTime);
  }

  private onReleaseHandler(): void {
    TimeMrg.timer.remove(this.step, this);
  }

  private step(): void {
    if (this.setNum(this.num + this.change)) SoundMrg.click();
  }

  private onTouchMaxHandler(): void {
    const good = this.getData()!;
    this.setNum(getMaxBuyNum(good, good.buyTimes, BagMrg.ins.getCount(good.currency)));
  }

  /** Returns whether it is another number than before. */
  private setNum(wanted: number): boolean {
    const num = MathUtils.clamp(wanted, 1, this.max);
    if (num === this.num) return false;
    this.num = num;
    this.upAmount(this.getData()!);
    return true;
  }

  private onTouchBuyHandler(): void {
    const good = this.getData()!;
    const cost = getTotalPrice(good, good.buyTimes, this.num);
    if (BagMrg.ins.checkUseItems([[good.currency, cost]])) StoreMrg.ins.funcShopBuy(good, this.num);
    this.closeSelf();
  }
}
