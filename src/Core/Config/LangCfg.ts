import { assets } from '#engine/Assets/assets';
import { translation } from '#engine/Text/translation';
import { GlobalEvent } from '../Base/GlobalEvent';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { Logger } from '../Base/Logger';
import { LanguageEnum } from '../LanguageEnum';
import { type Params, StrUtils } from '../Utils/StrUtils';
import { AbsConfig } from './AbsConfig';
import { FixedTextData } from './FixedTextData';
import { FixedTexts } from './FixedTexts';
import { LangData } from './LangData';
import { columnOf, LANGUAGES, type LangColumn, WORDING } from './languages';
import { ZlipPacket } from './ZlipPacket';

const DISCOUNT = 1040;

/** The game's texts in the player's language. Texts may hold placeholders as "{n}". */
export class LangCfg extends AbsConfig<LangData> {
  private static loaded: LangCfg | null = null;
  private static fixed: FixedTexts | null = null;
  private static column: LangColumn | null = null;

  static get ins(): LangCfg {
    return LangCfg.loaded ?? LangCfg.only(LangCfg, LangData);
  }

  /** Loads the texts, which come before all other tables, and calls back whether or not there are any. */
  static init(callback: () => void): void {
    assets.load('bytes', 'Config/lang', (_error, bytes) => {
      if (bytes) LangCfg.open(bytes);
      callback();
    });
  }

  private static open(bytes: Uint8Array): void {
    try {
      const packet = new ZlipPacket(bytes);
      LangCfg.loaded = new LangCfg(LangData, packet.readString(LangData.cfgFile));
      LangCfg.fixed = new FixedTexts(packet.readString(FixedTextData.cfgFile));
    } catch (error) {
      Logger.error('Lang', error);
    }
  }

  /** Chooses the language; everything shown redraws its texts when it is another one. */
  static setLang(language: LanguageEnum): void {
    const column = columnOf(language);
    if (column === LangCfg.column) return;
    LangCfg.column = column;
    translation.use(LangCfg.fixed?.in(column, LangCfg.ins.list) ?? null);
    GlobalEventMrg.emit(GlobalEvent.LangChanged);
  }

  static get language(): LanguageEnum {
    return LANGUAGES.find(LangCfg.isLang) ?? LanguageEnum.Chinese;
  }

  static isLang(language: LanguageEnum): boolean {
    return LangCfg.column === columnOf(language);
  }

  /** The text of an id, in simplified Chinese where the language lacks it; "" when there is none. */
  getContent(id: number, params: Params | null = null): string {
    const row = this.getData(id);
    if (!row) return '';
    const text = (LangCfg.column && row[LangCfg.column]) || row[WORDING];
    return StrUtils.replaceByParam(text, params);
  }

  /** The text of an id that a table row names; where the language lacks it, the row's own text. */
  getConfContent(id: number, fallback = ''): string {
    return (LangCfg.column && this.getData(id)?.[LangCfg.column]) || fallback;
  }

  /** Chinese counts what is left to pay in tenths, English in per cent. */
  getDiscountStr(discount: number): string {
    return this.getContent(DISCOUNT, { n: LangCfg.isLang(LanguageEnum.English) ? discount * 10 : discount });
  }
}
