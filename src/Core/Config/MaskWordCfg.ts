/** The words that players may not use in names and messages. */
export class MaskWordCfg {
  private static instance: MaskWordCfg | null = null;

  static get ins(): MaskWordCfg {
    MaskWordCfg.instance ??= new MaskWordCfg();
    return MaskWordCfg.instance;
  }

  private readonly words: string[] = [];

  /** Adds the words of a list, separated by line breaks or "、". */
  init(text: string): void {
    const words = text.split(/[\n、]/).map(word => word.trim());
    this.words.push(...words.filter(word => word !== ''));
  }

  isExistMaskWord(text: string): boolean {
    return this.words.some(word => text.includes(word));
  }
}
