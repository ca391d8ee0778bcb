import { ArenaRobotCfg } from '#game/Config/ArenaRobotCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import type { RoleRecord } from '#game/Protocol/Battle';
import type { RoleBrief } from '#game/Protocol/Friend';
import { type Clock, HOUR } from '../../world/Clock';
import { word } from '../../world/tongues';
import { equipmentOf, memberAt, rankOfMember } from '../battle/ladder';
import { ODD_PEOPLE } from './oddPeople';

/** A computer-controlled character who acts like a player: a friend, a member of the guild, or a partner for co-op. */
export interface Inhabitant extends RoleBrief {
  /** The king's skin. */
  fashion: number;
}

const FIRST_RID = 1_000_001;
/** The server of the crowd. */
const HOME = 1;

/** Name, head, server and main chapter. The first is away for good. */
const PEOPLE: readonly (readonly [name: string, head: number, server: number, chapter: number])[] = [
  [word('退休老国王', '退休老國王', 'Retired King'), 1, 1, 12],
  [word('城门口老王', '城門口老王', 'Gatehouse Bob'), 3, 1, 4],
  [word('果冻过敏', '果凍過敏', 'No Jelly for Me'), 2, 1, 3],
  [word('今天吃烤蘑菇', '今天吃烤蘑菇', 'Mushroom Monday'), 6, 2, 5],
  [word('会计哥布林', '會計哥布林', 'Goblin Accounts'), 3, 2, 7],
  [word('弓箭手小满', '弓箭手小滿', 'Archer Annie'), 102, 1, 6],
  [word('沉默的稻草人', '沉默的稻草人', 'Mute Scarecrow'), 7, 1, 8],
  [word('不许摸我的龙', '不許摸我的龍', 'Hands Off Dragon'), 126, 2, 11],
  [word('月亮面包房', '月亮麵包房', 'Moon Bakery'), 109, 1, 5],
  [word('第八次搬家', '第八次搬家', 'Moving Again'), 9, 8, 6],
  [word('粗嗓门大叔', '粗嗓門大叔', 'Loud Uncle'), 103, 1, 9],
  [word('雪球越滚越大', '雪球越滾越大', 'Snowballing'), 108, 2, 10],
  [word('蓝莓炮手', '藍莓砲手', 'Blueberry Boom'), 105, 1, 7],
  [word('午睡协会会长', '午睡協會會長', 'Head of Naps'), 5, 1, 9],
  [word('铁匠家的猫', '鐵匠家的貓', 'Smithy Cat'), 4, 2, 4],
  [word('迷路的占星师', '迷路的占星師', 'Lost Stargazer'), 121, 1, 8],
  [word('三勺糖', '三勺糖', 'Three Sugars'), 110, 8, 3],
  [word('河边钓海怪', '河邊釣海怪', 'Kraken Angler'), 9, 1, 10],
  [word('锅盖骑士', '鍋蓋騎士', 'Sir Potlid'), 103, 2, 5],
  [word('雷雨天别出门', '雷雨天別出門', 'Stay Indoors'), 115, 1, 11],
  [word('借我一块砖', '借我一塊磚', 'Lend Me a Brick'), 125, 1, 6],
  [word('女巫扫帚店', '女巫掃帚店', 'Broom & Sons'), 112, 2, 7],
  [word('半夜磨斧头', '半夜磨斧頭', 'Midnight Axe'), 118, 1, 12],
  [word('西瓜守卫队', '西瓜守衛隊', 'Melon Patrol'), 6, 1, 4],
  [word('骨头汤要热的', '骨頭湯要熱的', 'Hot Bone Soup'), 8, 2, 9],
  [word('唱歌跑调', '唱歌走音', 'Off Key'), 114, 1, 5],
  [word('回旋镖没回来', '迴旋鏢沒回來', 'Lost Boomerang'), 119, 8, 8],
  [word('养狼专业户', '養狼專業戶', 'Wolf Keeper'), 120, 1, 10],
  [word('塔楼看门人', '塔樓看門人', 'Tower Porter'), 124, 1, 7],
  [word('薄荷味幽灵', '薄荷味幽靈', 'Minty Ghost'), 5, 2, 3],
  [word('南瓜车司机', '南瓜車司機', 'Pumpkin Cab'), 107, 1, 6],
  [word('国库钥匙丢了', '國庫鑰匙丟了', 'Lost the Keys'), 1, 1, 8],
  [word('一拳一个木桩', '一拳一個木樁', 'One-Punch Post'), 104, 2, 11],
  [word('慢吞吞石头龟', '慢吞吞石頭龜', 'Unhurried Rock'), 125, 1, 4],
  [word('龙也要写作业', '龍也要寫作業', 'Dragon Homework'), 126, 1, 9],
  [word('夜班萤火虫', '夜班螢火蟲', 'Night Firefly'), 113, 8, 5],
  [word('厨房禁止施法', '廚房禁止施法', 'No Kitchen Magic'), 127, 1, 10],
  [word('掉进坑里了', '掉進坑裡了', 'Fell in a Hole'), 106, 2, 3],
  [word('老实人阿忠', '老實人阿忠', 'Honest Tom'), 116, 1, 6],
  [word('帽子比人高', '帽子比人高', 'Mostly Hat'), 122, 1, 7],
];

