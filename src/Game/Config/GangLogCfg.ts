import { AbsConfig } from '#core/Config/AbsConfig';
import { GangLogData } from './Item/GangLogData';

/** The lines of the guilds' logs. */
export class GangLogCfg extends AbsConfig<GangLogData> {
  static get ins(): GangLogCfg {
    return GangLogCfg.only(GangLogCfg, GangLogData);
  }

  getLogById(logId: number): GangLogData | null {
    return this.list.find(row => row.logId === logId) ?? null;
  }
}
