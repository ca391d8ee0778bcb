import type { AssetType } from '#engine/Assets/AssetTypes';
import { assets } from '#engine/Assets/assets';
import { Graphics } from '#engine/Draw/Graphics';
import { createPage, SpriteFrame, whitePage } from '#engine/Draw/SpriteFrame';
import { engine } from '#engine/Engine';
import { MotionStreak } from '#engine/Motion/MotionStreak';
import { Skeleton } from '#engine/Motion/Skeleton';
import { tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { type NodeData, type PartData, Prefab } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import '#engine/components';

/** The model that stands on the sheet, from the game's resources. */
export const MODEL = 'Prefab/Monster/Goblin';

/** Red and green above, blue and yellow beneath, so that a picture shows how it lies. */
const COLORS = [
  [
    [255, 0, 0],
    [0, 200, 0],
  ],
  [
    [0, 0, 255],
    [255, 220, 0],
  ],
];
const QUARTERS = quarters(32);
const frames: Record<string, SpriteFrame> = {
  quarters: new SpriteFrame(QUARTERS),
  white: new SpriteFrame(whitePage),
  bordered: new SpriteFrame(QUARTERS, { borders: { left: 8, right: 8, top: 8, bottom: 8 } }),
};

type Place = Partial<Omit<NodeData, 'name' | 'parts' | 'children'>>;

function box(name: string, place: Place, parts: PartData[] = [], children: NodeData[] = []): NodeData {
  return { name, width: 100, height: 100, ...place, parts, children };
}

const sprite = (fields: Record<string, unknown> = {}): PartData => ({
  type: 'Sprite',
  frame: 'quarters',
  ...fields,
});
const label = (text: string, fields: Record<string, unknown> = {}): PartData => ({
  type: 'Label',
  text,
  ...fields,
});

function masked(name: string, x: number, mask: Record<string, unknown>, place: Place = {}): NodeData {
  const picture = box('picture', { width: 140, height: 140 }, [sprite()]);
  return box(name, { x, ...place }, [{ type: 'Mask', ...mask }], [picture]);
}

const ARROW = [-50, -20, 0, -20, 0, -50, 50, 0, 0, 50, 0, 20, -50, 20];

const SPRITES = box(
  'sprites',
  { y: 560 },
  [],
  [
    box('simple', { x: -310, width: 64, height: 64 }, [sprite()]),
    box('sliced', { x: -210, width: 110, height: 64 }, [sprite({ frame: 'bordered', mode: 'sliced' })]),
    box('tiled', { x: -100, width: 96, height: 64 }, [
      sprite({ mode: 'tiled', tilingX: 3, tilingY: 2, offsetX: 0.5 }),
    ]),
    box('filled', { x: -10, width: 64, height: 64 }, [sprite({ mode: 'filled', fillRange: 0.6 })]),
    box('radial', { x: 66, width: 64, height: 64 }, [
      sprite({ mode: 'filled', fillType: 'radial', fillRange: 0.7 }),
    ]),
    box('turned', { x: 146, width: 64, height: 64, rotation: 30 }, [sprite()]),
    box('mirrored', { x: 226, width: 64, height: 64, scaleX: -1, opacity: 128 }, [sprite()]),
    box('gray', { x: 306, width: 64, height: 64 }, [sprite()]),
    box('added', { x: 306, width: 20, height: 20, color: '#400000' }, [
      sprite({ frame: 'white', blend: 'add' }),
    ]),
  ],
);

const TEXTS = box(
  'texts',
  { y: 455 },
  [],
  [
    box('plain', { x: -250, y: 10 }, [label('Velmora 守城 123')]),
    box('outlined', { x: -40, y: 10, color: '#ffd75e' }, [
      label('获得金币 +500', { fontSize: 34, bold: true }),
      { type: 'LabelOutline', color: '#5a2d0c', width: 4 },
    ]),
    box('slanted', { x: 180, y: 14 }, [label('Italic 斜体', { italic: true })]),
    box('shrunk', { x: -280, y: -40, width: 120, height: 30 }, [
      label('A text too long for its box', { overflow: 'shrink' }),
    ]),
    box('wrapped', { x: -60, y: -50, width: 260 }, [
      label('各位玩家：本周活动已经开始，登录即可领取奖励。', {
        overflow: 'height',
        fontSize: 20,
        align: 'left',
      }),
    ]),
    box('rich', { x: 190, y: -50 }, [
      {
        type: 'RichText',
        text: '<b>等级</b> <color=#ff6040>12</c> <outline color=#203060 width=3>满</outline>\n<size=34>大</size><u>下划线</u>',
        maxWidth: 220,
      },
    ]),
  ],
);

const MASKS = box(
  'masks',
  { y: 300 },
  [],
  [
    masked('rect', -300, {}),
    masked('turned', -180, {}, { rotation: 30 }),
    masked('ellipse', -60, { shape: 'ellipse' }),
    masked('polygon', 60, { shape: 'polygon', points: ARROW }),
    masked('inverted', 180, { shape: 'ellipse', inverted: true }),
    box(
      'nested',
      { x: 300 },
      [{ type: 'Mask' }],
      [
        box(
          'ellipse',
          { x: 30, width: 120 },
          [{ type: 'Mask', shape: 'ellipse' }],
          [masked('hole', 0, { inverted: true }, { width: 30, height: 30, rotation: 45 })],
        ),
      ],
    ),
  ],
);

const DRAWINGS = box(
  'drawings',
  { y: 170 },
  [],
  [
    box('range', { x: -280 }, [
      { type: 'Graphics', lineWidth: 5, strokeColor: '#fb3b00', fillColor: '#fb3b0060' },
    ]),
    box('line', { x: -130 }, [{ type: 'Graphics', lineWidth: 10, strokeColor: '#40e0ff80' }]),
    box('arrow', { x: 20 }, [{ type: 'Graphics', fillColor: '#30c060' }]),
    box('sparks', { x: 160, y: -40 }, [
      {
        type: 'ParticleSystem',
        frame: 'quarters',
        rate: 40,
        speed: 90,
        directionSpread: 40,
        startScale: 0.5,
        endScale: 0.1,
        spin: 90,
      },
    ]),
    box('trail', { x: 290 }, [{ type: 'MotionStreak', stroke: 16, fadeTime: 0.6 }]),
  ],
);

const CONTROLS = box(
  'controls',
  { y: 50 },
  [],
  [
    box(
      'button',
      { x: -270, width: 140, height: 56, color: '#e08030' },
      [sprite({ frame: 'bordered', mode: 'sliced' }), { type: 'Button' }],
      [box('text', {}, [label('0', { bold: true })])],
    ),
    box(
      'tabs',
      { x: -50 },
      [{ type: 'ToggleGroup' }],
      ['a', 'b'].map((name, index) =>
        box(
          name,
          { x: index * 80 - 40, width: 60, height: 56, color: '#506080' },
          [sprite(), { type: 'Toggle', checkMark: 'mark', checked: index === 0 }],
          [box('mark', { width: 30, height: 30 }, [label('✓', { bold: true })])],
        ),
      ),
    ),
    box('field', { x: 200, width: 280, height: 56, color: '#d8e0f0' }, [
      sprite({ frame: 'white' }),
      { type: 'EditBox', placeholder: '请输入', maxLength: 6 },
    ]),
    box(
      'progress',
      { x: -270, y: -60, width: 140, height: 20 },
      [{ type: 'ProgressBar', bar: 'bar', progress: 0.7 }],
      [
        box('bar', { x: -70, anchorX: 0, width: 140, height: 20, color: '#60d060' }, [
          sprite({ frame: 'bordered', mode: 'sliced' }),
        ]),
      ],
    ),
    box(
      'pinned',
      { x: 200, y: -70, width: 280, height: 60 },
      [],
      [box('corner', { width: 40, height: 20 }, [sprite(), { type: 'Alignment', right: 10, bottom: 5 }])],
    ),
  ],
);

const ROWS = Array.from({ length: 20 }, (_, row) =>
  box(
    `row${row}`,
    { width: 300, height: 50, color: row % 2 ? '#7080a0' : '#8898b8' },
    [sprite({ frame: 'white' })],
    [box('text', {}, [label(`第 ${row + 1} 行`)])],
  ),
);
const LIST = box(
  'list',
  { x: -180, y: -330, width: 320, height: 480 },
  [{ type: 'ScrollView' }],
  [
    box(
      'view',
      { width: 320, height: 480 },
      [{ type: 'Mask' }],
      [
        box(
          'content',
          { y: 240, anchorY: 1, width: 320 },
          [{ type: 'Layout', direction: 'vertical', resize: 'container', spacingY: 10, paddingTop: 10 }],
          ROWS,
        ),
      ],
    ),
  ],
);

const SHEET = box(
  'sheet',
  { width: 720, height: 1280 },
  [],
  [SPRITES, TEXTS, MASKS, DRAWINGS, CONTROLS, LIST],
);

/**
 * Puts one of everything that can be drawn or touched on the stage. The resources have to be open, with the
 * model loaded.
 */
export function showSheet(): Node {
  const sheet = new Prefab('', SHEET, find).instantiate();
  sheet.find('sprites/gray')!.getComponent(Sprite)!.gray = true;
  drawLines(sheet.find('drawings')!);
  const button = sheet.find('controls/button')!;
  const count = button.find('text')!.getComponent(Label)!;
  button.on(TouchType.End, () => {
    count.text = String(Number(count.text) + 1);
  });
  const model = assets.get('prefab', MODEL)!.instantiate();
  model.setPosition(180, -480);
  sheet.addChild(model);
  engine.stage.addChild(sheet);
  return sheet;
}

function drawLines(drawings: Node): void {
  const range = drawings.find('range')!.getComponent(Graphics)!;
  range.circle(0, 0, 45);
  range.fill();
  range.stroke();
  const line = drawings.find('line')!.getComponent(Graphics)!;
  line.moveTo(-50, -40);
  for (const [x, y] of [
    [-20, 40],
    [0, -40],
    [50, -30],
    [50, 40],
  ])
    line.lineTo(x, y);
  line.stroke();
  const arrow = drawings.find('arrow')!.getComponent(Graphics)!;
  arrow.moveTo(ARROW[0], ARROW[1]);
  for (let at = 2; at < ARROW.length; at += 2) arrow.lineTo(ARROW[at], ARROW[at + 1]);
  arrow.fill();
  const trail = drawings.find('trail')!;
  tween(trail).by(0.5, { x: 40, y: 60 }).by(0.5, { x: -40, y: -60 }).repeat().start();
}

/** Where everything on the sheet stands, but for what moves by itself. */
export function boxesOf(node: Node, path = ''): Record<string, number[]> {
  if (node.getComponent(MotionStreak) || node.getComponent(Skeleton)) return {};
  const { x, y, width, height } = node.worldBox();
  const boxes = { [path]: [x, y, width, height].map(value => Math.round(value * 1000) / 1000) };
  for (const child of node.children) Object.assign(boxes, boxesOf(child, `${path}/${child.name}`));
  return boxes;
}

function find(type: AssetType, path: string): unknown {
  return type === 'frame' ? frames[path] : assets.get(type, path);
}

function quarters(size: number) {
  const pixels = new Uint8Array(size * size * 4);
  for (let at = 0; at < size * size; at++) {
    const color = COLORS[at < (size * size) / 2 ? 0 : 1][at % size < size / 2 ? 0 : 1];
    pixels.set([...color, 255], at * 4);
  }
  return createPage(size, size, pixels);
}
