import type { ClipData } from '#engine/Motion/ClipSet';
import { tones } from '../Art/style.ts';
import type { Recipes } from '../kit/build.ts';
import { box, oval } from '../kit/puppet/outlines.ts';
import { PictureBook } from '../kit/puppet/PictureBook.ts';
import { Sketch } from '../kit/puppet/Sketch.ts';
import { keys } from '../kit/puppet/timing.ts';

/** The hand that shows players where to tap. Its fingertip is in the upper left corner of the picture. */
const hand = new Sketch(4)
  .solid(
    'M5 2C10 -1 16 2 19 8L30 31C33 26 40 26 43 31C47 28 53 30 55 35C60 33 65 37 66 42L73 63C77 76 71 88 59 94L47 100C36 104 26 101 19 93L2 74C-3 68 2 60 9 61L21 66L2 15C0 9 1 4 5 2Z',
    tones.parchment,
    { shade: 6 },
  )
  .trace('M30 31L36 44M43 31L48 42M55 35L59 45', tones.parchment.dark, 0.8)
  .place(sketch => sketch.solid(box(-25, 0, 50, 19, 6), tones.blue, { shade: 4 }), 60, 92, -26);

/** A ring that spreads from the fingertip with every tap. */
const ring = new Sketch(4)
  .trace(oval(0, 0, 26), tones.gold.base, 2)
  .trace(oval(0, 0, 26), tones.gold.shine, 0.8);

const book = new PictureBook('Model/GuideHand');
book.add('hand', { '': hand }, 1);
book.add('ring', { '': ring }, 1);

const scale = (way: string) => ({ scaleX: keys(way), scaleY: keys(way) });

/** For a node with the hand's picture and, optionally, a child "ring". */
const clips: Record<string, ClipData> = {
  GuideHand: {
    duration: 1,
    loop: true,
    nodes: {
      '': scale('0 1, 0.35 1, 0.5 0.84, 0.7 1, 1 1'),
      ring: {
        opacity: keys('0 0 hold, 0.48 255 linear, 0.95 0'),
        ...scale('0.48 0.3 cubicOut, 0.95 1.4'),
      },
    },
  },
  GuideHandStop: {
    duration: 0,
    nodes: { '': scale('0 1'), ring: { opacity: keys('0 0') } },
  },
  GuideHandClick: {
    duration: 0.5,
    nodes: {
      '': scale('0 1, 0.12 0.84, 0.3 1'),
      ring: {
        opacity: keys('0 255 linear, 0.5 0'),
        ...scale('0 0.3 cubicOut, 0.5 1.4'),
      },
    },
  },
};

export default { pictures: book.pictures, clips: { 'Model/GuideHand/clips': clips } } satisfies Recipes;
