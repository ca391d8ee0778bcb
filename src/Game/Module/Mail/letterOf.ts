import { StrUtils } from '#core/Utils/StrUtils';
import { say } from '#core/Utils/say';
import { escapeMarkup } from '#engine/Text/markup';
import { MailCfg } from '../../Config/MailCfg';
import type { MailInfo } from '../../Protocol/Mail';

/** The words of a mail: its own, or those of the game's letters. The text has markup, but for what was filled in. */
export function letterOf({ sid, ti, ct, pl }: MailInfo): { title: string; text: string } {
  if (!sid) return { title: say(ti), text: say(ct) };
  const letter = MailCfg.ins.getMailById(sid);
  const values = Object.entries(pl ?? {}).map(([key, value]) => [key, escapeMarkup(String(value))]);
  return {
    title: letter?.title ?? '',
    text: StrUtils.replaceByParam(letter?.context ?? '', Object.fromEntries(values)),
  };
}
