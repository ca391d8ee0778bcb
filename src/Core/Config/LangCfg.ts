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

  /** Loads the texts, which are needed before all other tables. Calls back even if that fails. */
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

  /** Sets the language. If it has changed, everything on the screen redraws its texts. */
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

  /** The text with this id, in simplified Chinese if the language lacks it; "" if there is none. */
  getContent(id: number, params: Params | null = null): string {
    const row = this.getData(id);
    if (!row) return '';
    const text = (LangCfg.column && row[LangCfg.column]) || row[WORDING];
    return StrUtils.replaceByParam(text, params);
  }

  /** The text for an id in a table row; if the language lacks it, the row's own text (`fallback`). */
  getConfContent(id: number, fallback = ''): string {
    return (LangCfg.column && this.getData(id)?.[LangCfg.column]) || fallback;
  }

  /** Chinese gives the price to pay in tenths, English in per cent. */
  getDiscountStr(discount: number): string {
    return this.getContent(DISCOUNT, { n: LangCfg.isLang(LanguageEnum.English) ? discount * 10 : discount });
  }
}
