import type { Recipes } from '../kit/build.ts';
import { festive } from './draw/festive.ts';
import { fitted } from './draw/figure.ts';
import { emblem } from './draw/icon.ts';
import { lettering } from './draw/lettering.ts';
import { gradient, path } from './draw/shapes.ts';
import { INK, type ToneName, tones } from './style.ts';

/** Headers of events and offers: what it is in large letters, and somebody who is happy about it. */

const WIDTH = 660;
const HEIGHT = 240;

interface Header {
  words: string;
  tone: ToneName;
  hero: string;
  /** What there is to get, behind the words. */
  icon: string;
}

const headers: Record<string, Header> = {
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
};

function header({ words, tone: name, hero, icon }: Header): string {
  const tone = tones[name];
  const size = words.length > 4 ? 66 : 78;
  const { d, width } = lettering(words, size, 'heavy', 4);
  const left = 246 + (WIDTH - 262 - width) / 2;
  const word = (attributes: string, dy = 0) =>
    path(d, `transform="translate(${left} ${150 + dy}) skewX(-6)" stroke-linejoin="round" ${attributes}`);
  const seed = words.length * 31 + words.charCodeAt(0);
  return [
    festive({ width: WIDTH, height: HEIGHT, tone, x: 130, y: 150, seed }, [
      `<g opacity=".3">${emblem(icon, tone, { x: WIDTH - 190, y: 46, size: 170, outline: 1 })}</g>`,
      fitted(hero, { x: 16, y: 14, width: 228, height: HEIGHT - 26 }),
    ]),
    `<defs>${gradient('metal', [
      [0, '#ffffff'],
      [0.5, tones.gold.shine],
      [0.54, tones.gold.light],
      [1, tones.gold.base],
    ])}</defs>`,
    word(`fill="${INK}" stroke="${INK}" stroke-width="19"`, 6),
    word(`fill="${tone.dark}" stroke="${tone.dark}" stroke-width="12"`),
    word('fill="url(#metal)"'),
  ].join('');
}

export default {
  pictures: Object.entries(headers).map(([name, look]) => ({
    path: `Texture/Event/${name}`,
    width: WIDTH,
    height: HEIGHT,
    scale: 1.5,
    svg: header(look),
  })),
} satisfies Recipes;