// The best of the arena, whose names in the table are Chinese.
word('扫地的老王', '掃地的老王', 'Bob the Sweeper');
word('村口大爷', '村口大爺', 'Village Grandpa');
word('果冻爱好者', '果凍愛好者', 'Jelly Fan');
word('哥布林表哥', '哥布林表哥', 'Cousin Goblin');
word('夜班守门人', '夜班守門人', 'Night Porter');
word('冰块脸', '冰塊臉', 'Ice Face');
word('火锅店长', '火鍋店長', 'Hotpot Chef');
word('雷阵雨', '雷陣雨', 'Thundershower');
word('花园里的熊', '花園裡的熊', 'Garden Bear');
word('全是亡灵', '全是亡靈', 'All Undead');
word('龙也要上班', '龍也要上班', 'Dragon at Work');
word('塔尖上的人', '塔尖上的人', 'Up the Spire');

/** The hours of a day in which they are online. Each starts at another time. */
const AWAKE = 16;
/** Days for which the former king has been away. */
const RETIREMENT = 30;

export const AWAY_FOR_GOOD = FIRST_RID;
/** The first role id of the odd people. */
export const ODD_RID = FIRST_RID + 1000;

/** Those with a name of their own. The crowd of the arena are inhabitants as well. */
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
  if (rid === AWAY_FOR_GOOD) return clock.midnight(now, -RETIREMENT);
  const gotUp = (rid * 7) % 24;
  const time = new Date(now);
  const upFor = (time.getHours() + time.getMinutes() / 60 - gotUp + 24) % 24;
  return upFor < AWAKE ? 0 : Math.floor(now - (upFor - AWAKE) * HOUR);
}

/** An inhabitant as players see it in a battle: as strong as a computer opponent of the same chapter. */
export function fighterOf({ fashion, ...brief }: Inhabitant): RoleRecord {
  const robots = ArenaRobotCfg.ins.list;
  const robot = robots.findLast(({ chapter }) => chapter! <= brief.chapter) ?? robots[0];
  return {
    ...brief,
    robot: 0,
    rsi: brief.si,
    lv: robot.level!,
    fashion: { id: fashion, l: [{ id: fashion, lv: 1 }] },
    ...equipmentOf(robot),
  };
}

function named(index: number): Inhabitant {
  const [name, head, si, chapter] = PEOPLE[index];
  const skins = [...FashionCfg.ins.skins.keys()];
  return { rid: FIRST_RID + index, si, head, name, chapter, fashion: skins[index % skins.length] };
}
