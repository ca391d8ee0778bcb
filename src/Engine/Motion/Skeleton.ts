import { stages } from '../Base/Steps';
import { Drawable } from '../Draw/Drawable';
import type { Pen } from '../Draw/Pen';
import { Color } from '../Math/Color';
import type { Fields } from '../Scene/Component';
import type { Guide, Node } from '../Scene/Node';
import { Playhead } from './Playhead';
import { Pose } from './Pose';
import { quads } from './QuadBatch';
import type { Animation, SkeletonData } from './SkeletonData';

/** One request to play an animation; tells its notifications from those of earlier requests. */
export interface TrackEntry {
  readonly animation: string;
  readonly loop: boolean;
  /** Seconds of one pass. */
  readonly duration: number;
}

/** Hears how animations go. All calls come from the frame's motion, none from within `play`. */
export interface SkeletonListener {
  start?(entry: TrackEntry): void;
  /** A pass is over; a repeated animation tells this once for each. */
  complete?(entry: TrackEntry): void;
  /** The entry is over: another one took its place, or its only pass is done. */
  end?(entry: TrackEntry): void;
  event?(entry: TrackEntry, name: string): void;
}

/** A running animation. */
class Run extends Playhead {
  /** Seconds since its start. */
  age = 0;

  constructor(
    readonly entry: TrackEntry,
    /** Null where the model lacks it. */
    readonly animation: Animation | null,
  ) {
    super(entry.duration, entry.loop, animation?.events);
  }
}

/**
 * Seconds that a pass lasts if the animation has no length or the model lacks it. Its end is reported all the same,
 * since others wait for it.
 */
const STILL_TIME = 0.5;
/** Seconds in which the bones go over from one animation to the next. */
const BLEND_TIME = 0.08;

/**
 * Shows a model of bones and pictures and plays its named animations, one at a time, while its node is live.
 *
 * Children of the node that have the name of a bone follow that bone. Bones are only moved when they are drawn, or when
 * the position of such a child is read.
 */
export class Skeleton extends Drawable implements Guide {
  static override readonly type = 'Skeleton';
  static override readonly fields: Fields = {
    data: 'skeleton',
    animation: 'value',
    loop: 'value',
    timeScale: 'value',
  };

  /** The animation to begin with; the model's default if empty. */
  animation = '';
  /** Whether that animation is repeated. */
  loop = true;
  /** How fast animations run; 0 holds them. */
  timeScale = 1;
  listener: SkeletonListener | null = null;

  private _data: SkeletonData | null = null;
  /** Created when it is needed: many models are never seen. */
  private pose: Pose | null = null;
  /** Whether the pose is up to date. */
  private isPosed = true;
  private run: Run | null = null;
  private blendFrom: Float64Array | null = null;
  private followers: { node: Node; bone: number }[] = [];
  /** Starts and ends that the listener has not heard of yet. */
  private news: { kind: 'start' | 'end'; entry: TrackEntry }[] | null = null;

  get data(): SkeletonData | null {
    return this._data;
  }

  set data(value: SkeletonData | null) {
    this._data = value;
    this.pose = null;
    this.blendFrom = null;
    this.run = null;
    if (!this.node) return;
    this.begin();
    if (this.node.live) this.findFollowers();
    this.changed();
  }

  /** The entry that was started last. */
  get current(): TrackEntry | null {
    return this.run?.entry ?? null;
  }

  /** Begins an animation from its start. One that the model lacks shows the pose at rest. */
  play(name: string, loop = true): TrackEntry {
    const before = this.run;
    const animation = this._data?.getAnimation(name) ?? null;
    const entry = { animation: name, loop, duration: animation?.duration || STILL_TIME };
    this.news ??= [];
    if (before && !before.finished) this.news.push({ kind: 'end', entry: before.entry });
    this.news.push({ kind: 'start', entry });
    // An animation that is restarted does not blend with itself.
    this.blendFrom = before && before.animation !== animation ? this.snapshot() : null;
    this.run = new Run(entry, animation);
    this.poseLater();
    return entry;
  }

