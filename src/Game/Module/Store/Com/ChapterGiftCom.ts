/*
 * Shows one chapter pack at a time, with its contents, price and purchases, and sells it after a
 * question to the player. Showing it chooses a pack by index, the arrows move that index, and
 * refresh redraws everything from it. When StoreMrg reports a purchase, only the count and the
 * button are redrawn, so the player stays on the same pack. Lock and purchase state are worked out
 * anew from PlayerMrg and StoreMrg each time.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { ChapterGiftCfg } from '../../../Config/ChapterGiftCfg';
import type { ChapterGiftData } from '../../../Config/Item/ChapterGiftData';
import { ItemCfg } from '../../../Config/ItemCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { StoreMrg } from '../../../Manager/StoreMrg';
import { ClaimCom, ClaimState } from '../../Coms/Button/ClaimCom';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** The packs that chapters bring, one at a time: at first the earliest that the player has not bought out. */
export class ChapterGiftCom extends UIComponent {
  /**
   * Needs at least one pack, because refresh takes the current one apart without a check. The
   * search in onShow relies on the order of this list.
   */
  private readonly packs = ChapterGiftCfg.ins.list;
  private readonly items = this.rows('pack/items/ItemCom', ItemCom);
  private readonly btnBuy = this.addCom(ClaimCom.create(this.node('pack/btnBuy'), () => this.ask()));
  private index = 0;

  protected override onInit(): void {
    this.onClick('pack/btnLeft', this.onTouchLeftHandler);
    this.onClick('pack/btnRight', this.onTouchRightHandler);
    this.follow(StoreMrg.ins, MrgEvent.ChapterGiftChange, this.showPurchases);
  }

  protected override onLang(): void {
    this.refresh();
  }

  protected override onShow(): void {
    // A locked pack ends the search as well. With packs for chapters 1 to 5, a player in chapter 4
    // who has bought out 1 to 3 lands on index 3, the locked pack of chapter 4.
    const next = this.packs.findIndex(pack => !isUnlocked(pack) || !isBoughtOut(pack));
    // With everything unlocked and bought out, the last pack is shown.
    this.index = next < 0 ? this.packs.length - 1 : next;
    this.refresh();
  }

  private get pack(): ChapterGiftData {
    return this.packs[this.index];
  }

  private onTouchLeftHandler(): void {
    this.turn(-1);
  }

  private onTouchRightHandler(): void {
    this.turn(1);
  }

  /** Shows one of the packs beside. */
  private turn(step: number): void {
    // Keeps index inside the list: a step from 0 to -1, or past the end, finds no pack and does
    // nothing.
    if (!this.packs[this.index + step]) return;
    this.index += step;
    this.refresh();
  }

  private refresh(): void {
    const { chapter, cost, item, rebate } = this.pack;
    const isOpen = isUnlocked(this.pack);
    const tag = say('第<color=#feef7f>{n}</c>章礼包', { n: chapter });
    this.part(RichText, 'pack/txtTag').text = `<b><outline color=#a53606 width=3>${tag}</outline></b>`;
    // A rebate of 0 means that there is none to show.
    this.node('pack/rebate').active = rebate !== 0;
    this.part(Label, 'pack/rebate/txtRebate').text = say('返利\n{n}%', { n: rebate });
    this.items.fill(item);
    // The button has room for one currency, so the first entry of the cost is the one shown.
    const [currency, price] = cost[0];
    ResMrg.loadSprite(
      this.part(Sprite, 'pack/btnBuy/Background/layout/imgItemIcon'),
      ItemCfg.ins.getIconById(currency),
    );
    this.part(Label, 'pack/btnBuy/Background/layout/txtCost').text = String(price);
    // The button and the limit share their place in turn with the condition: an open pack shows
    // the first two, a locked one the last.
    this.btnBuy.active = isOpen;
    this.node('pack/txtLimit').active = isOpen;
    this.node('pack/txtCondition').active = !isOpen;
    this.part(Label, 'pack/txtCondition').text = say('通关第{n}章后可购买', { n: chapter });
    this.node('pack/btnLeft').active = this.index > 0;
    // The player can look at the next pack, but not further.
    this.node('pack/btnRight').active = isOpen && this.index < this.packs.length - 1;
    this.showPurchases();
  }

  /**
   * Kept apart from refresh so that a purchase can update these two parts alone.
   */
  private showPurchases(): void {
    const { limit } = this.pack;
    this.part(Label, 'pack/txtLimit').text = say('永久限购({n}/{limit})', {
      n: purchasesOf(this.pack),
      limit,
    });
    this.btnBuy.setState(isBoughtOut(this.pack) ? ClaimState.Done : ClaimState.Open);
  }

  private ask(): void {
    const { chapter, cost } = this.pack;
    // Checks the whole cost before asking, so the question does not appear if the check fails.
    if (!BagMrg.ins.checkUseItems(cost)) return;
    const [id, price] = cost[0];
    const { langNameId, name } = ItemCfg.ins.getData(id)!;
    const currency = LangCfg.ins.getConfContent(langNameId, name);
    const offer = say('第{n}章礼包：{price}{currency}', { n: chapter, price, currency });
    UIMrg.show(
      'AlertPanel',
      Object.assign(new AlertVO<number>(), {
        type: AlertType.ConfirmAndCancel,
        content: `${offer}\n${say('是否购买？')}`,
        confirmLabel: say('购买'),
        cancelLabel: say('取消'),
        // Uses the chapter taken when the question was put, so the purchase is for the pack named
        // in it, even if another is on show by then.
        confirm: () => StoreMrg.ins.buyChapterGift(chapter),
      }),
    );
  }
}

function isUnlocked({ chapter }: ChapterGiftData): boolean {
  // Strictly less: the pack of chapter 3 opens once the player's chapter is 4, that is, after
  // chapter 3 is passed.
  return chapter < PlayerMrg.ins.chapter.id;
}

function purchasesOf({ chapter }: ChapterGiftData): number {
  // A chapter without a record in StoreMrg counts as no purchases.
  return StoreMrg.ins.getChapterGiftInfo(chapter)?.c ?? 0;
}

function isBoughtOut(pack: ChapterGiftData): boolean {
  // Also true beyond the limit: with a limit of 2, both 2 and 3 purchases count as bought out.
  return purchasesOf(pack) >= pack.limit;
}
