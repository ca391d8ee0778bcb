import { readdirSync, readFileSync } from 'node:fs';
import type { ChapterMap, MapBarrack, MapCell, MapPlace } from '#game/Config/Item/ChapterMap';
import { groundSize } from './battleGrounds';

/**
 * Maps are drawn with one character for each cell, see maps/README.md. Maps for two players have two drawings, the
 * other side's above the own one, each below a line that begins with a semicolon.
 */
const signs: Record<string, [land: number, detail: number]> = {
  '-': [1, 0],
  o: [1, 1],
  x: [1, 2],
  w: [1, 3],
  K: [1, 1],
  '.': [2, 0],
  '#': [2, 1],
  '=': [2, 2],
  '~': [3, 0],
  '*': [3, 1],
  S: [4, 1],
  m: [2, 0],
  s: [2, 0],
};

/** Card of the barracks in the table battle. */
const BARRACKS = 701;

interface Side {
  title: string;
  lines: string[];
}

const MAPS = new URL('../maps/', import.meta.url);

export function documents(): Record<string, ChapterMap> {
  const files = readdirSync(MAPS).filter(name => name.endsWith('.txt'));
  const maps = files.map(name => [
    `map/${name.slice(0, -4)}`,
    readMap(readFileSync(new URL(name, MAPS), 'utf8')),
  ]);
  return Object.fromEntries(maps);
}

function readMap(text: string): ChapterMap {
  const sides = readSides(text);
  const rows = sides.reduce((sum, { lines }) => sum + lines.length, 0);
  const map: ChapterMap = {
    col: sides[0].lines[0].length,
    row: rows,
    ...groundSize(rows),
    grids: [],
    heros: [],
  };
  let row = 0;
  for (const side of sides) {
    const own = side === sides.at(-1);
    const camp = side.title === 'rival' ? 2 : 1;
    const team = own ? 0 : 1;
    const cells = side.lines.flatMap((line, r) => [...line].map((sign, cl) => ({ sign, rw: row + r, cl })));
    map.grids.push(...cells.map(cell => readCell(cell, camp, team)));
    // The first king is the one whose hit points both partners see: the monsters' main goal.
    map.heros.unshift({ camp, team, grid: placesOf(cells, 'K') });
    if (sides.length > 1) {
      const barracks = cells.flatMap(({ sign, rw, cl }) =>
        readBarrack(sign, { rw, cl }, sides[0].title, team),
      );
      map.barracks = [...(map.barracks ?? []), ...barracks];
    }
    row += side.lines.length;
  }
  return map;
}

function readSides(text: string): Side[] {
  const sides: Side[] = [];
  for (const line of text.split(/\r?\n/)) {
    if (line.startsWith(';')) sides.push({ title: line.slice(1).trim(), lines: [] });
    else if (line) {
      if (sides.length === 0) sides.push({ title: 'own', lines: [] });
      sides.at(-1)!.lines.push(line);
    }
  }
  return sides;
}

type Drawn = MapPlace & { sign: string };

function readCell({ sign, rw, cl }: Drawn, camp: number, team: number): MapCell {
  const [tp, d] = signs[sign];
  return { rw, cl, cp: tp === 1 ? camp : 2, tm: team, tp, d };
}

const placesOf = (cells: Drawn[], sign: string): MapPlace[] =>
  cells.filter(cell => cell.sign === sign).map(({ rw, cl }) => ({ rw, cl }));

/**
 * `m` sends the main lane's monsters, `s` those of the side lane. In co-op the main lane leads through the partner's
 * land to the leader's king; in the arena it is the rival's.
 */
function readBarrack(sign: string, place: MapPlace, other: string, team: number): MapBarrack[] {
  if (sign !== 'm' && sign !== 's') return [];
  const barrack = { id: BARRACKS, grid: [place] };
  if (sign === 's') return [{ ...barrack, camp: 2, team, type: 2 }];
  return other === 'rival'
    ? [{ ...barrack, camp: 1, team: 1, type: 1 }]
    : [{ ...barrack, camp: 2, team: 0, type: 1 }];
}
