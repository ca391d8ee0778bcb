/*
 * Ties the monster rows to the lookups inherited from the base class.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { MonsterData } from './Item/MonsterData';

/** The monsters. */
export class MonsterCfg extends AbsConfig<MonsterData> {
  static get ins(): MonsterCfg {
    return MonsterCfg.only(MonsterCfg, MonsterData);
  }
}
