import { type Key, Track } from './Track';

/** How a clip is written: what happens to the nodes beneath the player, by path ("" is the player's own). */
export interface ClipData {
  duration: number;
  loop?: boolean;
  nodes: Record<string, Partial<Record<ClipProperty, Key[]>>>;
  /** Names told to the player's listeners when their time has come. */
  events?: [time: number, name: string][];
}

/** Values of nodes that clips may change. `active` is 0 or 1 and should be held between keys. */
export type ClipProperty =
  'x' | 'y' | 'scaleX' | 'scaleY' | 'rotation' | 'opacity' | 'width' | 'height' | 'active';

/** A clip, ready to play. */
export interface Clip {
  readonly duration: number;
  readonly loop: boolean;
  readonly tracks: readonly { path: string; property: ClipProperty; track: Track }[];
  readonly events: readonly [time: number, name: string][];
}

/** The named animation clips of a view. */
export class ClipSet {
  private readonly clips = new Map<string, Clip>();

  constructor(
    readonly path: string,
    data: Record<string, ClipData>,
  ) {
    for (const [name, { duration, loop = false, nodes, events = [] }] of Object.entries(data)) {
      const tracks = Object.entries(nodes).flatMap(([path, values]) =>
        Object.entries(values).map(([property, keys]) => ({
          path,
          property: property as ClipProperty,
          track: new Track(keys),
        })),
      );
      this.clips.set(name, { duration, loop, tracks, events });
    }
  }

  get(name: string): Clip | null {
    return this.clips.get(name) ?? null;
  }

  get names(): string[] {
    return [...this.clips.keys()];
  }
}
