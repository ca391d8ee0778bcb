import { ChapterRoundCfg } from '../../../Config/ChapterRoundCfg';
import type { ChapterData } from '../../../Config/Item/ChapterData';

/** Atlases of what any battle can show at any moment: its signs, the fighters, what flies, and the choice after a wave. */
const ALWAYS = ['Model/Tower', 'Model/Skill', 'Model/Effect', 'Atlas/Battle', 'Atlas/SoulCard', 'Atlas/Attr'];

/** The atlases that a battle in this chapter needs at hand. */
export function battlePictures({ id }: ChapterData): string[] {
  const monsters = ChapterRoundCfg.ins.getMonsterDataListByChapter(id);
  return [...ALWAYS, ...monsters.flatMap(monster => (monster ? [`Model/Monster/${monster.model}`] : []))];
}
