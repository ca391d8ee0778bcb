import { CfgTextData } from './Analysis/CfgTextData';
import { FixedTextData } from './FixedTextData';

/** The texts that stand in views and code with their Chinese wording. Who plays in Chinese never has them read. */
export class FixedTexts {
  constructor(private readonly table: string) {}

  /** The translations into a language by their wording; null for the language of the wording. */
  in(column: 'zh_cn' | 'zh_tw' | 'en' | null): ReadonlyMap<string, string> | null {
    if (!column || column === 'zh_cn' || !this.table) return null;
    const { children } = new CfgTextData(this.table, Object.keys(FixedTextData.columns));
    const rows = children.map(values => new FixedTextData(values)).filter(row => row[column] !== '');
    return new Map(rows.map(row => [row.zh_cn, row[column]]));
  }
}
