import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import type { RoleRecord } from '#game/Protocol/Battle';
import type { RoleBrief } from '#game/Protocol/Friend';
import { type Clock, HOUR } from '../../world/Clock';
import { equipmentOf, memberAt, rankOfMember } from '../battle/ladder';
import { ODD_PEOPLE } from './oddPeople';

/** Somebody who lives in the game without a player: a friend, a fellow of the guild, a partner for co-op. */
export interface Inhabitant extends RoleBrief {
  /** The king's skin. */
  fashion: number;
}

const FIRST_RID = 1_000_001;
/** The server of the crowd. */
const HOME = 1;

/** Name, head, server and main chapter. The first is away for good. */
const PEOPLE: readonly (readonly [name: string, head: number, server: number, chapter: number])[] = [
  ['退休老国王', 1, 1, 12],
  ['城门口老王', 3, 1, 4],
  ['果冻过敏', 2, 1, 3],
  ['今天吃烤蘑菇', 6, 2, 5],
  ['会计哥布林', 3, 2, 7],
  ['弓箭手小满', 102, 1, 6],
  ['沉默的稻草人', 7, 1, 8],
  ['不许摸我的龙', 126, 2, 11],
  ['月亮面包房', 109, 1, 5],
  ['第八次搬家', 9, 8, 6],
  ['粗嗓门大叔', 103, 1, 9],
  ['雪球越滚越大', 108, 2, 10],
  ['蓝莓炮手', 105, 1, 7],
  ['午睡协会会长', 5, 1, 9],
  ['铁匠家的猫', 4, 2, 4],
  ['迷路的占星师', 121, 1, 8],
  ['三勺糖', 110, 8, 3],
  ['河边钓海怪', 9, 1, 10],
  ['锅盖骑士', 103, 2, 5],
  ['雷雨天别出门', 115, 1, 11],
  ['借我一块砖', 125, 1, 6],
  ['女巫扫帚店', 112, 2, 7],
  ['半夜磨斧头', 118, 1, 12],
  ['西瓜守卫队', 6, 1, 4],
  ['骨头汤要热的', 8, 2, 9],
  ['唱歌跑调', 114, 1, 5],
  ['回旋镖没回来', 119, 8, 8],
  ['养狼专业户', 120, 1, 10],
  ['塔楼看门人', 124, 1, 7],
  ['薄荷味幽灵', 5, 2, 3],
  ['南瓜车司机', 107, 1, 6],
  ['国库钥匙丢了', 1, 1, 8],
  ['一拳一个木桩', 104, 2, 11],
  ['慢吞吞石头龟', 125, 1, 4],
  ['龙也要写作业', 126, 1, 9],
  ['夜班萤火虫', 113, 8, 5],
  ['厨房禁止施法', 127, 1, 10],
  ['掉进坑里了', 106, 2, 3],
  ['老实人阿忠', 116, 1, 6],
  ['帽子比人高', 122, 1, 7],
];

/** Hours of a day in which they are awake. Each gets up at another time. */
const AWAKE = 16;
const RETIREMENT = 30 * 24 * HOUR;

export const AWAY_FOR_GOOD = FIRST_RID;
/** Role ids of the odd people begin here. */
export const ODD_RID = FIRST_RID + 1000;

/** Those with a name of their own. The crowd of the arena lives here too. */
export function namedInhabitants(): Inhabitant[] {
  return PEOPLE.map((_, index) => named(index));
}

export function findInhabitant(rid: number): Inhabitant | null {
  if (PEOPLE[rid - FIRST_RID]) return named(rid - FIRST_RID);
  const odd = ODD_PEOPLE[rid - ODD_RID];
  if (odd) return { ...named(rid - ODD_RID), rid, name: odd[0] };
  const rank = rankOfMember(rid);
  if (!rank) return null;
  const { si, head, name, chapter, fashion } = memberAt(rank, HOME);
  return { rid, si, head, name, chapter, fashion: fashion.id };
}

export function isInhabitant(rid: number): boolean {
  return rid >= FIRST_RID;
}

/** When an inhabitant went offline; 0 while it is online. */
export function inhabitantAwaySince(rid: number, clock: Clock): number {
  const now = clock.now();
  if (rid === AWAY_FOR_GOOD) return now - RETIREMENT;
  const gotUp = (rid * 7) % 24;
  const time = new Date(now);
  const upFor = (time.getHours() + time.getMinutes() / 60 - gotUp + 24) % 24;
  return upFor < AWAKE ? 0 : Math.floor(now - (upFor - AWAKE) * HOUR);
}

/** An inhabitant as others meet it in a battle: as strong as a computer opponent who has come as far. */
export function fighterOf({ fashion, ...brief }: Inhabitant): RoleRecord {
  const robots = ArenaRobotCfg.ins.list;
  const robot = robots.findLast(({ chapter }) => chapter! <= brief.chapter) ?? robots[0];
  return {
    ...{ ...brief, robot: 0, rsi: brief.si, lv: robot.level! },
    fashion: { id: fashion, l: [{ id: fashion, lv: 1 }] },
    ...equipmentOf(robot),
  };
}

function named(index: number): Inhabitant {
  const [name, head, si, chapter] = PEOPLE[index];
  const skins = [...FashionCfg.ins.skins.keys()];
  return { rid: FIRST_RID + index, si, head, name, chapter, fashion: skins[index % skins.length] };
}
