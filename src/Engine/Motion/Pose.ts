import type { SpriteFrame } from '../Draw/SpriteFrame';
import { Color } from '../Math/Color';
import { type Animation, CHANNELS, type Keys, type SkeletonData } from './SkeletonData';

const SIZE = CHANNELS.length;
const DEGREE = Math.PI / 180;

/** How the bones and pictures of one skeleton stand at a moment. */
export class Pose {
  /** The pictures' slots from the lowest to the topmost. */
  order: readonly number[];
  readonly pictures: (SpriteFrame | null)[];
  readonly alphas: number[];
  readonly colors: Color[];
  /** For each bone its transform into the skeleton's space: a, b, c, d, x, y. */
  readonly matrices: Float64Array;

  /** For each bone its place in its parent's space, as `CHANNELS` lists it. */
  private readonly places: Float64Array;
  private readonly rest: Float64Array;
  private readonly restOrder: readonly number[];

  constructor(private readonly data: SkeletonData) {
    const { bones, slots } = data;
    this.rest = new Float64Array(
      bones.flatMap(({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 }) => [
        x,
        y,
        rotation,
        scaleX,
        scaleY,
      ]),
    );
    this.places = this.rest.slice();
    this.matrices = new Float64Array(bones.length * 6);
    this.order = this.restOrder = slots.map((_, index) => index);
    this.pictures = slots.map(slot => slot.picture);
    this.alphas = slots.map(() => 1);
    this.colors = slots.map(() => Color.WHITE);
    this.solve();
  }

  /** A copy of where the bones stand, to blend from. */
  snapshot(): Float64Array {
    return this.places.slice();
  }

  /** Puts the bones where an animation has them at a time, or to rest. */
  take(animation: Animation | null, time: number): void {
    const { places, rest } = this;
    places.set(rest);
    if (!animation) return;
    for (const { at, scales, track } of animation.bones) {
      if (scales) places[at] *= track.at(time);
      else places[at] += track.at(time);
    }
  }

  /** Takes the pictures that an animation shows at a time, which matter only where they are drawn. */
  dress(animation: Animation | null, time: number): void {
    const { data } = this;
    this.order = this.restOrder;
    for (let slot = 0; slot < data.slots.length; slot++) {
      this.pictures[slot] = data.slots[slot].picture;
      this.alphas[slot] = 1;
      this.colors[slot] = Color.WHITE;
    }
    if (!animation) return;
    for (const { slot, track } of animation.alphas) this.alphas[slot] = track.at(time);
    for (const { slot, keys } of animation.colors) this.colors[slot] = colorAt(keys, time);
    for (const { slot, keys } of animation.pictures) {
      const index = lastAt(keys, time);
      if (index >= 0) this.pictures[slot] = keys[index][1];
    }
    const order = lastAt(animation.orders, time);
    if (order >= 0) this.order = animation.orders[order][1];
  }

  /** Moves the bones back towards an earlier pose; `share` is the part of this pose that stays. */
  blend(from: Float64Array, share: number): void {
    const { places } = this;
    for (let at = 0; at < places.length; at++) places[at] = from[at] + (places[at] - from[at]) * share;
  }

  /** Works out the matrices. */
  solve(): void {
    const { places, matrices } = this;
    const { parents } = this.data;
    for (let bone = 0; bone < parents.length; bone++) {
      const at = bone * SIZE;
      const x = places[at];
      const y = places[at + 1];
      const angle = places[at + 2] * DEGREE;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const a = cos * places[at + 3];
      const b = sin * places[at + 3];
      const c = -sin * places[at + 4];
      const d = cos * places[at + 4];
      const out = bone * 6;
      if (parents[bone] < 0) {
        matrices[out] = a;
        matrices[out + 1] = b;
        matrices[out + 2] = c;
        matrices[out + 3] = d;
        matrices[out + 4] = x;
        matrices[out + 5] = y;
        continue;
      }
      const up = parents[bone] * 6;
      const pa = matrices[up];
      const pb = matrices[up + 1];
      const pc = matrices[up + 2];
      const pd = matrices[up + 3];
      matrices[out] = pa * a + pc * b;
      matrices[out + 1] = pb * a + pd * b;
      matrices[out + 2] = pa * c + pc * d;
      matrices[out + 3] = pb * c + pd * d;
      matrices[out + 4] = pa * x + pc * y + matrices[up + 4];
      matrices[out + 5] = pb * x + pd * y + matrices[up + 5];
    }
  }
}

/** The index of the last key at or before a time, -1 before the first. */
function lastAt(keys: Keys<unknown>, time: number): number {
  let index = keys.length - 1;
  while (index >= 0 && keys[index][0] > time) index--;
  return index;
}

function colorAt(keys: Keys<Color>, time: number): Color {
  const index = lastAt(keys, time);
  if (index < 0) return keys[0][1];
  const [from, color] = keys[index];
  const next = keys[index + 1];
  return next ? color.mix(next[1], (time - from) / (next[0] - from)) : color;
}