  override onAttach(): void {
    this.begin();
  }

  override onLive(): void {
    this.findFollowers();
    stages.motion.add(this);
  }

  override onIdle(): void {
    stages.motion.remove(this);
  }

  override onDestroy(): void {
    this.dropFollowers();
  }

  step(dt: number): void {
    if (this.news) this.tellNews();
    const { run, listener } = this;
    if (!run) return;
    const { entry } = run;
    const time = dt * this.timeScale;
    const moments = run.advance(time);
    run.age += time;
    if (time !== 0) this.poseLater();
    if (moments.length === 0) return;
    for (const name of moments) {
      if (name === null) listener?.complete?.(entry);
      else listener?.event?.(entry, name);
      // The listener may have started another animation, which begins with the next frame.
      if (this.run !== run) return;
    }
    if (run.finished) listener?.end?.(entry);
  }

  draw(pen: Pen): void {
    this.placeNodes();
    const { pose, run, _data: data } = this;
    if (!pose || !run || !data) return;
    pose.dress(run.animation, run.time);
    const { matrices, pictures, alphas, colors, order } = pose;
    const tint = this.node.color;
    quads.begin(pen);
    for (const slot of order) {
      const picture = pictures[slot];
      if (!picture || alphas[slot] <= 0) continue;
      const { bone, x, y } = data.slots[slot];
      const at = bone * 6;
      const a = matrices[at];
      const b = matrices[at + 1];
      const c = matrices[at + 2];
      const d = matrices[at + 3];
      const centreX = a * x + c * y + matrices[at + 4];
      const centreY = b * x + d * y + matrices[at + 5];
      quads.add(picture, centreX, centreY, a, b, c, d, tinted(colors[slot], tint), alphas[slot]);
    }
    quads.end();
  }

  private begin(): void {
    if (this.run || !this._data) return;
    this.play(this.animation || this._data.defaultAnimation, this.loop);
  }

  private poseLater(): void {
    this.isPosed = false;
    this.changed();
  }

  /** Brings the bones, and the nodes that follow them, up to date. */
  placeNodes(): void {
    const { run } = this;
    if (this.isPosed || !this._data || !run) return;
    this.isPosed = true;
    this.pose ??= new Pose(this._data);
    const { pose } = this;
    pose.take(run.animation, run.time);
    if (this.blendFrom) {
      if (run.age < BLEND_TIME) pose.blend(this.blendFrom, run.age / BLEND_TIME);
      else this.blendFrom = null;
    }
    pose.solve();
    for (const { node, bone } of this.followers) {
      node.setPosition(pose.matrices[bone * 6 + 4], pose.matrices[bone * 6 + 5]);
    }
  }

  private snapshot(): Float64Array {
    this.placeNodes();
    return this.pose!.snapshot();
  }

  private findFollowers(): void {
    const bones = this._data?.bones ?? [];
    this.dropFollowers();
    for (const node of this.node.children) {
      const bone = bones.findIndex(item => item.name === node.name);
      if (bone < 0) continue;
      this.followers.push({ node, bone });
      node.guide = this;
    }
    this.isPosed = false;
  }

  private dropFollowers(): void {
    for (const { node } of this.followers) node.guide = null;
    this.followers = [];
  }

  private tellNews(): void {
    while (this.news?.length) {
      const { kind, entry } = this.news.shift()!;
      this.listener?.[kind]?.(entry);
    }
    this.news = null;
  }
}

/** 0xRRGGBB of a picture's own colour under the node's. */
function tinted(color: Color, tint: Color): number {
  if (color === Color.WHITE) return tint.toNumber();
  const channel = (a: number, b: number) => Math.round((a * b) / 255);
  return (channel(color.r, tint.r) << 16) | (channel(color.g, tint.g) << 8) | channel(color.b, tint.b);
}
