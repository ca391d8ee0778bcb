/*
 * Holds the words, colours and pictures for the headers of events and for the banners of special
 * moments, as plain data without any drawing. A header refers to its tone by name, while a banner
 * holds the tones themselves, so code cannot treat the two alike. The name types are derived from
 * the keys of the two tables.
 */
import { type ToneName, tones } from './style.ts';

/** The large text of a header, and its background. */
export interface Header {
  /**
   * Four characters in every entry but carnival, which has five, so a layout must have room for
   * that.
   */
  words: string;
  tone: ToneName;
  /**
   * Any string passes the type check, so a misspelt hero or icon is not noticed here, unlike a
   * wrong tone.
   */
  hero: string;
  /** The reward, shown behind the text. */
  icon: string;
}

/** The headers of events and offers. */
export const headers = {
  firstRecharge: { words: '首充豪礼', tone: 'red', hero: 'Valkyrie', icon: 'present' },
  discount: { words: '超值特惠', tone: 'orange', hero: 'Archer', icon: 'price-tag' },
  giftPacks: { words: '超值礼包', tone: 'purple', hero: 'Archer', icon: 'present' },
  dailyOffers: { words: '每日特惠', tone: 'teal', hero: 'FrostWitch', icon: 'open-treasure-chest' },
  dailyRecharge: { words: '每日充值', tone: 'orange', hero: 'Sunflower', icon: 'calendar' },
  totalRecharge: { words: '累充豪礼', tone: 'blue', hero: 'Necromancer', icon: 'cut-diamond' },
  monthCard: { words: '尊享特权', tone: 'blue', hero: 'King', icon: 'imperial-crown' },
  battlePass: { words: '王国战令', tone: 'purple', hero: 'DragonKnight', icon: 'ticket' },
  fund: { words: '钻石基金', tone: 'blue', hero: 'FrostWitch', icon: 'cut-diamond' },
  signIn: { words: '签到有礼', tone: 'green', hero: 'Sunflower', icon: 'calendar' },
  sevenDays: { words: '七日目标', tone: 'blue', hero: 'Archer', icon: 'rank-3' },
  carnival: { words: '王国嘉年华', tone: 'pink', hero: 'King', icon: 'party-popper' },
  online: { words: '在线奖励', tone: 'teal', hero: 'Sunflower', icon: 'alarm-clock' },
  patrol: { words: '王国巡逻', tone: 'green', hero: 'Archer', icon: 'binoculars' },
} as const satisfies Record<string, Header>;

/**
 * Stays a union of the actual keys because the table uses satisfies. An annotation as Record would
 * widen it to string.
 */
export type HeaderName = keyof typeof headers;

/** Special moments: large metal letters on a ribbon below a crest. */
export const banners = {
  win: { words: '胜利', letters: tones.gold, ribbon: tones.red, crest: 'laurel-crown' },
  lose: { words: '失败', letters: tones.stone, ribbon: tones.night, crest: 'broken-shield' },
  upgrade: { words: '升级成功', letters: tones.gold, ribbon: tones.purple, crest: 'upgrade' },
  gain: { words: '恭喜获得', letters: tones.gold, ribbon: tones.blue, crest: 'open-treasure-chest' },
} as const;

/**
 * Grows by itself when a banner is added above.
 */
export type BannerName = keyof typeof banners;
