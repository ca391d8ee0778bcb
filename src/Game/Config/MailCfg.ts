import { AbsConfig } from '#core/Config/AbsConfig';
import { MailData } from './Item/MailData';

/** The letters of the game. */
export class MailCfg extends AbsConfig<MailData> {
  static get ins(): MailCfg {
    return MailCfg.only(MailCfg, MailData);
  }

  getMailById(mailId: number): MailData | null {
    return this.list.find(row => row.mailId === mailId) ?? null;
  }
}
