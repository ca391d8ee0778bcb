import { seededRandom } from '#engine/Math/seededRandom';
import { ArenaCfg } from '#game/Config/ArenaCfg';
import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { HeadCfg } from '#game/Config/HeadCfg';
import type { ArenaRobotData } from '#game/Config/Item/ArenaRobotData';
import { PetCfg } from '#game/Config/PetCfg';
import { BagType } from '#game/Protocol/Bag';
import type { RoleRecord } from '#game/Protocol/Battle';
import type { FabaoSlotState } from '#game/Protocol/Hero';
import { asWord } from '../../world/tongues';
import { randomParts } from '../role';

/**
 * The arena's crowd. It is not stored: the opponent and the points of a rank are calculated from the rank, so that the
 * ladder is long and the same for everybody.
 */

/** The number of ranks, and the points of the first. */
export const RANKS = 8000;
const TOP = 5000;
/** The role ids of the crowd are this plus the rank. */
export const CROWD_RID = 5_000_000;

const SLOTS = [1, 2, 3, 4, 5, 6] as const;
const NEEDED_FOR_PET = 1;
/** The first item id of equipment; the others follow by kind and quality. */
const EQUIPMENT = 60_000;

/** The points decrease fast near the top, and slowly farther down. */
export function pointsAt(rank: number): number {
  return Math.max(Math.floor(TOP * (1 - Math.log(rank) / Math.log(RANKS))), 0);
}

/** How many of the crowd rank above somebody with these points. Those with equal points do. */
export function crowdAbove(points: number): number {
  return Math.min(Math.floor(RANKS ** (1 - points / TOP)), RANKS);
}

/** The current grade of somebody with these points. */
export function gradeAt(points: number): number {
  const grades = ArenaCfg.ins.list;
  return (grades.find(({ ap }) => points < ap) ?? grades.at(-1)!).grade;
}

/** The rank of a member of the crowd; null for anybody else. */
export function rankOfMember(rid: number): number | null {
  const rank = rid - CROWD_RID;
  return rank >= 1 && rank <= RANKS ? rank : null;
}

/** The opponent on a rank, as strong as the last computer opponent with fewer points. */
export function memberAt(rank: number, serverId: number): RoleRecord {
  const random = seededRandom(rank);
  const robots = ArenaRobotCfg.ins.list;
  const robot = robots.findLast(({ ap }) => ap! <= pointsAt(rank)) ?? robots[0];
  const isNamed = crowdAbove(robot.ap!) === rank;
  const heads = HeadCfg.ins.list;
  const skins = [...FashionCfg.ins.skins.keys()];
  const skin = skins[Math.floor(random() * skins.length)];
  return {
    robot: robot.opr!,
    rid: CROWD_RID + rank,
    name: (isNamed ? [robot.name!] : randomParts(random)).map(asWord).join(''),
    head: isNamed ? robot.head! : heads[Math.floor(random() * heads.length)].id,
    si: serverId,
    rsi: serverId,
    lv: robot.level!,
    chapter: robot.chapter!,
    fashion: { id: skin, l: [{ id: skin, lv: 1 }] },
    ...equipmentOf(robot),
  };
}

/** The cards and equipment of a computer opponent. */
export function equipmentOf(robot: ArenaRobotData) {
  const cards = SLOTS.map(slot => ({ slot, card: robot[`card${slot}`] ?? [] }));
  return {
    card: cards.filter(({ card }) => card.length > 0).map(({ slot, card: [id, lv] }) => ({ id, lv, slot })),
    fabao: SLOTS.map(kind => placeOf(kind, robot)),
    artifact: pairsOf(robot.artifact).map(([aid, lv]) => ({
      aid,
      lv,
      stage: ArtifactCfg.ins.getDataByLevel(aid, lv)!.stageLimit,
    })),
    formation: pairsOf(robot.formation).map(([fid, lv]) => ({
      fid,
      lv,
      stage: FormationCfg.ins.getDataByLevel(fid, lv)!.stageLimit,
    })),
    pet: pairsOf(robot.pet).map(([pid, lv], index) => ({
      pid,
      lv,
      stage: Math.max(PetCfg.ins.getDataByLevel(pid, lv)!.stageLimit, NEEDED_FOR_PET),
      slot: index + 1,
    })),
  };
}

/** A place for equipment, with the piece that is worn there. */
function placeOf(kind: number, { fabao = [], level }: ArenaRobotData): FabaoSlotState {
  const [slv = 0, quality = 0] = fabao;
  if (quality === 0) return { slv };
  const sid = EQUIPMENT + 10 * kind + quality;
  return { slv, item: { id: sid, sid, c: 1, t: BagType.Worn, ext: { lv: level! } } };
}

function pairsOf(values: readonly number[] = []): [id: number, level: number][] {
  return values.flatMap((id, index) => (index % 2 === 0 ? [[id, values[index + 1]]] : []));
}
