import { UIMrg } from '#core/Manager/UIMrg';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ChapterId } from '../../Config/Ids/ChapterId';
import { SceneMrg } from '../../Manager/SceneMrg';

/** Shows rivals to a player who can pay for a fight. */
export function chooseRival(grade: number): void {
  const chapter = ChapterCfg.ins.getData(ChapterId.Arena);
  if (SceneMrg.ins.checkFbCost(chapter, true)) UIMrg.show('ArenaMatchingPanel', grade);
}
