import { CROWD_RID } from '../battle/ladder';
import { AWAY_FOR_GOOD } from './inhabitants';

interface FirstGuild {
  name: string;
  icon: number;
  lv: number;
  approve: number;
  notice: string;
}

/** The guilds of the inhabitants. The chairman of the first is away for good, and may be impeached. */
const GUILDS: readonly FirstGuild[] = [
  { name: '退休老兵团', icon: 1, lv: 3, approve: 1, notice: '会长钓鱼去了，有事找副会长，没事也可以聊天。' },
  { name: '果冻研究所', icon: 2, lv: 5, approve: 0, notice: '每天研究一只果冻，研究完请洗手。' },
  { name: '夜班守城队', icon: 3, lv: 4, approve: 1, notice: '白天睡觉，晚上砍价，首领随缘。' },
  { name: '锅盖长矛会', icon: 4, lv: 2, approve: 1, notice: '装备不重要，气势要到位。' },
  { name: '面包优先', icon: 5, lv: 6, approve: 0, notice: '先吃饭，再打首领。贡献满三次送面包边。' },
  { name: '龙窝物业', icon: 6, lv: 7, approve: 0, notice: '请勿在公共区域喷火，违者扫地三天。' },
  { name: '海怪观光团', icon: 7, lv: 3, approve: 1, notice: '新人友好，老人也友好，海怪不一定。' },
  { name: '大力出奇迹', icon: 8, lv: 2, approve: 1, notice: '力气大的搬石头，力气小的喊加油。' },
];

/** Members with a name of their own, and how many of the arena's crowd there are besides. */
const NAMED = 4;
const CROWD = 6;
const FIRST_RANK = 500;

/** With their members, the officers first. */
export const FIRST_GUILDS = GUILDS.map((guild, index) => ({
  ...guild,
  members: [
    ...Array.from({ length: NAMED }, (_, place) => AWAY_FOR_GOOD + index + place * GUILDS.length),
    ...Array.from(
      { length: CROWD + (index % 3) },
      (_, place) => CROWD_RID + FIRST_RANK + index * 40 + place * 3,
    ),
  ],
}));
