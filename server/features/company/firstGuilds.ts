import { word } from '../../world/tongues';
import { CROWD_RID } from '../battle/ladder';
import { AWAY_FOR_GOOD } from './inhabitants';

interface FirstGuild {
  name: string;
  icon: number;
  lv: number;
  approve: number;
  notice: string;
}

/**
 * The guilds of the inhabitants, with names and notices no longer than a player's. The chairman of the first is away for good,
 * and may be impeached.
 */
const GUILDS: readonly FirstGuild[] = [
  {
    name: word('退休老兵团', '退休老兵團', 'Old Guard'),
    icon: 1,
    lv: 3,
    approve: 1,
    notice: word(
      '会长钓鱼去了，有事找副会长，没事也可以聊天。',
      '會長釣魚去了，有事找副會長，沒事也可以聊天。',
      'Gone fishing. Ask the deputy.',
    ),
  },
  {
    name: word('果冻研究所', '果凍研究所', 'Jelly Lab'),
    icon: 2,
    lv: 5,
    approve: 0,
    notice: word(
      '每天研究一只果冻，研究完请洗手。',
      '每天研究一隻果凍，研究完請洗手。',
      'One jelly a day. Wash your hands.',
    ),
  },
  {
    name: word('夜班守城队', '夜班守城隊', 'Night Shift'),
    icon: 3,
    lv: 4,
    approve: 1,
    notice: word(
      '白天睡觉，晚上砍价，首领随缘。',
      '白天睡覺，晚上殺價，首領隨緣。',
      'Sleep by day, haggle by night.',
    ),
  },
  {
    name: word('锅盖长矛会', '鍋蓋長矛會', 'Pots & Spears'),
    icon: 4,
    lv: 2,
    approve: 1,
    notice: word('装备不重要，气势要到位。', '裝備不重要，氣勢要到位。', 'Gear matters less than shouting.'),
  },
  {
    name: word('面包优先', '麵包優先', 'Bread First'),
    icon: 5,
    lv: 6,
    approve: 0,
    notice: word(
      '先吃饭，再打首领。贡献满三次送面包边。',
      '先吃飯，再打首領。貢獻滿三次送麵包邊。',
      'Dinner first, then the boss.',
    ),
  },
  {
    name: word('龙窝物业', '龍窩管委會', 'Dragon Lodge'),
    icon: 6,
    lv: 7,
    approve: 0,
    notice: word(
      '请勿在公共区域喷火，违者扫地三天。',
      '請勿在公共區域噴火，違者掃地三天。',
      'No fire in the shared areas, please.',
    ),
  },
  {
    name: word('海怪观光团', '海怪觀光團', 'Kraken Tours'),
    icon: 7,
    lv: 3,
    approve: 1,
    notice: word(
      '新人友好，老人也友好，海怪不一定。',
      '新人友好，老人也友好，海怪不一定。',
      'Friendly guild. Less so the kraken.',
    ),
  },
  {
    name: word('大力出奇迹', '大力出奇蹟', 'Brute Force'),
    icon: 8,
    lv: 2,
    approve: 1,
    notice: word(
      '力气大的搬石头，力气小的喊加油。',
      '力氣大的搬石頭，力氣小的喊加油。',
      'Strong ones lift, the rest cheer.',
    ),
  },
];

/** Members with a name of their own, and the number of additional ones from the arena's crowd. */
const NAMED = 4;
const CROWD = 6;
const FIRST_RANK = 500;

/** The first guilds with their members, the officers first. */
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
