import { ClassUtils } from '#core/Utils/ClassUtils';
import { SoulCardMrg } from '../Manager/SoulCardMrg';
import type { BattleScene } from '../Scene/BattleScene';
import type { BattleUnit } from './BattleUnit';

/** The running battle, as far as records and managers need it. */
export const runningBattle = {
  get chapterType(): number {
    return SoulCardMrg.ins.chapter?.type ?? 0;
  },

  /** Looked up by its name: the scene depends on the records, and is loaded after them. */
  get scene(): BattleScene | null {
    return ClassUtils.getClassByName<typeof BattleScene>('BattleScene')?.ins ?? null;
  },

  get actors(): readonly BattleUnit[] {
    return runningBattle.scene?.actors ?? [];
  },
};
