import { Logger } from '#core/Base/Logger';
import { LangCfg } from '#core/Config/LangCfg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { PayWay } from '../../../../Config/Ids/PayWay';
import { ItemCfg } from '../../../../Config/ItemCfg';
import type { StoreInfo } from '../../../../Info/StoreInfo';
import { BagMrg } from '../../../../Manager/BagMrg';
import { StoreMrg } from '../../../../Manager/StoreMrg';
import { watchFilm } from '../../../Coms/Button/watchFilm';
import { outlineTexts } from '../../../Coms/Shop/StoreItemOutLineColors';

enum Text {
  GoodSoldOut = 1013,
  Free = 200305,
  FreeTimes = 200306,
  SoldOut = 200308,
}

const VIDEO = 'Atlas/Feature/video';

/** A good on a shelf of the store. A tap buys one. */
export class StoreItemCom1 extends UIComponent {
  private good: StoreInfo | null = null;

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchHandler, this);
  }

  protected override onLang(): void {
    this.part(Label, 'soldOut/txtSoldOut').text = LangCfg.ins.getContent(Text.SoldOut);
    if (this.good) this.refresh();
  }

  protected override onDestroy(): void {
    this.good?.off(InfoEvent.Changed, this.refresh, this);
    super.onDestroy();
  }

  setData(good: StoreInfo): void {
    if (good === this.good) return;
    this.good?.off(InfoEvent.Changed, this.refresh, this);
    this.good = good;
    good.on(InfoEvent.Changed, this.refresh, this);
    ResMrg.loadSprite(this.part(Sprite, 'card'), `Atlas/General/${good.background}`);
    for (const part of ['card', 'price', 'soldOut']) outlineTexts(this.node(part), good.background);
    this.showIcon(good);
    this.refresh();
  }

  refresh(): void {
    const { itemCount, discount, isLeft, isGift } = this.good!;
    this.part(Label, 'card/txtName').text = this.goodName;
    this.part(Label, 'card/txtAmount').text = `x${itemCount}`;
    this.node('discount').active = discount !== 0;
    this.part(Label, 'discount/txtDiscount').text = LangCfg.ins.getDiscountStr(discount);
    this.node('reddot').active = isGift;
    this.node('soldOut').active = !isLeft;
    this.node('price').active = isLeft;
    this.showPrice(this.good!);
  }

  private get goodName(): string {
    return LangCfg.ins.getContent(this.good!.langNameId);
  }

  private showIcon({ icon, itemId, name }: StoreInfo): void {
    const item = ItemCfg.ins.getData(itemId);
    this.node('card/imgStore').active = icon !== '';
    this.node('card/imgQuality').active = icon === '';
    if (icon) {
      ResMrg.loadSprite(this.part(Sprite, 'card/imgStore'), `Atlas/Store/${icon}`);
    } else if (item) {
      ResMrg.loadSprite(this.part(Sprite, 'card/imgQuality'), `Atlas/Item/quality${item.quality}`);
      ResMrg.loadSprite(this.part(Sprite, 'card/imgQuality/imgIcon'), `Atlas/Item/${item.icon}`);
    } else {
      Logger.warn(`${name} 道具id:${itemId}不存在`);
    }
  }

  /** Behind the film or the currency, unless it is free. */
  private showPrice({ priceType, price, limitNum, count }: StoreInfo): void {
    const isVideo = priceType === PayWay.Video;
    const isFree = isVideo && limitNum > 1 && count > limitNum;
    const imgMark = this.part(Sprite, 'price/layout/imgMark');
    imgMark.node.active = !isFree;
    ResMrg.loadSprite(imgMark, isVideo ? VIDEO : ItemCfg.ins.getIconById(priceType));
    const hasTimes = isVideo && limitNum > 1 && !isFree;
    const free = LangCfg.ins.getContent(hasTimes ? Text.FreeTimes : Text.Free, { n: count });
    this.part(Label, 'price/layout/txtPrice').text = isVideo ? free : String(price);
  }

  private onTouchHandler(): void {
    SoundMrg.click();
    const { good } = this;
    if (!good) return;
    if (!good.isLeft) GeneralTips.show(LangCfg.ins.getContent(Text.GoodSoldOut, { n: this.goodName }));
    else if (good.payWay === PayWay.Video) watchFilm(this.onVideoEnd, this);
    else if (good.payWay === PayWay.Free || this.canPay(good)) this.buy(good.payWay);
  }

  /** Tells the player what he is short of. */
  private canPay({ priceType, price }: StoreInfo): boolean {
    if (BagMrg.ins.getCount(priceType) >= price) return true;
    if (priceType === PayWay.Gold) GeneralTips.notEnoughGold();
    else GeneralTips.notEnoughDiamond();
    return false;
  }

  private onVideoEnd(isWatched: boolean): void {
    if (isWatched) this.buy(PayWay.Video);
  }

  buy(way: PayWay): void {
    StoreMrg.ins.buy(this.good, way);
  }
}
