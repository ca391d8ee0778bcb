import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { ChapterData } from '#game/Config/Item/ChapterData';
import { BagType } from '#game/Protocol/Bag';
import { GangJob } from '#game/Protocol/Gang';
import type { Role } from '../../../server/world/Role';
import type { World } from '../../../server/world/World';
import { CHARTS, growthAt, heroesAt, WEAPONS } from './plan';

const KINDS = [1, 2, 3, 4, 5, 6];
const SKINS = [101, 102, 103];
/** Enough for any entry. */
const PLENTY = 10_000;

/**
 * Gives a role exactly the growth that the plan assumes for a chapter. `stand` is the main chapter that it has reached,
 * which determines the number of slots for heroes.
 */
export function grow(role: Role, chapter: number, stand: number, world: World): void {
  const plan = growthAt(chapter);
  const treasures = (table: LevelTable, ids: readonly number[]) =>
    Object.fromEntries(
      ids.map(id => [id, { lv: plan.treasure, stage: table.getDataByLevel(id, plan.treasure)!.stageLimit }]),
    );
  role.cards = heroesAt(stand).map((id, index) => ({ id, lv: plan.card, slot: index + 1 }));
  role.king = {
    lv: plan.king,
    weapons: treasures(ArtifactCfg.ins, WEAPONS),
    charts: treasures(FormationCfg.ins, CHARTS),
    // Few players have every skin.
    skins: Object.fromEntries(SKINS.slice(0, Math.ceil(chapter / 4)).map(id => [id, Math.max(plan.skin, 1)])),
    skin: SKINS[0],
  };
  role.equipmentSlots = KINDS.map(() => plan.slot);
  dress(role, chapter, world);
}

/** Opens a chapter for a role that has reached `stand` in the main story, and gives it the price of an entry. */
export function open(role: Role, { id, type, cost }: ChapterData, stand: number, world: World): void {
  role.power.v = PLENTY;
  joinGuild(role, world);
  for (const state of role.progress.types) {
    if (state.t === ChapterType.Main) Object.assign(state, { sid: stand, pid: stand - 1 });
    else if (state.t === type) Object.assign(state, { sid: id, times: 0 });
  }
  world.happen(role, ({ purse }) => purse.grant(cost, { quiet: true }));
}

function joinGuild({ rid, guild }: Role, { common }: World): void {
  const [{ gid, members }] = common.guilds;
  if (guild.gid === gid) return;
  guild.gid = gid;
  members.push({ rid, job: GangJob.Member, wcb: 0 });
}

interface LevelTable {
  getDataByLevel(id: number, level: number): { stageLimit: number } | null;
}

/** Equipment is won in co-op, so what is worn depends on the progress. */
function dress(role: Role, chapter: number, world: World): void {
  const { belongings } = role;
  belongings.bag = belongings.bag.filter(({ t }) => t !== BagType.Worn);
  if (chapter < 4) return;
  const quality = chapter < 6 ? 2 : chapter < 9 ? 3 : 4;
  const pieces = KINDS.map(kind => 60000 + 10 * kind + quality);
  const known = new Set(belongings.bag);
  world.happen(role, ({ purse }) =>
    purse.grant(
      pieces.map(id => [id, 1]),
      { quiet: true },
    ),
  );
  for (const item of belongings.bag) if (!known.has(item)) item.t = BagType.Worn;
}
