import { describe, expect, it } from 'vitest';
import { paint } from '#engine/Draw/paint';
import { createPage, SpriteFrame, type TexturePage } from '#engine/Draw/SpriteFrame';
import type { Node } from '#engine/Scene/Node';
import { glyphs } from '#engine/Text/Glyphs';
import { Sprite } from '#engine/Widgets/Sprite';
import { penOf } from '#kit/penOf';
import { show } from './scene';

interface Quad {
  page: TexturePage;
  /** Left, bottom, right, top. */
  box: number[];
  /** Left, lower, right and upper edge of the part of the page that is shown, in pixels. */
  part: number[];
  color: number;
}

/** What a node draws, in its own space. */
function draw(node: Node): { quads: Quad[]; triangles: number[][] } {
  const quads: Quad[] = [];
  const triangles: number[][] = [];
  const round = (value: number) => Math.round(value * 100) / 100;
  const pen = penOf({
    quad(page, x0, y0, x1, y1, u0, v0, u1, v1, color) {
      const { width, height } = page;
      const part = [u0 * width, v1 * height, u1 * width, v0 * height].map(round);
      quads.push({ page, box: [x0, y0, x1, y1].map(round), part, color });
    },
    triangles(_page, xy, _uv, indices) {
      for (let at = 0; at < indices.length; at += 3) {
        const corners = [indices[at], indices[at + 1], indices[at + 2]];
        triangles.push(corners.flatMap(corner => [round(xy[corner * 2]), round(xy[corner * 2 + 1])]));
      }
    },
  });
  paint(node, pen);
  return { quads, triangles };
}

describe('a sprite', () => {
  const frame = new SpriteFrame(createPage(100, 50), {
    x: 20,
    width: 40,
    height: 20,
    borders: { left: 10, right: 5, top: 5, bottom: 5 },
  });

  const drawSprite = (width: number, height: number, fields: Partial<Sprite>) => {
    const node = show({ width, height, anchorX: 0, anchorY: 0 });
    node.addComponent(Sprite, { frame, ...fields });
    const { quads, triangles } = draw(node);
    return { shown: quads.map(({ box, part }) => [box, part]), triangles };
  };

  it.each<[string, Partial<Sprite>, number[][][]]>([
    [
      'stretches',
      {},
      [
        [
          [0, 0, 80, 40],
          [20, 20, 60, 0],
        ],
      ],
    ],
    [
      'fills from the left',
      { mode: 'filled', fillRange: 0.25 },
      [
        [
          [0, 0, 20, 40],
          [20, 20, 30, 0],
        ],
      ],
    ],
    [
      'fills downwards',
      { mode: 'filled', fillType: 'vertical', fillStart: 1, fillRange: -0.25 },
      [
        [
          [0, 30, 80, 40],
          [20, 5, 60, 0],
        ],
      ],
    ],
    [
      'repeats, and moves the repeated picture',
      { mode: 'tiled', tilingX: 2, offsetX: 0.25 },
      [
        [
          [0, 0, 30, 40],
          [30, 20, 60, 0],
        ],
        [
          [30, 0, 70, 40],
          [20, 20, 60, 0],
        ],
        [
          [70, 0, 80, 40],
          [20, 20, 30, 0],
        ],
      ],
    ],
  ])('%s', (_name, fields, shown) => {
    expect(drawSprite(80, 40, fields).shown).toEqual(shown);
  });

  it('keeps its borders, and makes them smaller only where there is no room', () => {
    const { shown } = drawSprite(80, 40, { mode: 'sliced' });
    expect(shown).toHaveLength(9);
    expect(shown[0]).toEqual([
      [0, 0, 10, 5],
      [20, 20, 30, 15],
    ]);
    expect(shown[4]).toEqual([
      [10, 5, 75, 35],
      [30, 15, 55, 5],
    ]);
    const small = drawSprite(7.5, 40, { mode: 'sliced' }).shown;
    expect(small).toHaveLength(6);
    expect(small[1]).toEqual([
      [5, 0, 7.5, 5],
      [55, 20, 60, 15],
    ]);
  });

  it('fills around its centre', () => {
    const fields = { mode: 'filled', fillType: 'radial', fillStart: 0.25 } as const;
    // Clockwise from the top, through the corner.
    expect(drawSprite(40, 40, { ...fields, fillRange: -0.25 }).triangles).toEqual([
      [20, 20, 40, 20, 40, 40],
      [20, 20, 40, 40, 20, 40],
    ]);
    expect(drawSprite(40, 40, { ...fields, fillRange: -1 }).shown).toHaveLength(1);
    expect(drawSprite(40, 40, { ...fields, fillRange: 0 })).toEqual({ shown: [], triangles: [] });
  });
});

it('a label draws its outline beneath all of its characters', () => {
  const page = createPage(10, 10);
  const glyph = { page, u0: 0, v0: 0, u1: 1, v1: 1, left: 0, right: 1, bottom: -0.12, top: 0.88 };
  glyphs.install({ glyph: (_character, _style, outline) => ({ ...glyph, right: outline ? 1.1 : 1 }) });
  const outline = { type: 'LabelOutline', width: 3, color: '#ff0000' };
  const node = show({ color: '#00ff00', parts: [{ type: 'Label', text: '一二', fontSize: 20 }, outline] });
  expect(draw(node).quads.map(({ box, color }) => [...box, color])).toEqual([
    [-20, -10, 2, 10, 0xff0000],
    [0, -10, 22, 10, 0xff0000],
    [-20, -10, 0, 10, 0x00ff00],
    [0, -10, 20, 10, 0x00ff00],
  ]);
});
