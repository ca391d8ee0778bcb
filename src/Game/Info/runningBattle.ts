import { ClassUtils } from '#core/Utils/ClassUtils';
import { SoulCardMrg } from '../Manager/SoulCardMrg';
import type { BattleScene } from '../Scene/BattleScene';
import type { BattleUnit } from './BattleUnit';

/** The battle that is going on, as far as records and managers need to see it. */
export const runningBattle = {
  get chapterType(): number {
    return SoulCardMrg.ins.chapter?.type ?? 0;
  },

  /** Found by its name: its units are made of records, and load after them. */
  get scene(): BattleScene | null {
    return ClassUtils.getClassByName<typeof BattleScene>('BattleScene')?.ins ?? null;
  },

  get actors(): readonly BattleUnit[] {
    return runningBattle.scene?.actors ?? [];
  },
};
