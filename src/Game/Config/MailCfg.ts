import { AbsConfig } from '#core/Config/AbsConfig';
import { LangCfg } from '#core/Config/LangCfg';
import { MailData } from './Item/MailData';

/** The letters of the game. */
export class MailCfg extends AbsConfig<MailData> {
  static get ins(): MailCfg {
    return MailCfg.only(MailCfg, MailData);
  }

  /** In the player's language if possible, otherwise in the first one available. */
  getMailById(mailId: number): MailData | null {
    const letters = this.list.filter(row => row.mailId === mailId);
    return letters.find(({ language }) => LangCfg.isLang(language!)) ?? letters[0] ?? null;
  }
}
