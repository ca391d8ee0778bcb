import { LangCfg } from '#core/Config/LangCfg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArenaCfg } from '../../../Config/ArenaCfg';
import { FuncShopType } from '../../../Config/Ids/FuncShopType';
import { ItemCfg } from '../../../Config/ItemCfg';
import type { FuncShopInfo } from '../../../Info/FuncShopInfo';

enum Text {
  ArenaGrade = 202222,
  GuildLevel = 203159,
  GuildLevelNeeded = 203214,
}

const LIMITS = [null, '每日限购({n}/{limit})', '每周限购({n}/{limit})'];

/** A good of the arena's, the guild's or the exchange shop. A tap asks how many the player wants. */
export class FuncShopItemCom extends UIComponent {
  private good: FuncShopInfo | null = null;

  protected override onInit(): void {
    this.on(TouchType.End, this.onTouchHandler, this);
  }

  protected override onLang(): void {
    if (this.good) this.refresh();
  }

  /** There is no event for the conditions that lock a good. */
  protected override onShow(): void {
    if (this.good) this.refresh();
  }

  protected override onDestroy(): void {
    this.good?.off(InfoEvent.Changed, this.refresh, this);
    super.onDestroy();
  }

  setData(good: FuncShopInfo): void {
    if (good !== this.good) {
      this.good?.off(InfoEvent.Changed, this.refresh, this);
      this.good = good;
      good.on(InfoEvent.Changed, this.refresh, this);
      this.drawItem(good);
    }
    this.refresh();
  }

  private drawItem({ itemId, itemCount, currency }: FuncShopInfo): void {
    const item = ItemCfg.ins.getData(itemId);
    this.part(Label, 'txtAmount').text = `x${itemCount}`;
    ResMrg.loadSprite(this.part(Sprite, 'imgQuality'), `Atlas/Item/quality${item?.quality ?? 1}`);
    ResMrg.loadSprite(this.part(Sprite, 'imgQuality/imgIcon'), ItemCfg.ins.getIconById(itemId));
    ResMrg.loadSprite(this.part(Sprite, 'price/imgCurrency'), ItemCfg.ins.getIconById(currency));
  }

  refresh(): void {
    const good = this.good!;
    const isLocked = good.isLocked();
    this.part(Label, 'txtName').text = this.itemName;
    this.node('lock').active = isLocked;
    this.node('price').active = !isLocked;
    this.part(Button).interactable = !isLocked;
    if (isLocked) this.showLock(good);
    this.showPrice(good);
    this.showLimit(good, isLocked);
  }

  private get itemName(): string {
    const item = ItemCfg.ins.getData(this.good!.itemId);
    return item ? LangCfg.ins.getConfContent(item.langNameId, item.name) : '';
  }

  private showLock({ type, limit }: FuncShopInfo): void {
    const isArena = type === FuncShopType.Arena && ArenaCfg.ins.getDataByGrade(limit) !== null;
    this.node('lock/need/imgStage').active = isArena;
    if (isArena) ResMrg.loadSprite(this.part(Sprite, 'lock/need/imgStage'), ArenaCfg.ins.getIcon(limit));
    this.part(Label, 'lock/need/txtLock').text = lockText(type, limit);
  }

  private showPrice(good: FuncShopInfo): void {
    const isDiscount = good.isDiscount();
    this.node('discount').active = isDiscount;
    if (isDiscount) this.part(Label, 'discount/txtDiscount').text = LangCfg.ins.getDiscountStr(good.discount);
    this.part(Label, 'price/txtPrice').text = String(good.getCurPrice());
  }

  private showLimit({ limitType, limitNum, buyTimes, time }: FuncShopInfo, isLocked: boolean): void {
    const limit = LIMITS[limitType];
    this.node('txtLimit').active = !!limit;
    this.node('soldOut').active = !!limit && time === 0 && !isLocked;
    if (!limit) return;
    this.part(Label, 'txtLimit').text = say(limit, { n: buyTimes, limit: limitNum });
  }

  private onTouchHandler(): void {
    const { good } = this;
    SoundMrg.click();
    if (!good) return;
    if (good.isLocked()) {
      const tip = lockTip(good);
      if (tip) GeneralTips.show(tip);
    } else if (good.limitType === 0 || good.time > 0) {
      UIMrg.show('BuyItemPanel', good);
    } else {
      GeneralTips.show(`${this.itemName} ${say('已售罄')}`);
    }
  }
}

/** What a shop writes on a good that is still locked. */
function lockText(type: number, limit: number): string {
  if (type === FuncShopType.Arena) return ArenaCfg.ins.getName(limit);
  if (type === FuncShopType.Guild) return LangCfg.ins.getContent(Text.GuildLevel, { n: limit });
  return say('未获得');
}

/** What it says when such a good is tapped. */
function lockTip({ type, limit }: FuncShopInfo): string {
  if (type === FuncShopType.Arena) {
    const n = ArenaCfg.ins.getName(limit);
    return n && LangCfg.ins.getContent(Text.ArenaGrade, { n });
  }
  if (type === FuncShopType.Guild) return LangCfg.ins.getContent(Text.GuildLevelNeeded, { n: limit });
  return lockText(type, limit);
}
