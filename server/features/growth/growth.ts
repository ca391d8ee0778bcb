import type { ItemAmount } from '#game/Info/ItemAmount';
import type { Call } from '../../world/Call';
import { refuse } from '../../world/Refusal';

/** The level and stage of a weapon, a star chart or a pet. */
export interface Growth {
  lv: number;
  stage: number;
}

/** What a role owns of a kind, by id. */
export type Owned<T extends Growth = Growth> = Record<number, T>;

interface LevelTable {
  getDataByLevel(id: number, level: number): { stageLimit: number; costChip: ItemAmount } | null;
}

interface StageTable {
  getDataByStage(id: number, stage: number): { levelLimit?: number; costChip: ItemAmount } | null;
}

/** The growth of a thing. Its level is 0 until it is owned. */
export function growthIn(owned: Readonly<Owned>, id: number): Growth {
  return owned[id] ?? { lv: 0, stage: 0 };
}

/** Limits a level and stage to those that the thing can reach. */
export function limited(
  { lv, stage }: Growth,
  levels: readonly { level: number }[],
  stages: readonly { stage: number }[],
): Growth {
  return {
    lv: Math.min(lv, Math.max(...levels.map(row => row.level))),
    stage: Math.min(stage, Math.max(...stages.map(row => row.stage))),
  };
}

/** Raises a thing by a level. The first level unlocks it. */
export function raiseLevel(call: Call, table: LevelTable, owned: Owned, id: number): Growth {
  const growth = growthIn(owned, id);
  const row = table.getDataByLevel(id, growth.lv);
  if (!row) return refuse('没有这个目标');
  const next = table.getDataByLevel(id, growth.lv + 1) ?? refuse('已经满级');
  if (next.stageLimit > growth.stage) refuse('请先升阶');
  call.purse.spend(row.costChip);
  growth.lv++;
  owned[id] = growth;
  return growth;
}

export function raiseStage(call: Call, table: StageTable, owned: Owned, id: number): Growth {
  const growth = owned[id] ?? refuse('尚未激活');
  const next = table.getDataByStage(id, growth.stage + 1) ?? refuse('已经满阶');
  if (growth.lv < (next.levelLimit ?? 0)) refuse('等级不足');
  call.purse.spend(next.costChip);
  growth.stage++;
  return growth;
}
