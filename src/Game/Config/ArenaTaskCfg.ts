/*
 * Groups the task rows by type once, at construction, and answers lookups from those groups.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { ArenaTaskData } from './Item/ArenaTaskData';

/** The tasks of the arena. */
export class ArenaTaskCfg extends AbsConfig<ArenaTaskData> {
  static get ins(): ArenaTaskCfg {
    return ArenaTaskCfg.only(ArenaTaskCfg, ArenaTaskData);
  }

  private readonly types = this.groupBy(row => row.type);

  /**
   * An unknown type gives null, not an empty list.
   */
  getDatasByType(type: number): readonly ArenaTaskData[] | null {
    return this.types.get(type) ?? null;
  }
}
