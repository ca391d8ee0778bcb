import { ChapterRoundCfg } from '../../../Config/ChapterRoundCfg';
import type { ChapterData } from '../../../Config/Item/ChapterData';

/** Atlases that any battle may need at any moment: signs, units, shots, and the soul cards. */
const ALWAYS = ['Model/Tower', 'Model/Skill', 'Model/Effect', 'Atlas/Battle', 'Atlas/SoulCard', 'Atlas/Attr'];

/** The atlases that a battle in this chapter needs at hand. */
export function battlePictures({ id }: ChapterData): string[] {
  const monsters = ChapterRoundCfg.ins.getMonsterDataListByChapter(id);
  return [...ALWAYS, ...monsters.flatMap(monster => (monster ? [`Model/Monster/${monster.model}`] : []))];
}
