import { Resvg } from '@resvg/resvg-js';
import type { NodeData } from '#engine/Scene/Prefab';
import type { Recipes } from '../../kit/build.ts';
import { drawModel } from '../../kit/puppet/drawModel.ts';
import kings from '../../Model/kings.ts';
import monsters from '../../Model/monsters.ts';
import pets from '../../Model/pets.ts';
import towers from '../../Model/towers.ts';

/** Drawings of the game's models, so that cards show the same figures as the board. */
export interface Figure {
  svg: string;
  /** The edges of the drawing, relative to the model's feet. */
  x: number;
  y: number;
  width: number;
  height: number;
}

const known = new Map<string, Figure>();

/** A model by its name, from the folders of kings, pets, monsters or towers. */
export function figure(name: string): Figure {
  let found = known.get(name);
  if (!found) known.set(name, (found = measure(draw(name))));
  return found;
}

function draw(name: string): string {
  for (const recipes of [kings, pets, monsters, towers] as Recipes[]) {
    const paths = ['Skin', 'Pet', 'Monster', 'Tower'].map(folder => `Prefab/${folder}/${name}`);
    const path = paths.find(path => recipes.prefabs?.[path]);
    if (path) return drawModel(recipes, path, '', 0.2);
  }
  // Heroes have a plinth on the board, but not in portraits.
  const tower = (towers as Recipes).prefabs?.[`Prefab/Tower/${name}1`];
  const hero = tower?.children?.find((child: NodeData) => child.name === 'hero');
  if (!hero) throw new Error(`there is no model "${name}"`);
  return drawModel({ ...towers, prefabs: { hero: { ...hero, x: 0, y: 0 } } }, 'hero', '', 0.2);
}

function measure(svg: string): Figure {
  const shift = 1000;
  const sheet = `<svg xmlns="http://www.w3.org/2000/svg" width="2000" height="2000"><g transform="translate(${shift} ${shift})">${svg}</g></svg>`;
  const box = new Resvg(sheet, { font: { loadSystemFonts: false } }).getBBox()!;
  return { svg, x: box.x - shift, y: box.y - shift, width: box.width, height: box.height };
}

export interface FigureOptions {
  x?: number;
  y?: number;
  width: number;
  height: number;
  /** Only shows this share of the figure, from the top. A small one shows the face. */
  share?: number;
}

/** Fits a model into a box, with its feet on the lower edge. */
export function fitted(name: string, options: FigureOptions): string {
  const { x = 0, y = 0, width, height, share = 1 } = options;
  const figureBox = figure(name);
  const scale = Math.min(
    width / figureBox.width / (share < 1 ? 0.8 : 1),
    height / (figureBox.height * share),
  );
  const middle = x + width / 2;
  const top = y + height - figureBox.height * share * scale;
  const place = `translate(${middle} ${top}) scale(${scale}) translate(${-(figureBox.x + figureBox.width / 2)} ${-figureBox.y})`;
  return `<g transform="${place}">${figureBox.svg}</g>`;
}
