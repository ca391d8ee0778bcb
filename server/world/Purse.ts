import { Command } from '#core/Net/Command';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { ItemData } from '#game/Config/Item/ItemData';
import { ItemCfg } from '#game/Config/ItemCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagType, type NetItem, type NetItemExt } from '#game/Protocol/Bag';
import type { Send } from './Call';
import { drawDrop } from './drops';
import { refuse } from './Refusal';
import type { Role } from './Role';
import type { World } from './World';

export interface Belongings {
  /** Amounts by item id. */
  currencies: Record<number, number>;
  /** Including what the king wears. */
  bag: NetItem[];
  nextItemId: number;
}

declare module './Role' {
  interface Role {
    belongings: Belongings;
  }
}

/** The currencies and the names under which they travel. */
export const CURRENCIES: Record<number, string> = {
  [ItemId.Gold]: 'money',
  [ItemId.Diamond]: 'gold',
  [ItemId.Jade]: 'jade',
  [ItemId.GuildCoin]: 'gcb',
  [ItemId.ExchangeCoin]: 'rp',
};

/** The first instance id of bag items. Currencies use their item id as instance id. */
const FIRST_ITEM_ID = 100_000;

export function newBelongings(): Belongings {
  const currencies = Object.fromEntries(Object.keys(CURRENCIES).map(id => [id, 0]));
  return { currencies, bag: [], nextItemId: FIRST_ITEM_ID };
}

/**
 * All changes of belongings go through this class. It remembers them, so that the player gets them in the order that
 * the client needs: currencies, items, and finally the rewards to show.
 */
export class Purse {
  private readonly currencies = new Set<number>();
  private readonly items = new Map<number, NetItem>();
  private readonly rewards = new Map<number, number>();
  private changed = false;

  constructor(
    private readonly role: Role,
    private readonly world: World,
  ) {}

  count(sid: number): number {
    const { currencies, bag } = this.role.belongings;
    if (sid in CURRENCIES) return currencies[sid];
    return bag.reduce((sum, item) => (item.sid === sid ? sum + item.c : sum), 0);
  }

  covers(cost: ItemAmount): boolean {
    const needed = new Map<number, number>();
    for (const [sid, c] of cost) if (c > 0) needed.set(sid, (needed.get(sid) ?? 0) + c);
    return [...needed].every(([sid, c]) => this.count(sid) >= c);
  }

  /** Takes the cost, or refuses the request before anything is taken. */
  spend(cost: ItemAmount, times = 1): void {
    const whole = cost.map(([sid, c]) => [sid, c * times]);
    if (!this.covers(whole)) refuse('物品不足');
    for (const [sid, c] of whole) if (c > 0) this.take(sid, c);
  }

  /** Gives items. They are shown to the player as a reward unless `quiet`. */
  grant(reward: ItemAmount, { quiet = false, times = 1 } = {}): void {
    for (const [sid, count] of reward) {
      const c = count * times;
      if (c <= 0) continue;
      if (this.openBoxes(sid, c, quiet)) continue;
      this.put(sid, c);
      if (!quiet) this.rewards.set(sid, (this.rewards.get(sid) ?? 0) + c);
    }
  }

  /** Random boxes are opened at once. */
  private openBoxes(sid: number, count: number, quiet: boolean): boolean {
    const row = ItemCfg.ins.getData(sid);
    if (row?.fun_script !== 'RandomItem') return false;
    for (let box = 0; box < count; box++) {
      this.grant(drawDrop(Number(row.fun_para), this.role, this.world), { quiet });
    }
    return true;
  }

  /** Marks an item in the bag, or a worn one, as changed in something other than its count. */
  touch(item: NetItem): void {
    this.items.set(item.id, item);
    this.changed = true;
  }

  /** Takes one piece away. */
  remove(item: NetItem): void {
    const { bag } = this.role.belongings;
    const index = bag.indexOf(item);
    if (index >= 0) bag.splice(index, 1);
    this.touch({ ...item, c: 0 });
  }

  tellCounts(push: Send): void {
    if (this.currencies.size > 0) {
      const amounts = [...this.currencies].map(sid => [
        CURRENCIES[sid],
        this.role.belongings.currencies[sid],
      ]);
      push(Command.MoneyChangeResp, Object.fromEntries(amounts));
    }
    // Sent even without items, since the client then updates its red dots.
    if (this.changed) push(Command.ItemChangeResp, { ml: [...this.items.values()] });
    this.currencies.clear();
    this.items.clear();
    this.changed = false;
  }

  tellRewards(push: Send): void {
    const rewards = this.takeRewards();
    if (rewards.length > 0) push(Command.GiveAwardResp, { list: rewards.map(([sid, c]) => ({ sid, c })) });
  }

  /** Returns the rewards to show, for a reply that contains them. */
  takeRewards(): ItemAmount {
    const rewards = [...this.rewards];
    this.rewards.clear();
    return rewards;
  }

  private take(sid: number, count: number): void {
    const { currencies, bag } = this.role.belongings;
    if (sid in CURRENCIES) {
      currencies[sid] -= count;
      this.changeCurrency(sid);
      return;
    }
    for (const item of bag.filter(item => item.sid === sid)) {
      const taken = Math.min(item.c, count);
      count -= taken;
      item.c -= taken;
      if (item.c === 0) this.remove(item);
      else this.touch(item);
      if (count === 0) return;
    }
  }

  private put(sid: number, count: number): void {
    const { belongings } = this.role;
    if (sid in CURRENCIES) {
      belongings.currencies[sid] += count;
      this.changeCurrency(sid);
      return;
    }
    const row = ItemCfg.ins.getData(sid);
    if (!row) throw new Error(`there is no item ${sid}`);
    if (row.type === ItemType.Fabao) {
      for (let piece = 0; piece < count; piece++) this.add(sid, 1, this.forge(row));
      return;
    }
    const stack = belongings.bag.find(item => item.sid === sid);
    if (!stack) {
      this.add(sid, count);
      return;
    }
    stack.c += count;
    this.touch(stack);
  }

  /** The individual properties of a new piece of equipment. */
  private forge(row: ItemData): NetItemExt {
    const gifts = this.world.features.map(feature => feature.forge?.(row, this.role, this.world));
    return Object.assign({}, ...gifts);
  }

  private add(sid: number, c: number, ext?: NetItemExt): void {
    const { belongings } = this.role;
    const item: NetItem = { id: belongings.nextItemId++, sid, c, t: BagType.Bag, p: 0, ...(ext && { ext }) };
    belongings.bag.push(item);
    this.touch(item);
  }

  private changeCurrency(sid: number): void {
    this.currencies.add(sid);
    this.changed = true;
  }
}
