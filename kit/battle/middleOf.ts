import type { Vec2 } from '#engine/Math/Vec2';
import type { GridItemCom } from '#game/Module/Battle/Com/GridItemCom';
import { centreOf } from '#game/Utils/centreOf';

/** The middle of some cells, in window coordinates. */
export function middleOf(...cells: readonly GridItemCom[]): Vec2 {
  return centreOf(cells.map(({ view }) => view.toWorld()));
}
