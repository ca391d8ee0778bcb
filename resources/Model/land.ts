/*
 * Fills a TowerFolder with the board's pieces that don't fight: land, obstacles, bridges, a
 * rattling bush and the barracks. addLand is the one entry point; it loops over the tables of
 * shapes and then calls the two helpers for the animated things. Drawings become nodes through the
 * folder, and the nodes become children or bases of prefabs under Prefab/Tower. The sizes rest on
 * a cell of 75 by 75, so a bridge over two cells is 150 long.
 */
import { INK, type Tone, tones } from '../Art/style.ts';
import { cells, sizeOf, slab } from '../kit/puppet/board.ts';
import { hopper } from '../kit/puppet/hopper.ts';
import { blob, box, corners, oval } from '../kit/puppet/outlines.ts';
import type { Draw } from '../kit/puppet/Rig.ts';
import type { TowerFolder } from '../kit/puppet/TowerFolder.ts';
import { keys } from '../kit/puppet/timing.ts';
import { rocks, trees } from './growth.ts';

const { stone, wood, green, parchment, blue, red, teal, gold } = tones;

/** The pieces that open land, named after their number of cells and, for some, their corner. */
const pieces: Record<string, string> = {
  Land1: '1',
  Land2Across: '11',
  Land2Down: '1/1',
  Land3TopRight: '11/01',
  Land3BottomLeft: '10/11',
  Land3BottomRight: '01/11',
  Land3TopLeft: '11/10',
  Land4: '11/11',
};

/** Obstacles. */
const obstacles: Record<string, Draw | Record<string, Draw>> = {
  Boulder: rocks,
  Pine: trees,
  Stump: sketch =>
    sketch
      .solid('M-22 -6C-20 10 -26 20 -32 26L-16 24L-6 29L6 24L20 29L31 24C24 18 20 8 22 -6Z', wood, {
        shade: 6,
      })
      .solid(oval(0, -7, 22, 9), parchment, { shade: 2 })
      .trace(`${oval(0, -7, 14, 5)}${oval(0, -7, 6, 2)}`, wood.base, 0.6),
  // Each post is 14 wide around its x, so the four run from -31 to 31 with gaps of 2. The
  // crossbars come after them to lie in front, and reach 3 units further on both sides.
  Barricade: sketch => {
    for (const x of [-24, -8, 8, 24])
      sketch.solid(corners([x - 7, 28], [x - 7, -14], [x, -26], [x + 7, -14], [x + 7, 28]), wood, {
        shade: 4,
      });
    sketch
      .solid(box(-34, -4, 68, 8, 3), wood, { shade: 2 })
      .solid(box(-34, 14, 68, 8, 3), wood, { shade: 2 });
  },
  Crystals: sketch =>
    sketch
      .solid(corners([10, 24], [14, -10], [22, -18], [30, -4], [28, 24]), teal, { shade: 4 })
      .solid(corners([-30, 24], [-32, 2], [-24, -10], [-14, 0], [-10, 24]), teal, { shade: 4 })
      .solid(corners([-16, 27], [-14, -22], [0, -40], [13, -20], [15, 27]), teal, { shade: 6 })
      .flat(corners([-8, -16], [0, -28], [0, 16], [-8, 16]), '#ffffff', 0.6),
  Ruin: sketch =>
    sketch
      .solid('M-30 27L-28 -20L-14 -28L-12 -14L-2 -18L0 27Z', stone, { shade: 6 })
      .trace('M-29 -4L-2 -4M-29 12L0 12M-16 -20L-16 -4M-10 -4L-10 12M-20 12L-20 26', stone.dark, 0.8)
      .solid(box(4, 6, 24, 21, 3), stone, { shade: 4 })
      .solid('M-34 28C-32 20 -24 20 -22 28Z', green, { shade: 1.5 }),
};

const bridge =
  (planks: Tone, logs: boolean): Draw =>
  sketch => {
    for (let place = 0; place < 10; place++) {
      // Ten places of 15 units fill the 150 from -75 to 75. Logs use the full 15 and touch; planks
      // are 14 wide and leave a gap of 1. The last plank, for example, starts at 60 and ends at
      // 74.
      const x = -75 + place * 15;
      sketch.solid(logs ? box(x, -26, 15, 52, 7) : box(x, -24, 14, 48, 2), planks, { shade: 3, line: 0.8 });
    }
    sketch.rod('M-74 -26L74 -26', wood, 5).rod('M-74 27L74 27', wood, 5);
  };

/**
 * Only the roof and the flag take the camp's tone, so the barracks of both sides are otherwise the
 * same picture.
 */
