/*
 * Binds the name part rows to the base class; choosing and joining parts is left to callers.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { RandNameData } from './Item/RandNameData';

/** The parts of random names. */
export class RandNameCfg extends AbsConfig<RandNameData> {
  static get ins(): RandNameCfg {
    return RandNameCfg.only(RandNameCfg, RandNameData);
  }
}
