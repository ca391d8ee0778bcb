/*
 * Shows one gift pack with its look, contents, limit and the button that fits its cost. setData()
 * draws all that depends on the pack and starts the purchases at 0; setBuyTimes() then brings the
 * real count and decides whether the button is open. Buttons for free packs and for items buy at
 * once, while the video button buys after the film was watched.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import { GiftCost } from '../../../../Config/Ids/GiftCost';
import { GiftPeriod } from '../../../../Config/Ids/GiftPeriod';
import type { GreatGiftData } from '../../../../Config/Item/GreatGiftData';
import { ItemCfg } from '../../../../Config/ItemCfg';
import { WelfareMrg } from '../../../../Manager/WelfareMrg';
import { ClaimCom, ClaimState } from '../../../Coms/Button/ClaimCom';
import { watchFilm } from '../../../Coms/Button/watchFilm';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** The ground of a pack and the outline of its title. */
type PackLook = readonly [ground: string, outline: string];
const FOR_NOTHING: PackLook = ['6绿色底板', '#4DB4CE'];
const FOR_ITEMS: Record<GiftPeriod, PackLook> = {
  [GiftPeriod.Day]: ['6蓝色底板', '#537AA5'],
  [GiftPeriod.Week]: ['6紫色底板', '#AF60E4'],
};

/** A gift pack: what is in it, and the button by which it is had. */
export class LibaoItemCom extends UIComponent {
  private readonly items = this.rows('items/ItemCom', ItemCom);
  private readonly buttons: Record<GiftCost, ClaimCom> = {
    [GiftCost.Free]: this.addButton('btnFree', () => this.take()),
    [GiftCost.Items]: this.addButton('btnReceive', () => this.take()),
    [GiftCost.Video]: this.addButton('btnAdsFree', () => watchFilm(this.onVideoEnd, this)),
  };
  data!: GreatGiftData;
  /**
   * Kept so that a change of language can write the limit again without asking for the count.
   */
  private times = 0;

  protected override onLang(): void {
    // The language hook can run before a pack is set, when there is nothing to write.
    if (this.data) this.showTexts();
  }

  setData(pack: GreatGiftData): void {
    // The same pack object keeps its drawing and its count, so filling the list again costs
    // little.
    if (pack === this.data) return;
    this.data = pack;
    this.times = 0;
    const { type, costType, payItem } = pack;
    const isForItems = costType === GiftCost.Items;
    // Packs for items are coloured by period. Free packs and those for a video share one look, so
    // their type isn't consulted.
    this.showLook(isForItems ? FOR_ITEMS[type as GiftPeriod] : FOR_NOTHING);
    if (isForItems) this.showPrice(pack);
    // Object keys come back as strings, so the cost is turned into a number before the strict
    // comparison. Just the button of this pack's cost stays active.
    for (const [cost, button] of Object.entries(this.buttons)) button.active = Number(cost) === costType;
    this.items.fill(payItem);
    this.showTexts();
  }

  setBuyTimes(times: number): void {
    this.times = times;
    this.showTimes();
  }

  private addButton(name: string, take: () => void): ClaimCom {
    return this.addCom(ClaimCom.create(this.node(name), take));
  }

  private showLook([ground, outline]: PackLook): void {
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Welfare/${ground}`);
    this.part(LabelOutline, 'txtTitle').color = Color.fromHex(outline);
  }

  /**
   * Shows the first entry of consume alone: [[7, 50]] gives the icon of item 7 and the text 50.
   * The entry has to exist, so this is called for packs that cost items.
   */
  private showPrice({ consume: [[currency, price]] }: GreatGiftData): void {
    const face = 'btnReceive/Background/layout';
    ResMrg.loadSprite(this.part(Sprite, `${face}/imgItemIcon`), ItemCfg.ins.getIconById(currency));
    this.part(Label, `${face}/txtCost`).text = String(price);
  }

  private showTexts(): void {
    const { name, rebate } = this.data;
    this.part(Label, 'txtTitle').text = say(name);
    // A rebate of 0 means no discount, so the badge is hidden.
    this.node('discount').active = rebate !== 0;
    this.part(Label, 'discount/txtDiscount').text = LangCfg.ins.getDiscountStr(rebate);
    this.showTimes();
  }

  private showTimes(): void {
    const { limit, costType } = this.data;
    const { times } = this;
    this.part(Label, 'txtTime').text = say('限购({times}/{limit})', { times, limit });
    // With a limit of 2, one purchase leaves the button open and the second makes it done. A limit
    // of 0 is done from the start.
    this.buttons[costType as GiftCost].setState(times < limit ? ClaimState.Open : ClaimState.Done);
  }

  private take(): void {
    WelfareMrg.ins.buyGreatGift(this.data.id);
  }

  private onVideoEnd(isWatched: boolean): void {
    // A film that was broken off buys nothing, and the button stays as it was.
    if (isWatched) this.take();
  }
}
