/*
 * Turns a log entry into a sentence by filling the template of its log id with the entry's
 * parameters, and dates it.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { StrUtils } from '#core/Utils/StrUtils';
import { say } from '#core/Utils/say';
import { escapeMarkup } from '#engine/Text/markup';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { GangLogCfg } from '../../../../Config/GangLogCfg';
import type { GangLogEntry } from '../../../../Protocol/Gang';

/** Something that has happened in the guild. */
export class GangLogItemCom extends UIComponent {
  setData({ log, p, ts }: GangLogEntry): void {
    // A job is translated before it is escaped. Escaping matters because the text is parsed as
    // markup: a name holding <b> would otherwise change the line's look.
    const names = Object.entries(p).map(([name, value]) => {
      const words = String(value);
      return [name, escapeMarkup(name === 'job' ? say(words) : words)];
    });
    // An unknown log id gives an empty template, leaving just the date.
    const template = GangLogCfg.ins.getLogById(log)?.context ?? '';
    const text = StrUtils.replaceByParam(template, Object.fromEntries(names));
    this.part(RichText, 'txtDesc').text = `<b>${text}</b>`;
    this.part(Label, 'txtTime').text = DateTimeUtils.getYMD(ts);
  }
}
