/*
 * Keeps the bag as a sorted list of entries plus a total per item, and changes both only as the
 * server's data comes in. Currencies are stored as ordinary entries, so prices and counts need no
 * special case for them. Login data fills the list, later packets add, update or remove entries,
 * and each change of an amount also goes through the totals, which must stay equal to the sum over
 * the list. Screens follow through one general event and one event per item.
 */
import { AbsObject, type ObjectEvents } from '#core/Base/AbsObject';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { say } from '#core/Utils/say';
import type { ListenerOf } from '#engine/Base/Emitter';
import { ItemId } from '../Config/Ids/ItemId';
import { ItemType } from '../Config/Ids/ItemType';
import { ItemCfg } from '../Config/ItemCfg';
import { FabaoInfo } from '../Info/FabaoInfo';
import type { ItemAmount } from '../Info/ItemAmount';
import { ItemInfo } from '../Info/ItemInfo';
import { BagType, type Currencies, type CurrencyState, type NetItem } from '../Protocol/Bag';
import { HeroMrg } from './HeroMrg';

/** Everything the player owns: currencies, items, and the equipment that is not worn. */
export class BagMrg extends AbsObject {
  static readonly GOLD = ItemId.Gold;
  static readonly DIAMOND = ItemId.Diamond;
  static readonly JADE = ItemId.Jade;
  static readonly GCB = ItemId.GuildCoin;
  static readonly RP = ItemId.ExchangeCoin;

  static readonly BagChanged = 'Evt_Bag_Changed';
  static readonly ItemCountChanged = 'Evt_Bag_ItemCountChanged_';

  /**
   * The field names do not match the constants: the server's money is GOLD, and its gold is
   * DIAMOND. The table must stand below the ids, because static fields are initialised in order.
   */
  private static readonly currencies: readonly (readonly [id: number, name: keyof Currencies])[] = [
    [BagMrg.GOLD, 'money'],
    [BagMrg.DIAMOND, 'gold'],
    [BagMrg.JADE, 'jade'],
    [BagMrg.GCB, 'gcb'],
    [BagMrg.RP, 'rp'],
  ];
  private static _ins: BagMrg | null = null;

  /** By ascending instance id. */
  private items: ItemInfo[] = [];
  /** How much there is of each item: screens and red dots ask for it all the time. */
  private readonly counts = new Map<number, number>();

  static get ins(): BagMrg {
    return (BagMrg._ins ??= new BagMrg());
  }

  static getCountChangeEventName(itemId: number): ItemCountEvent {
    return `${BagMrg.ItemCountChanged}${itemId}`;
  }

  init(money: number, gold: number, currency: CurrencyState, bag: readonly NetItem[]): void {
    this.items = [];
    this.counts.clear();
    this.setCurrencies({ money, gold, ...currency });
    for (const item of bag) this.addItem(item);
    this.emit(BagMrg.BagChanged);
    GameClient.ins.onNetCmd(Command.MoneyChangeResp, this.setCurrencies, this);
    GameClient.ins.onNetCmd(Command.ItemChangeResp, this.onItemChange, this);
    GameClient.ins.onNetCmd(Command.GiveAwardResp, this.onAward, this);
  }

  // Questions

  getCount(itemId: number): number {
    return this.counts.get(itemId) ?? 0;
  }

  /** Whether the player can pay a price. If not, the player is told what is missing, unless `isTold` is false. */
  checkUseItems(price: ItemAmount, isTold = true): boolean {
    // Finds the first entry that falls short, so only that one is told: with 50 gold, a price of
    // 80 gold and 5 diamonds names gold. Entries are compared one by one, so a price should list
    // an item once. Nothing is taken here.
    const missing = price.find(([id, count]) => count > 0 && this.getCount(id) < count);
    if (!missing) return true;
    const item = ItemCfg.ins.getData(missing[0]);
    if (isTold) GeneralTips.show(item ? say('{name} 数量不足', { name: item.name }) : say('道具数量不足'));
    return false;
  }

  /**
   * Takes the id of the entry, not of the kind of item; for currencies the two are equal.
   */
  getItem(id: number): ItemInfo | null {
    return this.items.find(item => item.id === id) ?? null;
  }

  getItemsByType(type: ItemType): ItemInfo[] {
    return this.items.filter(item => item.type === type);
  }

  getItemsByTypeAndKind(type: ItemType, kind: number): ItemInfo[] {
    return this.items.filter(item => item.type === type && item.kind === kind);
  }

  addCountEvent(itemId: number, callback: ListenerOf<ObjectEvents, ItemCountEvent>, target: unknown): void {
    this.on(BagMrg.getCountChangeEventName(itemId), callback, target);
  }

  removeCountEvent(
    itemId: number,
    callback: ListenerOf<ObjectEvents, ItemCountEvent>,
    target: unknown,
  ): void {
    this.off(BagMrg.getCountChangeEventName(itemId), callback, target);
  }

