import { readSheet } from '../../tools/tables/readSheet.ts';
import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { darkTile } from './draw/tile.ts';
import { elements } from './elements.ts';

/** The icons of skills, in the colours of their elements. */
const skills = readSheet<{ icon: string; element: number }>('battle/source/skills');
const icons = new Map(skills.map(({ icon, element }) => [icon, element]));

export default {
  pictures: [...icons].map(([icon, element]) => ({
    path: `Atlas/Skill/${icon}`,
    width: 88,
    height: 88,
    svg:
      darkTile(elements[element].tone, 88) + emblem(icon, elements[element].sign, { x: 11, y: 10, size: 66 }),
  })),
} satisfies Recipes;
