import { Command } from '#core/Net/Command';
import { ActionOpenCfg } from '#game/Config/ActionOpenCfg';
import { ChapterGiftCfg } from '#game/Config/ChapterGiftCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ItemId } from '#game/Config/Ids/ItemId';
import { PayWay } from '#game/Config/Ids/PayWay';
import type { ShopData } from '#game/Config/Item/ShopData';
import { ShopCfg } from '#game/Config/ShopCfg';
import type { ChapterGiftEntry, ShopEntry, ShopState } from '#game/Protocol/Store';
import type { Call } from '../../world/Call';
import { pick } from '../../world/chance';
import type { Feature } from '../../world/Feature';
import { mainChapter } from '../../world/mainChapter';
import { privilegeOf } from '../../world/privileges';
import { refuse, refuseValue } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import type { World } from '../../world/World';

declare module '../../world/Role' {
  interface Role {
    store: ShopState;
    chapterGifts: ChapterGiftEntry[];
  }
}

enum Section {
  OfTheDay = 1,
  Fixed = 3,
}

/** Goods of the day that are not offered until their feature has opened. */
const USED_IN: Readonly<Record<number, FeatureId>> = {
  [ItemId.SweepTicket]: FeatureId.Dungeons,
  [ItemId.Whetstone]: FeatureId.Weapons,
  [ItemId.Ingot]: FeatureId.Weapons,
  [ItemId.Stardust]: FeatureId.StarCharts,
  [ItemId.StarCore]: FeatureId.StarCharts,
  [ItemId.PetCookie]: FeatureId.Pets,
  [ItemId.PetContract]: FeatureId.Pets,
  [ItemId.ForgeStone]: FeatureId.Equipment,
  [ItemId.RefineStone]: FeatureId.Equipment,
};

/** The store's goods, and the gift packs of the chapters. */
export const store: Feature = {
  parts: {
    store: (role, world) => ({
      rc: 0,
      t1: drawGoods(role, world),
      // Boxes: the game has no screen that sells them.
      t2: [],
      t3: allGoods(),
    }),
    chapterGifts: () => [],
  },

  login: ({ store, chapterGifts }) => ({ shop: store, data: { chapterGift: chapterGifts } }),

  newDay(role, world) {
    const { store } = role;
    store.rc = 0;
    store.t1 = drawGoods(role, world);
    store.t3 = allGoods();
  },

  tellNewDay: tellStore,

  commands: {
    [Command.ShopBuyReq](call, body) {
      const { t1, t3 } = call.role.store;
      const id = read.int(body, 'id');
      const entry = [...t1, ...t3].find(good => good.id === id);
      const row = ShopCfg.ins.getData(id);
      if (!entry || !row) return refuse('商品已经下架');
      buy(call, entry, row, read.int(body, 't', PayWay.Free, PayWay.Video));
      tellStore(call);
      return undefined;
    },

    [Command.ShopDailyRefreshReq](call) {
      const { role, world } = call;
      const allowed = ConstantCfg.ins.getValue(Constant.StoreRefreshes) + privilegeOf(role, 'reShop', world);
      if (role.store.rc >= allowed) refuse('今日刷新次数已用完');
      role.store.rc++;
      role.store.t1 = drawGoods(role, world);
      tellStore(call);
      return undefined;
    },

    [Command.ChapterGiftBuyReq]({ role, purse }, body) {
      const chapter = read.int(body, 'chapter');
      const row = ChapterGiftCfg.ins.list.find(gift => gift.chapter === chapter);
      if (!row || chapter >= mainChapter(role)) return refuse('尚未通关该章节');
      const known = role.chapterGifts.find(gift => gift.chapter === chapter);
      const entry = known ?? { chapter, c: 0 };
      if (entry.c >= row.limit) refuse('已购买');
      purse.spend(row.cost);
      purse.grant(row.item);
      entry.c++;
      if (!known) role.chapterGifts.push(entry);
      return { chapterGift: role.chapterGifts };
    },
  },
};

function buy(call: Call, entry: ShopEntry, row: ShopData, way: number): void {
  const { type, priceType, price, free, limitNum, itemId, itemCount, moneyAdd } = row;
  if (limitNum > 0 && entry.c >= limitNum + free) refuse('已售罄');
  const isFree = priceType === PayWay.Video && entry.c < free;
  // A video that was started before midnight counts, although the first purchase of the new day would be free.
  if (way !== priceType && !(isFree && way === PayWay.Free)) refuseValue('t');
  if (priceType !== PayWay.Video) call.purse.spend([[priceType, price]]);
  const bonus = moneyAdd[Math.min(mainChapter(call.role), moneyAdd.length) - 1] ?? 0;
  call.purse.grant([[itemId, itemCount + bonus]]);
  call.note('buyGoods', 1, type);
  entry.c++;
}

function tellStore(call: Call): void {
  call.push(Command.ShopInfoResp, { shop: call.role.store });
}

/** One good for each place of the section. */
function drawGoods(role: Role, world: World): ShopEntry[] {
  const isOfUse = (item: number) => ActionOpenCfg.ins.getOpenLevel(USED_IN[item]) < mainChapter(role);
  const rows = ShopCfg.ins.list.filter(({ type, itemId }) => type === Section.OfTheDay && isOfUse(itemId));
  const places = [...new Set(rows.map(({ kind }) => kind))];
  return places.map(place => {
    const choice = rows.filter(({ kind }) => kind === place);
    return newEntry(pick(choice, world));
  });
}

function allGoods(): ShopEntry[] {
  return ShopCfg.ins.list.filter(({ type }) => type === Section.Fixed).map(newEntry);
}

function newEntry({ id }: ShopData): ShopEntry {
  return { id, c: 0, time: 0 };
}