const barracks =
  (camp: Tone): Draw =>
  sketch =>
    sketch
      .solid(box(-58, -8, 116, 70, 6), stone, { shade: 8 })
      .trace(
        'M-56 10L56 10M-56 28L56 28M-56 46L56 46M-34 -6L-34 10M34 10L34 28M-40 28L-40 46',
        stone.dark,
        0.8,
      )
      .solid('M-70 -4L-44 -46L44 -46L70 -4Z', camp, { shade: 8 })
      .trace('M-62 -17L62 -17M-53 -32L53 -32', camp.dark, 0.9)
      .flat('M-20 62L-20 26C-18 10 18 10 20 26L20 62Z', INK)
      .flat('M-14 62L-14 28C-12 17 12 17 14 28L14 62Z', '#5a3426')
      .rod('M0 -44L0 -74', wood, 4)
      .solid('M2 -74L34 -68L22 -60L34 -52L2 -52Z', camp, { shade: 3 })
      .solid(
        blob(
          [
            [-46, 12],
            [-38, 12],
            [-38, 26],
            [-46, 26],
          ],
          0.3,
        ),
        gold,
        { shade: 1 },
      );

/** Adds everything on the board except fighters. */
export function addLand(folder: TowerFolder): void {
  for (const [name, rows] of Object.entries(pieces)) {
    // Rows are separated by slashes, top row first, and 1 marks a cell: '11/01' lacks the lower
    // left one. Size and slab are made from the same footprint, so they agree.
    const footprint = cells(rows);
    folder.addPrefab(`Prefab/Tower/${name}`, {
      name,
      ...sizeOf(footprint),
      children: [folder.still('land', name, slab(footprint, parchment, green))],
    });
  }
  // An obstacle is either one drawing for all countries or a table of drawings by country. A Draw
  // is a function and a table is not, so typeof picks the call: Stump goes to still, Pine to
  // native.
  for (const [name, draw] of Object.entries(obstacles)) {
    folder.addPrefab(`Prefab/Tower/${name}`, {
      name,
      width: 75,
      height: 75,
      children: [typeof draw === 'function' ? folder.still('thing', name, draw) : folder.native(name, draw)],
    });
  }
  for (const [name, draw] of Object.entries({
    Bridge: bridge(wood, false),
    LogBridge: bridge(stone, true),
  })) {
    // Both directions use this one picture. The Down prefab takes a copy of the node turned by 90
    // degrees and swaps width and height; the spread keeps the Across node unturned.
    const flat = folder.still('bridge', name, draw);
    folder.addPrefab(`Prefab/Tower/${name}Across`, { name, width: 150, height: 75, children: [flat] });
    folder.addPrefab(`Prefab/Tower/${name}Down`, {
      name,
      width: 75,
      height: 150,
      children: [{ ...flat, rotation: 90 }],
    });
  }
  addRattleBush(folder);
  addBarracks(folder);
}

/** Rustles when enemies come near. */
function addRattleBush(folder: TowerFolder): void {
  const options = { name: 'RattleBush', book: folder.book, size: 0.95, ground: -26 };
  const rig = hopper(options, { shape: 'bush', color: 'green', light: 'red' }).animate('dou', {
    duration: 0.36,
    bones: {
      body: { rotation: keys('0 0, 0.09 7, 0.27 -7, 0.36 0'), scaleY: keys('0 1, 0.18 1.08, 0.36 1') },
    },
  });
  const node = folder.animated('Prefab/Tower/RattleBush', rig, { moves: ['stand', 'dou'] });
  // The size follows the spread so that it replaces any size the node already has.
  folder.addPrefab('Prefab/Tower/RattleBush', { ...node, width: 75, height: 75 });
}

/** Has a flag in the colour of its side: "camp1" is the player's, "camp0" the enemy's. */
function addBarracks(folder: TowerFolder): void {
  const rig = folder
    .rig('Barracks', { size: 0.62 })
    .part('house', 'root', barracks(blue), { others: { other: barracks(red) } });
  for (const [animation, look] of [
    ['camp1', ''],
    ['camp0', 'other'],
  ]) {
    // The single key at time 0 holds one picture for the whole clip, so playing a clip just sets
    // the side. For camp0 the look is 'other', which must match the key under others above, and
    // gives the red barracks.
    rig.animate(animation, { duration: 1, slots: { house: { picture: [[0, rig.look('house', look)]] } } });
  }
  const node = folder.animated('Prefab/Tower/Barracks', rig, { moves: ['camp1', 'camp0'] });
  folder.addPrefab('Prefab/Tower/Barracks', { ...node, width: 75, height: 75 });
}
