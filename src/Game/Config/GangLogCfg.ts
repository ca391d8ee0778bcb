import { AbsConfig } from '#core/Config/AbsConfig';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { GangLogData } from './Item/GangLogData';

/** The lines of the guilds' logs. */
export class GangLogCfg extends AbsConfig<GangLogData> {
  static get ins(): GangLogCfg {
    return GangLogCfg.only(GangLogCfg, GangLogData);
  }

  /** In the player's language, where the table has it. */
  getLogById(logId: number): GangLogData | null {
    const rows = this.list.filter(row => row.logId === logId);
    return rows.find(({ language }) => LangCfg.isLang(language ?? LanguageEnum.Chinese)) ?? rows[0] ?? null;
  }
}
