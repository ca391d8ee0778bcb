import type { Recipes } from '../kit/build.ts';
import { disc } from './draw/tile.ts';
import { elements } from './elements.ts';
import { type ToneName, tones } from './style.ts';

/** Icons of the attributes, by their names in the table "attr". */
const attributes: Record<string, [icon: string, tone: ToneName]> = {
  atk: ['crossed-swords', 'red'],
  dex: ['sprint', 'green'],
  hp: ['hearts', 'pink'],
  def: ['checked-shield', 'blue'],
  crit: ['explosion-rays', 'orange'],
  critDmg: ['spiky-explosion', 'red'],
  hit: ['bullseye', 'gold'],
  dodge: ['dodging', 'teal'],
  dmg: ['sword-clash', 'orange'],
  incDmg: ['sword-brandish', 'purple'],
  decDmg: ['shield-reflect', 'stone'],
  speed: ['boots', 'wood'],
  tough: ['muscle-up', 'wood'],
};

const elementNames = ['water', 'fire', 'thunder', 'ice', 'poison', 'earth', 'wind'];

export default {
  pictures: [
    ...Object.entries(attributes).map(([name, [icon, tone]]) => ({
      path: `Atlas/Attr/${name}`,
      width: 52,
      height: 52,
      svg: disc(tones[tone], 52, icon, elements[0].sign),
    })),
    ...elementNames.map((name, i) => {
      const { tone, icon, sign } = elements[i + 1];
      return { path: `Atlas/Attr/${name}`, width: 52, height: 52, svg: disc(tone, 52, icon, sign) };
    }),
  ],
} satisfies Recipes;
