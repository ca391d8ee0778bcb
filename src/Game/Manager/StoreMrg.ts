import { AbsObject } from '#core/Base/AbsObject';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { Replies } from '#core/Net/Protocol';
import { ConstantCfg } from '../Config/ConstantCfg';
import { FuncShopCfg } from '../Config/FuncShopCfg';
import { Constant } from '../Config/Ids/Constant';
import type { PayWay } from '../Config/Ids/PayWay';
import { LotteryCfg } from '../Config/LotteryCfg';
import { ShopCfg } from '../Config/ShopCfg';
import { FuncShopInfo } from '../Info/FuncShopInfo';
import type { ItemAmount } from '../Info/ItemAmount';
import { StoreInfo } from '../Info/StoreInfo';
import type { LoginMoreData } from '../Protocol/Login';
import type { Bought, ChapterGiftEntry, LotteryInfo, ShopEntry, ShopState } from '../Protocol/Store';
import { BagMrg } from './BagMrg';
import type { RedDotTab } from './controls';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';
import { PrivilegeMrg } from './PrivilegeMrg';

/** Everything that the game sells for its own currencies: the store, the function shops, gift packs, recruits. */
export class StoreMrg extends AbsObject {
  private static _ins: StoreMrg | null = null;

  private refreshesUsed = 0;
  /** The goods of the day, which the player may have drawn anew. */
  type1: readonly StoreInfo[] = [];
  /** The boxes, which come back after a while. */
  type2: readonly StoreInfo[] = [];
  /** The goods that are always there. */
  type3: readonly StoreInfo[] = [];

  /** By shop. Screens hold on to these records: a login changes what they say. */
  private readonly funcShops = new Map<number, FuncShopInfo[]>();
  private chapterGifts: readonly ChapterGiftEntry[] = [];
  private _lottery: readonly LotteryInfo[] = [];

  private redDotState = false;
  private tab: RedDotTab | null = null;

  static get ins(): StoreMrg {
    return (StoreMrg._ins ??= new StoreMrg());
  }

  constructor() {
    super();
    for (const row of FuncShopCfg.ins.list) {
      const goods = this.funcShops.get(row.type) ?? [];
      this.funcShops.set(row.type, [...goods, FuncShopInfo.create(row)]);
    }
    GameClient.ins.onNetCmd(Command.ShopInfoResp, this.onShopInfo, this);
    GameClient.ins.onNetCmd(Command.FuncShonInfoResp, this.onFuncShopInfo, this);
    GameClient.ins.onNetCmd(Command.FuncShopBuyResp, this.onFuncShopBuy, this);
    GameClient.ins.onNetCmd(Command.LotteryInfoResp, this.onLotteryInfo, this);
  }

