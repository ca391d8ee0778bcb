import type { Atlas } from '../Assets/Atlas';
import type { SpriteFrame } from '../Draw/SpriteFrame';
import { Color } from '../Math/Color';
import { type Key, Track } from './Track';

/** How a model is written. Parents stand before their children, slots from the lowest to the topmost. */
export interface SkeletonFile {
  /** The atlas that holds the pictures. */
  atlas: string;
  bones: BoneData[];
  slots: SlotData[];
  /** The first one is what the model does if it is told nothing. */
  animations: Record<string, AnimationData>;
}

/** A joint, placed in its parent's space. */
export interface BoneData {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A picture on a bone. */
export interface SlotData {
  name: string;
  bone: string;
  /** The frame shown unless an animation says otherwise; null shows none. */
  picture: string | null;
  /** The picture's centre in the bone's space. */
  x?: number;
  y?: number;
}

export type BoneChannel = 'x' | 'y' | 'rotation' | 'scaleX' | 'scaleY';

/** Places and turns are added to how the bone stands at rest, scales are multiplied. */
export interface AnimationData {
  duration: number;
  bones?: Record<string, Partial<Record<BoneChannel, Key[]>>>;
  slots?: Record<string, SlotChange>;
  /** From each time on, all slots from the lowest to the topmost. */
  order?: [time: number, slots: string[]][];
  events?: [time: number, name: string][];
}

export interface SlotChange {
  /** 0 to 1. */
  alpha?: Key[];
  color?: [time: number, hex: string][];
  picture?: [time: number, frame: string | null][];
}

/** The five numbers that place a bone, in the order in which poses hold them. */
export const CHANNELS: readonly BoneChannel[] = ['x', 'y', 'rotation', 'scaleX', 'scaleY'];

/** Values and the times from which they hold, in their order. */
export type Keys<T> = readonly (readonly [time: number, value: T])[];

export interface Animation {
  readonly duration: number;
  readonly bones: readonly { at: number; scales: boolean; track: Track }[];
  readonly alphas: readonly { slot: number; track: Track }[];
  readonly colors: readonly { slot: number; keys: Keys<Color> }[];
  readonly pictures: readonly { slot: number; keys: Keys<SpriteFrame | null> }[];
  readonly orders: Keys<readonly number[]>;
  readonly events: Keys<string>;
}

/** A model's bones, pictures and named animations, shared by all skeletons that show it. */
export class SkeletonData {
  readonly bones: readonly BoneData[];
  /** For each bone the index of its parent, -1 for none. */
  readonly parents: readonly number[];
  readonly slots: readonly { bone: number; x: number; y: number; picture: SpriteFrame | null }[];
  readonly defaultAnimation: string;
  private readonly animations = new Map<string, Animation>();

  /** Without an atlas the model moves as ever and shows nothing. */
  constructor(
    readonly path: string,
    file: SkeletonFile,
    private readonly atlas: Atlas | null,
  ) {
    const bones = indexed('bone', file.bones);
    const slots = indexed('slot', file.slots);
    this.bones = file.bones;
    this.parents = file.bones.map(bone => (bone.parent === undefined ? -1 : bones(bone.parent)));
    this.slots = file.slots.map(({ bone, x = 0, y = 0, picture }) => ({
      bone: bones(bone),
      x,
      y,
      picture: this.frame(picture),
    }));
    this.defaultAnimation = Object.keys(file.animations)[0] ?? '';
    for (const [name, data] of Object.entries(file.animations)) {
      this.animations.set(name, this.animation(data, bones, slots));
    }
  }

  getAnimation(name: string): Animation | null {
    return this.animations.get(name) ?? null;
  }

  get animationNames(): string[] {
    return [...this.animations.keys()];
  }

  private animation(data: AnimationData, bones: Find, slots: Find): Animation {
    const { duration, order = [], events = [] } = data;
    const changes = Object.entries(data.slots ?? {}).map(([name, change]) => ({
      slot: slots(name),
      ...change,
    }));
    return {
      duration,
      bones: Object.entries(data.bones ?? {}).flatMap(([name, channels]) =>
        (Object.entries(channels) as [BoneChannel, Key[]][]).map(([channel, keys]) => ({
          at: bones(name) * CHANNELS.length + CHANNELS.indexOf(channel),
          scales: channel === 'scaleX' || channel === 'scaleY',
          track: new Track(keys),
        })),
      ),
      alphas: changes.flatMap(({ slot, alpha }) => (alpha ? [{ slot, track: new Track(alpha) }] : [])),
      colors: changes.flatMap(({ slot, color }) =>
        color ? [{ slot, keys: mapValues(color, hex => Color.fromHex(hex)) }] : [],
      ),
      pictures: changes.flatMap(({ slot, picture }) =>
        picture ? [{ slot, keys: mapValues(picture, name => this.frame(name)) }] : [],
      ),
      orders: mapValues(order, names => names.map(slots)),
      events,
    };
  }

  private frame(name: string | null): SpriteFrame | null {
    return name === null ? null : (this.atlas?.getFrame(name) ?? null);
  }
}

type Find = (name: string) => number;

function indexed(kind: string, list: readonly { name: string }[]): Find {
  const indices = new Map(list.map((item, index) => [item.name, index]));
  return name => {
    const index = indices.get(name);
    if (index === undefined) throw new Error(`the model has no ${kind} "${name}"`);
    return index;
  };
}

function mapValues<A, B>(keys: Keys<A>, change: (value: A) => B): Keys<B> {
  return keys.map(([time, value]) => [time, change(value)]);
}
