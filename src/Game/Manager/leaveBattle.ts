import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { ChapterType } from '../Config/Ids/ChapterType';
import { GangMrg } from './GangMrg';

/** The screen from which a battle was entered. Those of the main story begin on the home screen itself. */
const ENTRANCES: Partial<Record<ChapterType, PanelName>> = {
  [ChapterType.Coop]: 'JointPanel',
  [ChapterType.Vault]: 'DungeonInfoPanel',
  [ChapterType.Forge]: 'DungeonInfoPanel',
  [ChapterType.Arena]: 'ArenaPanel',
  [ChapterType.Starfall]: 'DungeonInfoPanel',
  [ChapterType.Garden]: 'DungeonInfoPanel',
  [ChapterType.GuildBoss]: 'GangBossPanel',
};

/** Brings the player back to where a battle was entered. The main screen takes the place of the battle's. */
export function leaveBattle(type: ChapterType): void {
  UIMrg.show('MainPanel');
  UIMrg.show('ChapterPanel');
  const entrance = ENTRANCES[type];
  // Players who were expelled meanwhile cannot return to the guild's.
  if (entrance && (type !== ChapterType.GuildBoss || GangMrg.ins.isMember)) UIMrg.show(entrance);
}
