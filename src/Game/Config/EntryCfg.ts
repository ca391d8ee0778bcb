import { AbsConfig } from '#core/Config/AbsConfig';
import { EntryData } from './Item/EntryData';

/** The gifts that equipment, slots and stages grant. */
export class EntryCfg extends AbsConfig<EntryData> {
  static get ins(): EntryCfg {
    return EntryCfg.only(EntryCfg, EntryData);
  }
}
