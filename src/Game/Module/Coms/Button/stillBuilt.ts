import { LangCfg } from '#core/Config/LangCfg';

const SENTENCE = 200211;

/** What players read where a feature is still to come. */
export function stillBuilt(feature: string): string {
  return LangCfg.ins.getContent(SENTENCE, { name: feature });
}
