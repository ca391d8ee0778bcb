import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import type { SpriteFrame } from '#engine/Draw/SpriteFrame';
import { engine } from '#engine/Engine';
import { BrowserView } from '#engine/Render/BrowserView';
import { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { boxesOf, MODEL, showSheet } from './sheet';

/** What the page has drawn since it was last set to zero: calls, textures, and single characters for them. */
const work = { draws: 0, textures: 0, characters: 0 };
const webgl = WebGL2RenderingContext.prototype;
count(webgl, 'drawElements', 'draws');
count(webgl, 'texImage2D', 'textures');
count(webgl, 'texSubImage2D', 'textures');
count(CanvasRenderingContext2D.prototype, 'getImageData', 'characters');

installBrowserDevice();
const view = await BrowserView.open(document.querySelector('main')!);
await new Promise(done => assets.open(new FetchSource('/build/resources/'), done));
await new Promise(done => assets.load('prefab', MODEL, done));

const tools = {
  engine,
  boxesOf,
  work,
  showLabels,
  showPicture,
  nextFrame,
  complete: () => view.complete(),
  gl: contextOf(document.querySelector('canvas')!),
};
export type SheetTools = typeof tools & { sheet: Node };
Object.assign(window, { tools: { ...tools, sheet: showSheet() } });

function count<Context extends object>(
  context: Context,
  method: keyof Context & string,
  kind: keyof typeof work,
): void {
  const original = context[method] as Function;
  Object.assign(context, {
    [method](this: Context, ...args: unknown[]) {
      work[kind]++;
      return original.apply(this, args);
    },
  });
}

function contextOf(canvas: HTMLCanvasElement): WebGL2RenderingContext {
  return canvas.getContext('webgl2')!;
}

/** A screen full of numbers in many sizes and colours, alone on the stage. */
function showLabels(amount: number): Label[] {
  for (const node of [...engine.stage.children]) node.destroy();
  return Array.from({ length: amount }, (_, index) => {
    const node = new Node();
    node.setPosition((index % 10) * 70 - 315, Math.floor(index / 10) * 40 - 600);
    engine.stage.addChild(node);
    return node.addComponent(Label, { text: '0123456789', fontSize: 12 + (index % 4) * 6 });
  });
}

/** Puts a picture on the stage, behind everything. */
async function showPicture(path: string): Promise<void> {
  const frame = await new Promise<SpriteFrame | null>(done =>
    assets.load('frame', path, (_error, frame) => done(frame)),
  );
  const node = new Node();
  node.setSize(frame!.width, frame!.height);
  engine.stage.insertChild(node, 0);
  node.addComponent(Sprite, { frame });
}

/** Waits until the scene has gone on and was drawn. */
function nextFrame(): Promise<void> {
  return new Promise(done => requestAnimationFrame(() => requestAnimationFrame(() => done())));
}
