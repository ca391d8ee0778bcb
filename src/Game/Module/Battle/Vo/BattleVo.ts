import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { SavedBattle } from '../../../Manager/SettingMrg';

export enum BattleVoType {
  New = 1,
  /** One that was cut off is taken up again. */
  Resumed = 2,
}

/** The battle to open. */
export type BattleVo =
  | { readonly data: ChapterData; readonly type: BattleVoType.New }
  | { readonly data: SavedBattle; readonly type: BattleVoType.Resumed };