  init(shop: ShopState, data: LoginMoreData): void {
    this.chapterGifts = data.chapterGift;
    this._lottery = data.lottery;
    const bought = new Map(data.funcShop.map(({ id, c }) => [id, c]));
    for (const good of [...this.funcShops.values()].flat()) {
      good.time = good.limitNum - (bought.get(good.id) ?? 0);
    }
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.onChapterChange, this);
    this.setShop(shop);
    // After a lost connection screens are open.
    this.emit(MrgEvent.StoreChange);
    this.emit(MrgEvent.ChapterGiftChange);
    this.emit(MrgEvent.LotteryChange);
  }

  // The store

  private setShop({ rc, t1, t2, t3 }: ShopState): void {
    this.refreshesUsed = rc;
    this.type1 = goodsOf(t1);
    this.type2 = goodsOf(t2);
    this.type3 = goodsOf(t3);
    this.checkRedDot();
    this.onChapterChange();
  }

  private onShopInfo({ shop }: Replies[Command.ShopInfoResp]): void {
    this.setShop(shop);
    this.emit(MrgEvent.StoreChange);
  }

  private onChapterChange(): void {
    for (const good of this.goods) good.setChapter(PlayerMrg.ins.chapter.id);
  }

  private get goods(): StoreInfo[] {
    return [...this.type1, ...this.type2, ...this.type3];
  }

  /** How often the goods of the day can still be drawn anew today. */
  get refreshCount(): number {
    const allowed =
      ConstantCfg.ins.getValue(Constant.StoreRefreshes) + PrivilegeMrg.ins.getDailyShopRefreshTimes();
    return Math.max(0, allowed - this.refreshesUsed);
  }

  buy(good: StoreInfo | null, t: PayWay): void {
    if (good) GameClient.ins.send(Command.ShopBuyReq, { id: good.id, t });
  }

  refreshDayStore(video: boolean): void {
    GameClient.ins.send(Command.ShopDailyRefreshReq, { t: video ? 1 : 0 });
  }

  // The function shops

  /** The goods of the arena's (1), the guild's (2) or the exchange shop (3). */
  getFuncShopDatas(type: number): readonly FuncShopInfo[] | null {
    return this.funcShops.get(type) ?? null;
  }

  funcShopBuy(good: FuncShopInfo, num = 1): void {
    GameClient.ins.send(Command.FuncShopBuyReq, { id: good.id, num });
  }

  private onFuncShopInfo({ funcShop }: Replies[Command.FuncShonInfoResp]): void {
    for (const bought of funcShop) this.onFuncShopBuy(bought);
  }

  private onFuncShopBuy({ id, c }: Bought): void {
    const goods = this.funcShops.get(FuncShopCfg.ins.getData(id)?.type ?? 0);
    const good = goods?.find(good => good.id === id);
    if (good) good.time = good.limitNum - c;
  }

  // Gift packs of the chapters

  /** How often the pack of a chapter was bought; null for never. */
  getChapterGiftInfo(chapter: number): ChapterGiftEntry | null {
    return this.chapterGifts.find(gift => gift.chapter === chapter) ?? null;
  }

  buyChapterGift(chapter: number): void {
    GameClient.ins.onNetCmd(Command.ChapterGiftBuyResp, this.onChapterGiftBuy, this);
    GameClient.ins.send(Command.ChapterGiftBuyReq, { chapter });
  }

  private onChapterGiftBuy({ chapterGift }: Replies[Command.ChapterGiftBuyResp]): void {
    GameClient.ins.offNetCmd(Command.ChapterGiftBuyResp, this.onChapterGiftBuy, this);
    this.chapterGifts = chapterGift;
    this.emit(MrgEvent.ChapterGiftChange);
  }

  // Recruits

  /** How far the player is in each recruit. */
  get lottery(): readonly LotteryInfo[] {
    return this._lottery;
  }

  /** Whether a draw can begin at once: its tickets are there, or the player wants no question about diamonds. */
  isDrawSettled(price: ItemAmount): boolean {
    return BagMrg.ins.checkUseItems(price, false) || !PlayerMrg.ins.isOpenLotteryTip();
  }

  /** Draws from a recruit, for tickets (1) or for a video (2). */
  lotteryByTypeAndTimes(lt: number, t: number, times: number): void {
    GameClient.ins.send(Command.LotteryReq, { lt, t, times });
    LogEventHelper.lottery(lt, t, times);
  }

  private onLotteryInfo({ lottery }: Replies[Command.LotteryInfoResp]): void {
    this._lottery = lottery;
    this.checkRedDot();
    this.emit(MrgEvent.LotteryChange);
  }

  // The tab of the main bar

  setBind(tab: RedDotTab): void {
    this.tab = tab;
    tab.setReddot(this.redDotState);
  }

  /** Something can be had for nothing. */
  checkRedDot(): void {
    const state = this.goods.some(good => good.isGift) || this._lottery.some(hasVideoDraw);
    if (state === this.redDotState) return;
    this.redDotState = state;
    this.tab?.setReddot(state);
  }
}

function goodsOf(entries: readonly ShopEntry[] = []): StoreInfo[] {
  return entries.flatMap(entry => {
    const row = ShopCfg.ins.getData(entry.id);
    return row ? [StoreInfo.create(row, entry)] : [];
  });
}

function hasVideoDraw({ lt, tdc }: LotteryInfo): boolean {
  const row = LotteryCfg.ins.getAdsDataByType(lt);
  return row !== null && row.dayLimit > tdc[row.type];
}
