/*
 * Draws the pictures of the loading screen: the logo, three server states, and the marks for new
 * servers, notices and the age rating. Every function returns the inside of an SVG whose size
 * stands in the recipe at the end, so the coordinates in a function and that size must be changed
 * together. The logo is the most involved, as it places each letter on its own and then paints the
 * whole word several times.
 */
import type { Recipes } from '../kit/build.ts';
import { emblem } from './draw/icon.ts';
import { lettering } from './draw/lettering.ts';
import { gradient, mirrored, path, rect, slab } from './draw/shapes.ts';
import { INK, type Tone, tones } from './style.ts';

/** The logo: golden letters on an arc, with crossed swords behind them and a crown above. */
function logo(): string {
  const name = 'Velmora';
  const size = 148;
  const letters = [...name].map(letter => lettering(letter, letter === 'V' ? size * 1.12 : size, 'display'));
  // Every letter counts with a gap of 2, as in the loop below, so the word is centred around x =
  // 328.
  const total = letters.reduce((sum, { width }) => sum + width + 2, 0);
  let x = 328 - total / 2;
  const placed = letters.map(({ d, width }) => {
    // Distance of the letter's centre from the middle of the picture, as a share of half its
    // width. A letter centred at 480 gets 0.5, so it sits 0.25 * 46 = 11.5 lower and turns by 6.5
    // degrees. The square makes both sides sink alike, while the sign makes them lean in opposite
    // directions.
    const middle = (x + width / 2 - 320) / 320;
    const transform = `translate(${x} ${212 + middle * middle * 46}) rotate(${middle * 13} ${width / 2} -60)`;
    // Must follow the lines above, which still need the left edge of this letter.
    x += width + 2;
    return { d, transform };
  });
  // Paints the whole word once with the given fill and stroke. Complete layers, and not complete
  // letters, keep a letter's wide outline from covering its neighbour.
  const layer = (attributes: string, dy = 0) =>
    `<g transform="translate(0 ${dy})" stroke-linejoin="round" stroke-linecap="round">${placed
      .map(({ d, transform }) => `<g transform="${transform}">${path(d, attributes)}</g>`)
      .join('')}</g>`;
  const sword = emblem('broadsword', tones.stone, { x: 170, y: -6, size: 300, outline: 9 });
  // The swords lie behind all letters. The strokes then shrink from 38 to 22 to 10, so each layer
  // leaves a rim of the one below, and the vertical shifts give the word its thickness.
  return [
    `<defs>${gradient('gold', [
      [0, '#fffbd0'],
      [0.42, '#ffe067'],
      [0.46, '#fdb92c'],
      [1, '#f08a1d'],
    ])}</defs>`,
    sword,
    mirrored(640, sword),
    layer(`fill="${INK}" stroke="${INK}" stroke-width="38"`, 8),
    layer('fill="#6a35b5" stroke="#6a35b5" stroke-width="22"', 6),
    layer('fill="#a05ee8" stroke="#a05ee8" stroke-width="22"', 0),
    layer(`fill="${INK}" stroke="${INK}" stroke-width="10"`, 3),
    layer('fill="url(#gold)"'),
    emblem('queen-crown', tones.gold, { x: 268, y: 2, size: 104, outline: 7 }),
  ].join('');
}

/** The load of a server as three bars. */
function state(tone: Tone, bars: number): string {
  // The bars are 9, 16 and 23 high and all end at y = 31. Those with an index below the given
  // number are lit: with 2, the first two have the tone and the third stays grey-violet.
  const content = [0, 1, 2].map(i => {
    const height = 9 + i * 7;
    const fill = i < bars ? tone.light : '#6a5b94';
    return rect(5 + i * 10, 31 - height, 8, height, 2.5, `fill="${fill}" stroke="${INK}" stroke-width="3"`);
  });
  return content.join('');
}

/** The badge that opens the age rating, with a plate for its words. */
function ageBadge(): string {
  const number = lettering('16+', 44, 'display');
  // The number is centred by its measured width. Its stroke is painted before the fill, so the
  // outline doesn't eat into the digits.
  return [
    slab(tones.green, { width: 92, height: 112, radius: 16, outline: 4, lip: 5 }),
    path(
      number.d,
      `transform="translate(${46 - number.width / 2} 56)" fill="#fff" stroke="${INK}" stroke-width="6" paint-order="stroke" stroke-linejoin="round" stroke-linecap="round"`,
    ),
    rect(4, 66, 84, 32, 8, `fill="${tones.green.dark}"`),
  ].join('');
}

/** The background of "New", for servers that have just opened. */
function newMark(): string {
  return [rect(0, 2, 64, 40, 20, `fill="${INK}"`), rect(3, 5, 58, 34, 17, `fill="${tones.red.base}"`)].join(
    '',
  );
}

function notice(): string {
  // A radius of half the width turns the slab into a disc.
  return [
    slab(tones.blue, { width: 84, height: 84, radius: 42, lip: 6 }),
    emblem('scroll-unfurled', tones.parchment, { x: 15, y: 11, size: 54, outline: 4 }),
  ].join('');
}

/**
 * The numbers of the states run against the bars: state1 has three red bars, state3 a single green
 * one.
 */
export default {
  pictures: [
    { path: 'Atlas/Loading/logo', width: 640, height: 320, svg: logo() },
    { path: 'Atlas/Loading/state1', width: 36, height: 36, svg: state(tones.red, 3) },
    { path: 'Atlas/Loading/state2', width: 36, height: 36, svg: state(tones.orange, 2) },
    { path: 'Atlas/Loading/state3', width: 36, height: 36, svg: state(tones.green, 1) },
    { path: 'Atlas/Loading/new', width: 64, height: 44, svg: newMark() },
    { path: 'Atlas/Loading/notice', width: 84, height: 84, svg: notice() },
    { path: 'Atlas/Loading/age', width: 92, height: 112, svg: ageBadge() },
  ],
} satisfies Recipes;
