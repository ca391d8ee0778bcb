import type { AnimationData, SkeletonFile } from '#engine/Motion/SkeletonData';
import type { NodeData, PartData } from '#engine/Scene/Prefab';
import type { Recipes } from '../build.ts';
import { UNIT_SCALE } from './board.ts';
import { PictureBook, type Placed } from './PictureBook.ts';
import { type Box, type Draw, Rig, type RigOptions } from './Rig.ts';
import { Sketch } from './Sketch.ts';

export interface ModelOptions {
  /** The animations that the game uses. The first one plays by default. */
  moves: readonly string[];
  /** Whether the model can be hit, or hits what it touches. */
  collides?: boolean;
}

/** Builds a figure with the options that its folder gives. */
export type BuildFigure = (options: RigOptions) => Rig;

/**
 * Collects the models of one folder for the build. Their pictures share an atlas, except figures with an atlas of their
 * own.
 */
export class ModelFolder {
  readonly book: PictureBook;
  private readonly skeletons: Record<string, SkeletonFile> = {};
  private readonly prefabs: Record<string, NodeData> = {};
  private readonly ownBooks: PictureBook[] = [];
  private readonly stills = new Map<string, Omit<NodeData, 'name'>>();

  /** `density` is the number of pixels per design pixel, if it differs from the default. */
  constructor(
    private readonly name: string,
    private readonly density?: number,
  ) {
    this.book = new PictureBook(`Model/${name}`, density);
  }

  /** An atlas for one figure, so that showing it does not require memory for all the others. */
  ownBook(figure: string): PictureBook {
    const book = new PictureBook(`Model/${this.name}/${figure}`, this.density);
    this.ownBooks.push(book);
    return book;
  }

  /** Starts a model that is built manually. */
  rig(name: string, options: Partial<RigOptions> = {}): Rig {
    return new Rig({ name, book: this.book, size: 1, ...options });
  }

  /** Adds a model that stands on its origin under an asset path. */
  addFigure(path: string, rig: Rig, options: ModelOptions): void {
    const { left, right, top } = rig.bounds;
    const node = this.animated(path, rig, options);
    const size = { width: Math.round(2 * Math.max(-left, right)), height: Math.round(top), anchorY: 0 };
    this.addPrefab(path, { ...node, ...size });
  }

  /** Adds a model that lies around its origin. */
  addAround(path: string, rig: Rig, options: ModelOptions): void {
    const { left, right, top, bottom } = rig.bounds;
    const size = {
      width: Math.round(2 * Math.max(-left, right)),
      height: Math.round(2 * Math.max(top, -bottom)),
    };
    this.addPrefab(path, { ...this.animated(path, rig, options), ...size });
  }

  addPrefab(path: string, data: NodeData): void {
    this.prefabs[path] = data;
  }

  /** A node that shows a model, with the nodes that follow its joints. */
  animated(path: string, rig: Rig, { moves, collides = true }: ModelOptions): NodeData {
    const name = path.slice(path.lastIndexOf('/') + 1);
    const asset = `Model/${this.name}/${name}`;
    const { animations, ...skeleton } = rig.skeleton;
    this.skeletons[asset] = { ...skeleton, animations: pick(animations, moves) };
    const parts: PartData[] = [{ type: 'Skeleton', data: asset }];
    if (collides) parts.push(collider(rig.bounds));
    const joints = skeleton.bones.filter(bone => bone.name.startsWith('ATTACHED_NODE:'));
    const children = joints.map(bone => ({ name: bone.name, ...rig.place(bone.name) }));
    return { name, parts, ...(children.length > 0 && { children }) };
  }

  /** The "hero" of a tower, who stands and attacks. `ground` is the height of the feet, `top` that of the head. */
  fighter(name: string, ground: number, build: BuildFigure): { node: NodeData; top: number } {
    const rig = build({ name, book: this.book, size: 1, ground, enlarged: 1 / UNIT_SCALE });
    const node = this.animated(`Prefab/Tower/${name}`, rig, { moves: ['stand', 'attack'], collides: false });
    return {
      node: { ...node, name: 'hero', scaleX: UNIT_SCALE, scaleY: UNIT_SCALE },
      top: rig.bounds.top * UNIT_SCALE,
    };
  }

  /** A picture on a node. Each is drawn once, however many models show it. */
  still(name: string, picture: string, draw: Draw, place: Partial<NodeData> = {}): NodeData {
    let look = this.stills.get(picture);
    if (!look) {
      const sketch = new Sketch();
      draw(sketch);
      look = this.nodeOf(this.book.add(picture, { '': sketch }, 1)['']);
      this.stills.set(picture, look);
    }
    return { name, ...look, ...place };
  }

  /** Pictures that differ between landscapes: the game uses "<picture>-<country>" from the atlas. */
  native(picture: string, draws: Record<string, Draw>): NodeData {
    const sketches = Object.entries(draws).map(([country, draw]) => {
      const sketch = new Sketch();
      draw(sketch);
      return [country, sketch];
    });
    const looks = this.book.add(picture, Object.fromEntries(sketches), 1);
    for (const [country, { frame }] of Object.entries(looks)) {
      if (frame !== `${picture}-${country}`) throw new Error(`${picture} of ${country} looks like ${frame}`);
    }
    return { name: 'country', ...this.nodeOf(Object.values(looks)[0]) };
  }

  private nodeOf({ frame, width, height, x, y }: Placed): Omit<NodeData, 'name'> {
    const anchors = { anchorX: 0.5 - x / width, anchorY: 0.5 + y / height };
    return { width, height, ...anchors, parts: [{ type: 'Sprite', frame: `${this.book.atlas}/${frame}` }] };
  }

  get recipes(): Recipes {
    const pictures = [this.book, ...this.ownBooks].flatMap(book => book.pictures);
    return { pictures, skeletons: this.skeletons, prefabs: this.prefabs };
  }
}

function pick(
  animations: Record<string, AnimationData>,
  names: readonly string[],
): Record<string, AnimationData> {
  return Object.fromEntries(
    names.map(name => {
      if (!animations[name]) throw new Error(`the model has no animation "${name}"`);
      return [name, animations[name]];
    }),
  );
}

/** A collider over a whole node whose origin is its centre. */
export function colliderOver({ width, height }: { width: number; height: number }): PartData {
  return collider({ left: -width / 2, right: width / 2, bottom: -height / 2, top: height / 2 });
}

/** A box with its corners cut off, which is closer to how figures are built. */
function collider({ left, right, bottom, top }: Box): PartData {
  const x = (right - left) / 4;
  const y = (top - bottom) / 4;
  const points = [
    ...[left + x, bottom, right - x, bottom, right, bottom + y, right, top - y],
    ...[right - x, top, left + x, top, left, top - y, left, bottom + y],
  ].map(Math.round);
  return { type: 'PolygonCollider', points };
}
