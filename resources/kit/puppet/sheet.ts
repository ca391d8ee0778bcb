import { readdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import type { SkeletonFile } from '#engine/Motion/SkeletonData';
import { readWords, refuse } from '../../../tools/words.mjs';
import type { Recipes } from '../build.ts';
import { drawModel } from './drawModel.ts';

const USAGE = `npx tsx resources/kit/puppet/sheet.ts models [picture.png] [zoom] [seconds,seconds…]

Draws the models whose path matches an expression ("Prefab/Monster"), each at several moments of its animations.`;

const [wanted, output = 'models.png', zoom = '1', times = '0,0.2,0.33,0.5'] = readWords(USAGE, 1);
const moments = times.split(',').map(Number);

const folder = new URL('../../Model/', import.meta.url);
const cells: { name: string; width: number; height: number; below: number; drawings: string[] }[] = [];
for (const file of readdirSync(folder).filter(name => name.endsWith('.ts'))) {
  const recipes: Recipes | undefined = (await import(new URL(file, folder).href)).default;
  if (!recipes) continue;
  for (const [path, prefab] of Object.entries(recipes.prefabs ?? {})) {
    if (!new RegExp(wanted).test(path)) continue;
    const { width = 0, height = 0, anchorY = 0.5 } = prefab;
    const skeleton = JSON.stringify(prefab).match(/"data":"([^"]+)"/)?.[1];
    const names = skeleton ? Object.keys((recipes.skeletons![skeleton] as SkeletonFile).animations) : [''];
    const drawings = names.flatMap(name =>
      (name ? moments : [0]).map(time => drawModel(recipes, path, name, time)),
    );
    cells.push({
      name: path.slice(path.lastIndexOf('/') + 1),
      width: width * 1.5 + 30,
      height: height * 1.3 + 50,
      below: height * anchorY + 20,
      drawings,
    });
  }
}

if (cells.length === 0) refuse(`No model matches "${wanted}".\n\n${USAGE}`);

const PAGE = 2000 / Number(zoom);
let x = 0;
let y = 0;
let rowHeight = 0;
let content = '';
for (const { name, width, height, below, drawings } of cells) {
  drawings.forEach((drawing, index) => {
    if (x + width > PAGE) {
      x = 0;
      y += rowHeight;
      rowHeight = 0;
    }
    const label =
      index === 0 ? `<text x="${x + 6}" y="${y + 16}" font-size="15" fill="#ffffff">${name}</text>` : '';
    content += `<g transform="translate(${x + width / 2} ${y + height - below})">${drawing}</g>${label}`;
    x += width;
    rowHeight = Math.max(rowHeight, height);
  });
}
const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${PAGE}" height="${y + rowHeight}">${content}</svg>`;
const image = new Resvg(svg, {
  background: '#7fae5a',
  fitTo: { mode: 'zoom', value: Number(zoom) },
}).render();
writeFileSync(output, image.asPng());
console.log(`${cells.length} models in ${output}`);
