import { Container, WebGLRenderer } from 'pixi.js';
import '#engine/components';
import { SceneRenderer } from '#engine/Render/SceneRenderer';
import { Node } from '#engine/Scene/Node';

export const WIDTH = 720;
export const HEIGHT = 1280;
/** Small canvases, since only the main thread is measured. */
const ZOOM = 0.5;

/** One way to draw a scene. */
export interface Way {
  /** Changes the scene to that of a frame and draws it. */
  draw(frame: number): void;
  /** The light of every pixel of a frame. */
  read(frame: number): Uint8ClampedArray;
}

/** Fills a stage; returns what changes from frame to frame. */
type Fill<Stage> = (stage: Stage) => (frame: number) => void;

export async function bare(fill: Fill<Container>): Promise<Way> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    width: WIDTH,
    height: HEIGHT,
    resolution: ZOOM,
    antialias: true,
    backgroundColor: 0,
  });
  const stage = new Container();
  const change = fill(stage);
  return wayOf(renderer.canvas, frame => {
    change(frame);
    renderer.render(stage);
  });
}

export async function ours(fill: Fill<Node>): Promise<Way> {
  const canvas = document.createElement('canvas');
  const renderer = await SceneRenderer.create(canvas);
  renderer.resize(WIDTH, HEIGHT, WIDTH * ZOOM, HEIGHT * ZOOM);
  const stage = new Node();
  const change = fill(stage);
  const draw = (frame: number) => {
    change(frame);
    renderer.draw(stage);
  };
  return wayOf(canvas, draw, () => renderer.invalidate());
}

/** A scene without changes has to be drawn again before it can be read. */
function wayOf(canvas: HTMLCanvasElement, draw: (frame: number) => void, refresh = () => {}): Way {
  document.body.append(canvas);
  const read = (frame: number) => {
    refresh();
    draw(frame);
    const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d')!;
    copy.drawImage(canvas, 0, 0);
    return copy.getImageData(0, 0, canvas.width, canvas.height).data.filter((_value, at) => at % 4 !== 3);
  };
  return { draw, read };
}
