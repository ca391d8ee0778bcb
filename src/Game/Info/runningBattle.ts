import { UIMrg } from '#core/Manager/UIMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { BattleUnit } from './BattleUnit';

/** The parts of the battle that its records ask, found by their registered names. */
interface BattleSceneClass {
  readonly ins: { readonly actors: readonly BattleUnit[] } | null;
}

interface SoulCardMrgClass {
  readonly ins: { readonly chapter: { readonly type: number } | null };
}

/** The battle that is going on, as far as records need to see it. */
export const runningBattle = {
  get chapterType(): number {
    return classOf<SoulCardMrgClass>('SoulCardMrg')?.ins.chapter?.type ?? 0;
  },

  get actors(): readonly BattleUnit[] {
    return classOf<BattleSceneClass>('BattleScene')?.ins?.actors ?? [];
  },

  getHero(isOwn: boolean): BattleUnit | null {
    const panel = UIMrg.getPanelByName('BattlePanel');
    return (isOwn ? panel?.getSelfHero() : panel?.getEnemyHero()) ?? null;
  },
};

function classOf<T>(name: string): T | null {
  return ClassUtils.getClassByName(name) as T | null;
}
