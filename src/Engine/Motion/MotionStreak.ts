import { stages } from '../Base/Steps';
import { Drawable } from '../Draw/Drawable';
import type { Pen } from '../Draw/Pen';
import { type SpriteFrame, whitePage } from '../Draw/SpriteFrame';
import type { Vec2 } from '../Math/Vec2';
import type { Fields } from '../Scene/Component';

interface Mark extends Vec2 {
  age: number;
}

/** Draws a ribbon along the way that its node has come, thinner and fainter towards its end. */
export class MotionStreak extends Drawable {
  static override readonly type = 'MotionStreak';
  static override readonly fields: Fields = {
    stroke: 'value',
    fadeTime: 'value',
    minDistance: 'value',
    frame: 'frame',
  };

  /** The ribbon's width at the node, on the screen. */
  stroke = 10;
  /** Seconds until a place on the way is forgotten. */
  fadeTime = 0.4;
  /** The way between two remembered places. */
  minDistance = 4;
  /** Laid along the ribbon, its left edge at the node; a plain ribbon without one. */
  frame: SpriteFrame | null = null;

  /** In the world, the newest first. */
  private marks: Mark[] = [];

  override onLive(): void {
    this.marks = [];
    stages.motion.add(this);
  }

  override onIdle(): void {
    stages.motion.remove(this);
  }

  step(dt: number): void {
    for (const mark of this.marks) mark.age += dt;
    while (this.marks.length > 0 && this.marks.at(-1)!.age >= this.fadeTime) this.marks.pop();
    const here = this.node.toWorld();
    const last = this.marks[0];
    if (!last || Math.hypot(here.x - last.x, here.y - last.y) >= this.minDistance) {
      this.marks.unshift({ ...here, age: 0 });
    }
    this.changed();
  }

  draw(pen: Pen): void {
    const matrix = this.node.worldMatrix();
    const flat = matrix.a * matrix.d === matrix.b * matrix.c;
    if (this.marks.length < 2 || this.stroke <= 0 || flat) return;
    const { frame, marks, fadeTime } = this;
    const rgb = this.node.color.toNumber();
    const way: Mark[] = [{ ...this.node.toWorld(), age: 0 }, ...marks.slice(1)];
    const xy: number[] = [];
    const uv: number[] = [];
    const colors: number[] = [];
    const indices: number[] = [];
    way.forEach((mark, index) => {
      const ahead = way[Math.max(0, index - 1)];
      const behind = way[Math.min(way.length - 1, index + 1)];
      const length = Math.hypot(ahead.x - behind.x, ahead.y - behind.y) || 1;
      const left = 1 - mark.age / fadeTime;
      const half = (this.stroke / 2) * left;
      const acrossX = (-(ahead.y - behind.y) / length) * half;
      const acrossY = ((ahead.x - behind.x) / length) * half;
      const upper = matrix.applyInverse(mark.x + acrossX, mark.y + acrossY);
      const lower = matrix.applyInverse(mark.x - acrossX, mark.y - acrossY);
      xy.push(upper.x, upper.y, lower.x, lower.y);
      const u = frame ? frame.u1 - (frame.u1 - frame.u0) * left : 0.5;
      uv.push(u, frame?.v0 ?? 0.5, u, frame?.v1 ?? 0.5);
      const color = ((Math.round(left * 255) << 24) | rgb) >>> 0;
      colors.push(color, color);
      const at = index * 2;
      if (index > 0) indices.push(at - 2, at - 1, at + 1, at - 2, at + 1, at);
    });
    pen.triangles(frame?.page ?? whitePage, xy, uv, indices, colors);
  }
}
