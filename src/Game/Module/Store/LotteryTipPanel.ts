import { ResMrg } from '#core/Manager/ResMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { Toggle } from '#engine/Widgets/Toggle';
import { ItemCfg } from '../../Config/ItemCfg';
import type { ItemAmount } from '../../Info/ItemAmount';
import { BagMrg } from '../../Manager/BagMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { StoreMrg } from '../../Manager/StoreMrg';
import type { LotteryTipVo } from './Vo/LotteryTipVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    LotteryTipPanel: LotteryTipPanel;
  }
}

const ADVANCED = 2;

/** Asks whether diamonds shall take the place of missing tickets, and then sends the draw. */
export class LotteryTipPanel extends UIPopupPanel<LotteryTipVo> {
  static override readonly RES = new UIViewRes('LotteryTipView', 'Store', UILayer.TopLayer);

  private readonly toggle = this.part(Toggle, 'root/tips/toggle');
  private price: ItemAmount = [];

  static {
    ClassUtils.register('LotteryTipPanel', this);
  }

  protected override onInit(): void {
    this.onClick('root/btnOk', this.onTouchOk);
    this.onClick('root/btnCancel', this.onTouchCancel);
    this.toggle.node.on(Toggle.Changed, this.onToggle, this);
  }

  protected override onShow(): void {
    PlayerMrg.ins.lotteryLoginTip = true;
    this.toggle.checked = PlayerMrg.ins.lotteryTip;
    const { lotteryData, times } = this.getData()!;
    const isAdvanced = lotteryData.lotteryType === ADVANCED;
    const [[ticket, needed]] = lotteryData.costOf(times);
    const owned = BagMrg.ins.getCount(ticket);
    const [currency, single] = lotteryData.ticketPrice;
    const missing = needed - owned;
    this.price = [[currency, missing * single]];
    this.part(RichText, 'root/frame/txtDesc').text = say(
      "<b>是否使用<color=#4778D1>{price}</color></b><img src='diamond'/><b>，补充<color=#4778D1>{missing}</color></b><img src='{ticket}'/><b>，并继续进行<color=#4778D1>{times}</color>次普通寻宝</b>\n",
      { price: missing * single, missing, ticket: isAdvanced ? 'recruit2' : 'recruit1', times },
    );
    this.showTicket(ticket, owned, needed);
  }

  private showTicket(id: number, owned: number, needed: number): void {
    const { icon, quality } = ItemCfg.ins.getData(id)!;
    ResMrg.loadSprite(this.part(Sprite, 'root/frame/item/imgIcon'), `Atlas/Item/${icon}`);
    ResMrg.loadSprite(this.part(Sprite, 'root/frame/item/imgQuality'), `Atlas/Item/quality${quality}`);
    this.part(Label, 'root/frame/item/amountLayout/txtAmount1').text = `${owned}`;
    this.part(Label, 'root/frame/item/amountLayout/txtAmount2').text = `/${needed}`;
  }

  private onToggle(): void {
    PlayerMrg.ins.lotteryTip = this.toggle.checked;
  }

  private onTouchOk(): void {
    if (!BagMrg.ins.checkUseItems(this.price)) return;
    const { lotteryData, times, callback } = this.getData()!;
    callback?.(true);
    StoreMrg.ins.lotteryByTypeAndTimes(lotteryData.lotteryType, lotteryData.type, times);
    this.closeSelf();
  }

  private onTouchCancel(): void {
    this.getData()!.callback?.(false);
    this.closeSelf();
  }
}
