import { Pose } from '#engine/Motion/Pose';
import {
  type AnimationData,
  type BoneData,
  SkeletonData,
  type SkeletonFile,
  type SlotChange,
  type SlotData,
} from '#engine/Motion/SkeletonData';
import type { Key } from '#engine/Motion/Track';
import type { PictureBook } from './PictureBook.ts';
import { Sketch } from './Sketch.ts';

export type Draw = (sketch: Sketch) => unknown;

export interface RigOptions {
  name: string;
  book: PictureBook;
  /** Design pixels for one unit of the drawing. Figures are about 90 units tall. */
  size: number;
  /** The height of the model's ground above the origin, in design pixels. */
  ground?: number;
  /** Enlarges everything by this factor, for nodes that are scaled down. */
  enlarged?: number;
}

export interface Box {
  left: number;
  bottom: number;
  right: number;
  top: number;
}

export interface PartOptions {
  /** Alternative drawings for animations, under the names by which `look` finds them. */
  others?: Record<string, Draw>;
  /** Whether hits on this part count as hits on the model, true by default. */
  solid?: boolean;
}

/**
 * Builds a model from joints and drawings. Positions are in units of the drawing, relative to the parent joint, with y
 * upwards. Parts that are added later are on top.
 */
export class Rig {
  private readonly bones: BoneData[];
  private readonly slots: SlotData[] = [];
  private readonly boxes: { bone: string; box: Box; solid: boolean }[] = [];
  private readonly animations: Record<string, AnimationData> = {};
  private readonly frames: Record<string, Record<string, string>> = {};

  constructor(private readonly options: RigOptions) {
    const { ground = 0, enlarged = 1 } = options;
    this.bones = [
      { name: 'root', y: round(ground * enlarged), scaleX: round(enlarged), scaleY: round(enlarged) },
    ];
  }

  bone(name: string, parent: string, x: number, y: number, rotation = 0): this {
    const { size } = this.options;
    this.bones.push({ name, parent, x: round(x * size), y: round(y * size), rotation });
    return this;
  }

  part(name: string, bone: string, draw: Draw, { others = {}, solid = true }: PartOptions = {}): this {
    const { name: model, book, size } = this.options;
    const sketches: Record<string, Sketch> = {};
    for (const [look, drawLook] of Object.entries({ '': draw, ...others })) {
      sketches[look] = new Sketch();
      drawLook(sketches[look]);
    }
    const placed = book.add(`${model}-${name}`, sketches, size);
    const { frame, x, y, width, height } = placed[''];
    this.frames[name] = Object.fromEntries(Object.entries(placed).map(([look, item]) => [look, item.frame]));
    this.slots.push({ name, bone, picture: frame, x, y: -y });
    const box = { left: x - width / 2, right: x + width / 2, bottom: -y - height / 2, top: -y + height / 2 };
    this.boxes.push({ bone, box, solid });
    return this;
  }

  /** The frame of a part's drawing, "" for its first one. */
  look(part: string, name = ''): string {
    return this.frames[part][name];
  }

  hasPart(name: string): boolean {
    return name in this.frames;
  }

  /** Adds an animation with moves in units of the drawing. Moves of missing joints and parts are ignored. */
  animate(name: string, { bones = {}, slots = {}, ...rest }: AnimationData): this {
    const known = new Set(this.bones.map(bone => bone.name));
    const moves = Object.entries(bones)
      .filter(([bone]) => known.has(bone))
      .map(([bone, channels]) => [
        bone,
        { ...channels, ...this.scaled('x', bone, channels.x), ...this.scaled('y', bone, channels.y) },
      ]);
    const changes: [string, SlotChange][] = Object.entries(slots).filter(([slot]) => slot in this.frames);
    this.animations[name] = {
      ...rest,
      ...(moves.length > 0 && { bones: Object.fromEntries(moves) }),
      ...(changes.length > 0 && { slots: Object.fromEntries(changes) }),
    };
    return this;
  }

  get skeleton(): SkeletonFile {
    const { bones, slots, animations } = this;
    return { atlas: this.options.book.atlas, bones, slots, animations };
  }

  /** The position of a joint at rest, in design pixels. */
  place(bone: string): { x: number; y: number } {
    const at = this.bones.findIndex(item => item.name === bone) * 6;
    const { matrices } = this.pose;
    return { x: round(matrices[at + 4]), y: round(matrices[at + 5]) };
  }

  /** The box around the solid parts at rest. */
  get bounds(): Box {
    const { matrices } = this.pose;
    const xs: number[] = [];
    const ys: number[] = [];
    for (const { bone, box, solid } of this.boxes) {
      if (!solid) continue;
      const at = this.bones.findIndex(item => item.name === bone) * 6;
      const [a, b, c, d, x, y] = matrices.subarray(at, at + 6);
      for (const px of [box.left, box.right]) {
        for (const py of [box.bottom, box.top]) {
          xs.push(a * px + c * py + x);
          ys.push(b * px + d * py + y);
        }
      }
    }
    return { left: Math.min(...xs), right: Math.max(...xs), bottom: Math.min(...ys), top: Math.max(...ys) };
  }

  private get pose(): Pose {
    return new Pose(new SkeletonData(this.options.name, this.skeleton, null));
  }

  private scaled(channel: 'x' | 'y', bone: string, keys?: Key[]): Partial<Record<'x' | 'y', Key[]>> {
    if (!keys) return {};
    const { size, enlarged = 1 } = this.options;
    const unit = bone === 'root' ? size * enlarged : size;
    return { [channel]: keys.map(([time, value, ...way]) => [time, round(value * unit), ...way]) };
  }
}

function round(value: number): number {
  return Math.round(value * 100) / 100;
}