  // Requests

  /** Breaks equipment up. */
  recoveryItem(ids: readonly number[]): void {
    if (ids.length > 0) GameClient.ins.send(Command.RecoveryItemReq, { ids });
  }

  /** For the test tools only, like the next one. */
  addGold(count: number): void {
    GameClient.ins.send(Command.GMReq, { cmd: `additem ${BagMrg.GOLD} ${count}` });
  }

  addDiamond(count: number): void {
    GameClient.ins.send(Command.GMReq, { cmd: `additem ${BagMrg.DIAMOND} ${count}` });
  }

  // Packets of the server

  /** Updates the amounts that are given. */
  private setCurrencies(amounts: Replies[Command.MoneyChangeResp]): void {
    for (const [id, name] of BagMrg.currencies) {
      // Only undefined means unchanged. An amount of 0 is stored, and the currency keeps its
      // entry.
      const c = amounts[name];
      if (c !== undefined) this.setItem({ id, sid: id, c, t: BagType.Bag });
    }
  }

  private onItemChange({ ml }: Replies[Command.ItemChangeResp]): void {
    for (const item of ml) {
      if (item.c > 0) this.setItem(item);
      else this.removeItem(item.id);
      // removeItem emits nothing itself, so this is how listeners learn that an entry is gone.
      this.emitCount(item.sid, item.c);
    }
    this.emit(BagMrg.BagChanged);
  }

  private onAward({ list }: Replies[Command.GiveAwardResp]): void {
    // The recruit screen shows the drawn items itself.
    if (UIMrg.isShowPanel('StoreRecruitPanel')) return;
    UIMrg.show(
      'GainPanel',
      list.map(({ sid, c }) => [sid, c]),
    );
  }

  // The list

  private setItem(item: NetItem): void {
    // An unknown entry that is not worn is new or has been taken off, and joins the list. Worn
    // equipment lives in HeroMrg, so a packet about it only refreshes its ext there.
    const known = this.getItem(item.id);
    if (known) this.updateItem(known, item);
    else if (item.t !== BagType.Worn) this.addItem(item);
    else {
      const worn = HeroMrg.ins.getFabao(item.id);
      if (worn) worn.ext = item.ext;
    }
  }

  private updateItem(known: ItemInfo, { c, ext, t }: NetItem): void {
    // Comes before the removal below, which subtracts the entry's current count from the total.
    // Equipment that is put on leaves the list first, and then the same object is handed to
    // HeroMrg.
    this.setCount(known, c);
    known.ext = ext;
    known.bagType = t;
    if (t === BagType.Worn) {
      this.removeItem(known.id);
      HeroMrg.ins.doWwearFabaoHandler(known as FabaoInfo);
    } else {
      this.emitCount(known.sid, known.count);
    }
  }

  private addItem(item: NetItem): void {
    const row = ItemCfg.ins.getData(item.sid);
    // Items without a row in the table are dropped, and do not count in the totals.
    if (!row) return;
    const known = this.getItem(item.id);
    if (known) this.setCount(known, item.c);
    else this.insert(row.type === ItemType.Fabao ? FabaoInfo.create(item) : ItemInfo.create(item));
    this.emitCount(item.sid, item.c);
    this.emit(BagMrg.BagChanged);
  }

  private insert(item: ItemInfo): void {
    // New items have the highest ids, so that their place is found at once.
    const before = this.items.findLastIndex(other => other.id <= item.id);
    // With ids 1, 2 and 50, a new 30 finds index 1 and goes in at 2. If no id is lower, the index
    // is -1 and the item goes to the front.
    this.items.splice(before + 1, 0, item);
    this.count(item.sid, item.count);
  }

  private removeItem(id: number): void {
    const index = this.items.findIndex(item => item.id === id);
    // An id that is not in the list, such as that of worn equipment, changes nothing.
    if (index < 0) return;
    const [{ sid, count }] = this.items.splice(index, 1);
    this.count(sid, -count);
  }

  private setCount(item: ItemInfo, count: number): void {
    // The difference must be taken before the old count is overwritten: going from 5 to 8 adds 3
    // to the total.
    this.count(item.sid, count - item.count);
    item.count = count;
  }

  private count(itemId: number, change: number): void {
    this.counts.set(itemId, this.getCount(itemId) + change);
  }

  private emitCount(itemId: number, count: number): void {
    this.emit(BagMrg.getCountChangeEventName(itemId), count, itemId);
  }
}

/** Tells how many of one item there are; the item's id ends the name. */
type ItemCountEvent = `${typeof BagMrg.ItemCountChanged}${number}`;

/**
 * Adds the per-item events to the typed events of AbsObject, so that listeners get the count first
 * and then the item's id.
 */
declare module '#core/Base/AbsObject' {
  interface ObjectEvents {
    [event: ItemCountEvent]: [count: number, itemId: number];
  }
}
