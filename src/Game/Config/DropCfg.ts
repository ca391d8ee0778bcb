import { AbsConfig } from '#core/Config/AbsConfig';
import { DropData } from './Item/DropData';

/** The possible contents of boxes. */
export class DropCfg extends AbsConfig<DropData> {
  static get ins(): DropCfg {
    return DropCfg.only(DropCfg, DropData);
  }
}
