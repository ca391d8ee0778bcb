import { Buffer, BufferUsage, Geometry, RenderContainer, State, WebGLRenderer } from 'pixi.js';
import { paint } from '../Draw/paint';
import { picture } from '../Draw/picture';
import type { Node } from '../Scene/Node';
import { Batch, CORNER_WORDS, type DrawCall } from './Batch';
import { PageTextures } from './PageTextures';
import { PlacesTexture } from './PlacesTexture';
import { createSceneShader, PLACES_SLOT } from './sceneShader';

const CORNER_BYTES = CORNER_WORDS * 4;
const ALL_COLORS = 0b1111;

/** Milliseconds for which the picture before stands at most while pages of the next one are on their way. */
const LONGEST_WAIT = 400;

/** Draws the scene on a canvas, whenever its picture has changed. */
export class SceneRenderer {
  private readonly batch = new Batch();
  private readonly pages: PageTextures;
  private readonly places = new PlacesTexture();
  private readonly scene = createSceneShader();
  private readonly state = State.for2d();
  private readonly corners = new Buffer({
    data: this.batch.floats,
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
    shrinkToFit: false,
  });
  private readonly geometry = createGeometry(this.corners);
  private readonly content = new RenderContainer({ render: () => this.drawCalls() });
  /** The version of the picture that was recorded last. */
  private recorded = -1;
  /** Whether the canvas lacks something of it. */
  private isDue = true;
  /** When it is drawn even if pages are missing; null while none are. */
  private deadline: number | null = Number.POSITIVE_INFINITY;

  private constructor(private readonly pixi: WebGLRenderer) {
    this.pages = new PageTextures(pixi);
    pixi.canvas.addEventListener('webglcontextrestored', () => {
      this.pages.reset();
      this.invalidate();
      this.deadline = Number.POSITIVE_INFINITY;
    });
  }

  static async create(canvas: HTMLCanvasElement): Promise<SceneRenderer> {
    const pixi = new WebGLRenderer();
    await pixi.init({
      canvas,
      antialias: devicePixelRatio < 2,
      backgroundColor: 0x000000,
      skipExtensionImports: true,
    });
    return new SceneRenderer(pixi);
  }

  /** Shows the world from (0, 0) to the given size on a canvas of so many pixels. */
  resize(worldWidth: number, worldHeight: number, pixelWidth: number, pixelHeight: number): void {
    this.pixi.resize(pixelWidth, pixelHeight);
    const { uniforms } = this.scene;
    uniforms.uniforms.uScale.set([2 / worldWidth, 2 / worldHeight]);
    uniforms.update();
    this.invalidate();
    // The canvas is empty now. Before its first picture it may stay so.
    if (this.deadline !== Number.POSITIVE_INFINITY) this.deadline = 0;
  }

  /** Has the next call of `draw` draw in any case. */
  invalidate(): void {
    this.recorded = -1;
  }

  /** Whether there is something to see, and all of it stands on the canvas. */
  get isComplete(): boolean {
    return !this.isDue && this.batch.quadCount > 0;
  }

  draw(root: Node): void {
    if (this.pixi.context.isLost) return;
    this.follow(root);
    const isComplete = this.pages.prepare(this.batch.pages);
    if (this.isDue && this.mayDraw(isComplete)) {
      this.pixi.render(this.content);
      this.isDue = !isComplete;
    }
  }

  /** Records what has changed since the last frame. */
  private follow(root: Node): void {
    const { version } = picture;
    const isSame = this.recorded === version;
    if (isSame && !picture.hasMoved) return;
    picture.hasMoved = false;
    if (!isSame || !this.batch.places.follow()) this.record(root);
    // What changes while it is recorded, as characters that find their page full, shows in the next frame.
    this.recorded = version;
    this.isDue = true;
  }

  private mayDraw(isComplete: boolean): boolean {
    const now = performance.now();
    if (!isComplete) this.deadline ??= now + LONGEST_WAIT;
    else if (this.batch.quadCount > 0) this.deadline = null;
    return isComplete || now >= this.deadline!;
  }

  private record(root: Node): void {
    const { batch } = this;
    batch.begin();
    paint(root, batch);
    batch.end();
    this.corners.setDataWithSize(batch.floats, batch.quadCount * 4 * CORNER_WORDS, true);
    fitIndices(this.geometry.indexBuffer, batch.floats.length / (4 * CORNER_WORDS));
  }

  private drawCalls(): void {
    const { batch, pixi, scene, geometry } = this;
    pixi.texture.bindSource(this.places.update(batch.places), PLACES_SLOT);
    pixi.shader.bind(scene.shader);
    pixi.geometry.bind(geometry, scene.shader.glProgram);
    pixi.state.set(this.state);
    for (const call of batch.calls) {
      for (let slot = 0; slot < call.pages.length; slot++) {
        pixi.texture.bindSource(this.pages.get(call.pages[slot]), slot);
      }
      this.useStencil(call);
      // A mask without area still clears its plane.
      if (call.quads > 0) pixi.geometry.draw('triangle-list', call.quads * 6, call.firstQuad * 6);
    }
    this.leaveStencil();
  }

  private useStencil({ plane, tested, wanted }: DrawCall): void {
    const { gl, colorMask } = this.pixi;
    colorMask.setMask(plane ? 0 : ALL_COLORS);
    if (plane) {
      gl.enable(gl.STENCIL_TEST);
      gl.stencilMask(plane);
      gl.clear(gl.STENCIL_BUFFER_BIT);
      gl.stencilFunc(gl.ALWAYS, plane, plane);
      gl.stencilOp(gl.KEEP, gl.KEEP, gl.REPLACE);
    } else if (tested) {
      gl.enable(gl.STENCIL_TEST);
      gl.stencilMask(0);
      gl.stencilFunc(gl.EQUAL, wanted, tested);
    } else {
      gl.disable(gl.STENCIL_TEST);
    }
  }

  private leaveStencil(): void {
    const { gl, colorMask } = this.pixi;
    colorMask.setMask(ALL_COLORS);
    gl.disable(gl.STENCIL_TEST);
    gl.stencilMask(0xff);
  }
}

function createGeometry(buffer: Buffer): Geometry {
  const at = (word: number) => ({ buffer, stride: CORNER_BYTES, offset: word * 4 });
  return new Geometry({
    attributes: {
      aPosition: { ...at(0), format: 'float32x2' },
      aPicture: { ...at(2), format: 'float32x2' },
      aColor: { ...at(4), format: 'unorm8x4' },
      aMark: { ...at(5), format: 'uint32' },
    },
    indexBuffer: new Uint32Array(0),
  });
}

/** Every quad has the same pattern of indices, written once for as many as there is room for. */
function fitIndices(buffer: Buffer, quads: number): void {
  if (buffer.data.length >= quads * 6) return;
  const indices = new Uint32Array(quads * 6);
  for (let quad = 0; quad < quads; quad++) {
    const first = quad * 4;
    indices.set([first, first + 1, first + 2, first, first + 2, first + 3], quad * 6);
  }
  buffer.data = indices;
}
