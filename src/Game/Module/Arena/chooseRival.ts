import { UIMrg } from '#core/Manager/UIMrg';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { SceneMrg } from '../../Manager/SceneMrg';

export const ARENA_CHAPTER = 6001;

/** Shows rivals to a player who can pay for a fight. */
export function chooseRival(grade: number): void {
  const chapter = ChapterCfg.ins.getData(ARENA_CHAPTER);
  if (SceneMrg.ins.checkFbCost(chapter, true)) UIMrg.show('ArenaMatchingPanel', grade);
}
