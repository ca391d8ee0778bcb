import { AbsConfig } from '#core/Config/AbsConfig';
import { AttrData } from './Item/AttrData';

/** The names and icons of the battle attributes. */
export class AttrCfg extends AbsConfig<AttrData> {
  static get ins(): AttrCfg {
    return AttrCfg.only(AttrCfg, AttrData);
  }

  /** The attributes that are shown, in their order. */
  readonly shownRows = this.list.filter(row => row.show === 1).sort((a, b) => a.id - b.id);
  private readonly shown = new Map(this.shownRows.map(row => [row.attr, row]));

  /** How a battle attribute is shown; null if it is not. */
  getShowAttrData(attr: string): AttrData | null {
    return this.shown.get(attr) ?? null;
  }
}
