import { frameQueue } from '../Base/FrameQueue';
import { device } from '../Device/Device';
import { type PageBox, TextInputBrowser } from '../Device/TextInputBrowser';
import { engine } from '../Engine';
import type { Rect } from '../Math/Rect';
import type { Vec2 } from '../Math/Vec2';
import { glyphs } from '../Text/Glyphs';
import { EditBox } from '../Widgets/EditBox';
import { turnWheel } from '../Widgets/turnWheel';
import { GlyphAtlas } from './GlyphAtlas';
import { SceneRenderer } from './SceneRenderer';

/** The scene goes on at most this often, also on faster displays. */
const FRAME = 1000 / 60;
/** Displays are not quite regular: a frame that comes this much early still counts. */
const EARLY = 3;
const MAX_PIXEL_RATIO = 2.5;

/** The scene on a page: its canvas, the frames of the display, and the player's fingers, mouse and keyboard. */
export class BrowserView {
  private readonly glyphAtlas = new GlyphAtlas();
  /** CSS pixels for each design pixel. */
  private zoom = 1;
  /** The fingers and buttons that press on the canvas. */
  private readonly pressing = new Set<number>();
  private lastStep = performance.now();
  private nextStep = 0;

  private constructor(
    private readonly frame: HTMLElement,
    private readonly canvas: HTMLCanvasElement,
    private readonly renderer: SceneRenderer,
  ) {
    glyphs.install(this.glyphAtlas);
    device.textInput = new TextInputBrowser({
      toPage: box => this.toPage(box),
      isEditBox: (x, y) => engine.touch.nodesUnder(this.toWorld(x, y))[0]?.getComponent(EditBox) != null,
    });
    new ResizeObserver(() => this.resize()).observe(frame);
    this.resize();
    this.listen();
    requestAnimationFrame(this.onFrame);
  }

  /** Begins to show the scene in an element of the page, as large as it fits there. */
  static async open(frame: HTMLElement): Promise<BrowserView> {
    const canvas = document.createElement('canvas');
    frame.append(canvas);
    return new BrowserView(frame, canvas, await SceneRenderer.create(canvas));
  }

  /** Waits until the scene stands on the canvas with all its pictures. */
  async complete(): Promise<void> {
    do await new Promise(requestAnimationFrame);
    while (!this.renderer.isComplete);
  }

  private readonly onFrame = (now: number): void => {
    requestAnimationFrame(this.onFrame);
    if (now < this.nextStep - EARLY) return;
    this.nextStep = Math.max(this.nextStep + FRAME, now);
    engine.stepFrame((now - this.lastStep) / 1000);
    this.lastStep = now;
    this.renderer.draw(engine.stage);
  };

  private resize(): void {
    const { clientWidth, clientHeight } = this.frame;
    if (clientWidth === 0 || clientHeight === 0) return;
    this.zoom = engine.stage.fit(clientWidth, clientHeight);
    const { width, height } = engine.stage;
    const ratio = Math.min(devicePixelRatio, MAX_PIXEL_RATIO);
    this.canvas.style.width = `${width * this.zoom}px`;
    this.canvas.style.height = `${height * this.zoom}px`;
    const pixels = this.zoom * ratio;
    this.renderer.resize(width, height, Math.round(width * pixels), Math.round(height * pixels));
    this.glyphAtlas.setResolution(pixels);
    this.renderer.draw(engine.stage);
  }

  private listen(): void {
    const { canvas } = this;
    const at = (event: PointerEvent | WheelEvent) => this.toWorld(event.clientX, event.clientY);
    const cancel = (id: number) => {
      this.pressing.delete(id);
      frameQueue.post(() => engine.touch.cancel(id));
    };
    canvas.addEventListener('pointerdown', event => {
      if (event.button !== 0) return;
      canvas.setPointerCapture(event.pointerId);
      this.pressing.add(event.pointerId);
      const place = at(event);
      frameQueue.post(() => engine.touch.start(event.pointerId, place, event.timeStamp));
    });
    canvas.addEventListener('pointermove', event => {
      if (!this.pressing.has(event.pointerId)) return;
      const place = at(event);
      frameQueue.post(() => engine.touch.move(event.pointerId, place));
    });
    canvas.addEventListener('pointerup', event => {
      this.pressing.delete(event.pointerId);
      const place = at(event);
      frameQueue.post(() => engine.touch.end(event.pointerId, place, event.timeStamp));
    });
    canvas.addEventListener('pointercancel', event => cancel(event.pointerId));
    // A button that is let go over another window is never heard of.
    window.addEventListener('blur', () => [...this.pressing].forEach(cancel));
    canvas.addEventListener('wheel', event => {
      event.preventDefault();
      const lines = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? 40 : 1 / this.zoom;
      const place = at(event);
      frameQueue.post(() => turnWheel(place, event.deltaX * lines, event.deltaY * lines));
    });
    canvas.addEventListener('contextmenu', event => event.preventDefault());
  }

  private toWorld(clientX: number, clientY: number): Vec2 {
    const box = this.canvas.getBoundingClientRect();
    return { x: (clientX - box.left) / this.zoom, y: (box.bottom - clientY) / this.zoom };
  }

  private toPage(box: Rect): PageBox {
    const canvas = this.canvas.getBoundingClientRect();
    return {
      left: canvas.left + box.x * this.zoom,
      top: canvas.bottom - box.top * this.zoom,
      width: box.width * this.zoom,
      height: box.height * this.zoom,
    };
  }
}
