import { UIComponent } from '#core/UI/UIComponent';
import { AttrCfg } from '../../../Config/AttrCfg';
import { BattleCfg } from '../../../Config/BattleCfg';
import type { AttrData } from '../../../Config/Item/AttrData';
import type { BattleData } from '../../../Config/Item/BattleData';
import type { Attr } from '../../../Info/Attr';
import { AttributeCom } from './AttributeCom';
import { valueOf } from './valueOf';

/** A table row with attributes, or battle attributes. */
type Attributes = object;

/** What the list reads of a card in a battle. */
interface CardInBattle {
  readonly attr: Attr;
  readonly info: { readonly battleData: BattleData };
}

/** The attributes of a record that are not zero, and what becomes of them with the next step. */
export class AttributeContainer extends UIComponent {
  private readonly lines = this.rows('uiAttributeItem', AttributeCom);
  private keys: readonly string[] | null = null;

  static getAttrName(attr: string): AttrData | null {
    return attr ? AttrCfg.ins.getShowAttrData(attr) : null;
  }

  /** Lists these fields only; null for all. */
  setKeys(keys: readonly string[] | null): void {
    this.keys = keys;
  }

  setData(record: Attributes, next: Attributes | null = null): void {
    this.draw(record, next, attr => (next ? valueOf(next, attr) : undefined));
  }

  /** The same for a card in a battle, whose boosts it keeps when it goes up a level. */
  setActor({ attr: current, info: { battleData } }: CardInBattle): void {
    const next = BattleCfg.ins.getDataByLevel(battleData.cardId, battleData.level + 1);
    this.draw(current, next, attr =>
      next ? valueOf(next, attr) - valueOf(battleData, attr) + valueOf(current, attr) : undefined,
    );
  }

  protected override onDestroy(): void {
    super.clear();
    super.onDestroy();
  }

  /** Forgets the values, so that others come without a pulse. The listeners stay. */
  override clear(): void {
    for (const item of this.lines.items) item.clear();
  }

  private draw(
    record: Attributes,
    next: Attributes | null,
    nextOf: (attr: string) => number | undefined,
  ): void {
    const rows = AttrCfg.ins.shownRows.filter(
      ({ attr }) =>
        (this.keys?.includes(attr) ?? true) &&
        (valueOf(record, attr) !== 0 || (next && valueOf(next, attr) !== 0)),
    );
    this.lines.setCount(rows.length).forEach((item, index) => {
      const row = rows[index];
      item.setAttrData(row, valueOf(record, row.attr), nextOf(row.attr));
    });
  }
}
