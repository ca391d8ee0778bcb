import { AbsConfig } from '#core/Config/AbsConfig';
import { DropData } from './Item/DropData';

/** What boxes can hold. */
export class DropCfg extends AbsConfig<DropData> {
  static get ins(): DropCfg {
    return DropCfg.only(DropCfg, DropData);
  }
}
