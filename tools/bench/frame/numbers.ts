import { BitmapText, CanvasSource, Particle, ParticleContainer, Rectangle, Sprite, Texture } from 'pixi.js';
import { GlyphAtlas } from '#engine/Render/GlyphAtlas';
import '#engine/Render/fontFaces';
import { Node } from '#engine/Scene/Node';
import { ASCENT, advanceOf, LINE_HEIGHT } from '#engine/Text/font';
import { glyphs } from '#engine/Text/Glyphs';
import { Label } from '#engine/Widgets/Label';
import { bare, HEIGHT, ours, type Way } from './ways';

const SIZE = 24;
const FONT = `500 ${SIZE}px "Noto Sans SC"`;
const DIGITS = 5;
/** All digits are equally wide. */
const ADVANCE = advanceOf('0', false) * SIZE;

/**
 * Centred numbers that change in every frame: as labels, as texts of PixiJS, and as manually placed pictures of digits,
 * which is the minimum that has to be drawn.
 */
export async function numbers(count: number): Promise<Record<string, Way>> {
  await document.fonts.load(FONT, '0123456789');
  glyphs.install(new GlyphAtlas());
  const places = Array.from({ length: count }, (_, at) => ({
    x: 40 + (at % 10) * 70,
    y: Math.floor(at / 10) * 40,
  }));
  const textOf = (at: number, frame: number) => String((at * 7919 + frame * 613) % 100_000);
  const digits = drawDigits();

  /** Shows the numbers with one picture for each digit. Unused pictures are placed outside the screen. */
  const byHand = (add: () => { texture: Texture; x: number; y: number }) => {
    const rows = places.map(({ y }) => Array.from({ length: DIGITS }, () => Object.assign(add(), { y })));
    return (frame: number) => {
      for (let at = 0; at < count; at++) {
        const text = textOf(at, frame);
        const left = places[at].x - (text.length * ADVANCE) / 2;
        for (let digit = 0; digit < DIGITS; digit++) {
          const picture = rows[at][digit];
          picture.x = digit < text.length ? left + digit * ADVANCE : -100;
          if (digit < text.length) picture.texture = digits[text.charCodeAt(digit) - 48];
        }
      }
    };
  };

  return {
    ours: await ours(stage => {
      const labels = places.map(({ x, y }) => {
        const node = new Node();
        node.anchorY = 1;
        node.setPosition(x, HEIGHT - y);
        stage.addChild(node);
        return node.addComponent(Label, { fontSize: SIZE });
      });
      return frame => {
        for (let at = 0; at < count; at++) labels[at].text = textOf(at, frame);
      };
    }),
    texts: await bare(stage => {
      const style = { fontFamily: 'Noto Sans SC', fontWeight: '500', fontSize: SIZE, fill: 'white' } as const;
      const texts = places.map(({ x, y }) => {
        const text = stage.addChild(new BitmapText({ text: '0', style, anchor: { x: 0.5, y: 0 } }));
        text.position.set(x, y);
        return text;
      });
      return frame => {
        for (let at = 0; at < count; at++) texts[at].text = textOf(at, frame);
      };
    }),
    'digits as sprites': await bare(stage => byHand(() => stage.addChild(new Sprite(digits[0])))),
    'digits as particles': await bare(stage => {
      const container = stage.addChild(
        new ParticleContainer({
          dynamicProperties: { position: true, uvs: true, vertex: false, rotation: false, color: false },
        }),
      );
      return byHand(() => container.addParticle(new Particle({ texture: digits[0] })));
    }),
  };
}

function drawDigits(): Texture[] {
  const cell = Math.ceil(ADVANCE) + 2;
  const height = SIZE * LINE_HEIGHT;
  const canvas = document.createElement('canvas');
  canvas.width = cell * 10;
  canvas.height = height;
  const context = canvas.getContext('2d')!;
  context.font = FONT;
  context.fillStyle = 'white';
  const baseline = (height - SIZE) / 2 + SIZE * ASCENT;
  for (let digit = 0; digit < 10; digit++) context.fillText(String(digit), digit * cell, baseline);
  const source = new CanvasSource({ resource: canvas });
  return Array.from(
    { length: 10 },
    (_, digit) => new Texture({ source, frame: new Rectangle(digit * cell, 0, cell, height) }),
  );
}
