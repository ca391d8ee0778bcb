/*
 * Resolves item ids to icon paths and picks one representative equipment row per slot, computed
 * once when the instance is built.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { ItemType } from './Ids/ItemType';
import { ItemData } from './Item/ItemData';

/** Everything that a player can own. */
export class ItemCfg extends AbsConfig<ItemData> {
  static get ins(): ItemCfg {
    return ItemCfg.only(ItemCfg, ItemData);
  }

  /** The first piece of equipment for each slot. */
  readonly fabaoKinds = this.findFabaoKinds();

  /**
   * An unknown id gives an empty path instead of an error.
   */
  getIconById(id: number): string {
    const item = this.getData(id);
    return item ? `Atlas/Item/${item.icon}` : '';
  }

  private findFabaoKinds(): ReadonlyMap<number, ItemData> {
    const kinds = new Map<number, ItemData>();
    for (const row of this.list) {
      // Table order decides: later rows of the same kind are skipped.
      if (row.type === ItemType.Fabao && !kinds.has(row.kind)) kinds.set(row.kind, row);
    }
    return kinds;
  }
}
