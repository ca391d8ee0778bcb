import { ActorType } from '#core/Actor/ActorType';
import { PathType } from '../../../Utils/AStar';
import type { BattleBoard } from './BattleBoard';

/** Finds the monsters' ways anew and marks the cards that bar them. Returns the teams whose way is barred. */
export function markPaths({ grid, scene }: BattleBoard): Set<number> {
  scene.buildPaths();
  for (const { tower } of grid.flat()) tower?.showKulutou(false);
  const blocked = new Set<number>();
  for (const { type, path } of scene.paths) {
    if (type !== PathType.Everything) continue;
    for (const { tower, team } of path) {
      if (tower?.type !== ActorType.Card) continue;
      tower.showKulutou(true);
      blocked.add(team);
    }
  }
  return blocked;
}
