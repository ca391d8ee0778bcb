import { type Stepped, stages } from '../Base/Steps';
import { Color } from '../Math/Color';
import type { Vec2 } from '../Math/Vec2';
import { Component } from '../Scene/Component';
import { Node } from '../Scene/Node';
import { type Easing, easing } from './Easing';

/** The numbers and colours of an object. */
export type Goal<T> = { [K in keyof T as T[K] extends number | Color ? K : never]?: T[K] };

export interface TweenOptions {
  easing?: Easing;
}

/** A step that takes time. `begin` reads the target's values and returns the function that changes them. */
interface Stretch {
  duration: number;
  begin(): (t: number) => void;
}

/** Back to the first step, `times` times in all. */
interface Repeat {
  times: number;
  done: number;
}

type TweenStep = Stretch | Repeat | (() => void);

const running = new WeakMap<object, Set<Tween<object>>>();

/**
 * Changes an object's numbers and colours over time, step after step.
 *
 * Tweens of nodes and components advance while their node is live, wait while it is detached or hidden, and
 * end when it is destroyed. Times are frame time.
 */
export class Tween<T extends object> implements Stepped {
  private readonly steps: TweenStep[] = [];
  private readonly node: Node | null;
  private index = 0;
  private elapsed = 0;
  private advance: ((t: number) => void) | null = null;
  private stopped = true;

  constructor(private readonly target: T) {
    if (target instanceof Node) this.node = target;
    else this.node = target instanceof Component ? target.node : null;
  }

  /** Moves all given values to their goals at once. A duration of 0 sets them. */
  to(duration: number, goal: Goal<T>, options?: TweenOptions): this {
    return this.change(duration, goal, false, options);
  }

  /** Changes numbers by the given amounts, from wherever they are when the step begins. */
  by(duration: number, change: Goal<T>, options?: TweenOptions): this {
    return this.change(duration, change, true, options);
  }

  /** Moves a node along a cubic Bézier curve whose points are relative to where it starts. */
  curveBy(duration: number, control1: Vec2, control2: Vec2, end: Vec2, options: TweenOptions = {}): this {
    const place = this.target as unknown as Vec2;
    const ease = easing(options.easing ?? 'linear');
    return this.add({
      duration,
      begin: () => {
        const { x, y } = place;
        return time => {
          const t = ease(time);
          const a = 3 * t * (1 - t) ** 2;
          const b = 3 * t * t * (1 - t);
          const c = t ** 3;
          place.x = x + a * control1.x + b * control2.x + c * end.x;
          place.y = y + a * control1.y + b * control2.y + c * end.y;
        };
      },
    });
  }

  delay(duration: number): this {
    return this.add({ duration, begin: () => () => {} });
  }

  call(callback: () => void): this {
    return this.add(callback);
  }

  /** Runs everything so far again, so that it runs this many times in all; for ever if not told. */
  repeat(times = Number.POSITIVE_INFINITY): this {
    return this.add({ times, done: 0 });
  }

  start(): this {
    if (!this.stopped) return this;
    this.stopped = false;
    this.index = 0;
    this.elapsed = 0;
    this.advance = null;
    let tweens = running.get(this.target);
    if (!tweens) running.set(this.target, (tweens = new Set()));
    tweens.add(this as unknown as Tween<object>);
    stages.motion.add(this);
    return this;
  }

  /** Ends the tween where it is. */
  stop(): void {
    if (this.stopped) return;
    this.stopped = true;
    stages.motion.remove(this);
    running.get(this.target)?.delete(this as unknown as Tween<object>);
  }

  /** Advances by dt; time that one step leaves over goes to the next. */
  step(dt: number): void {
    let left = dt;
    let leftAtRepeat = Number.POSITIVE_INFINITY;
    while (!this.stopped && this.isTargetLive()) {
      const step = this.steps[this.index];
      if (!step) {
        this.stop();
      } else if (typeof step === 'function') {
        this.index++;
        step();
      } else if ('times' in step) {
        this.finishPass(step);
        // An endless repetition that takes no time would never leave this frame.
        if (left === leftAtRepeat && step.times === Number.POSITIVE_INFINITY) return;
        leftAtRepeat = left;
      } else {
        left = this.pass(step, left);
        if (left < 0) return;
      }
    }
  }

  private isTargetLive(): boolean {
    if (!this.node) return true;
    if (!this.node.isValid) this.stop();
    return this.node.live;
  }

  /** Returns the time left after the stretch, below 0 while it still runs. */
  private pass(stretch: Stretch, dt: number): number {
    this.advance ??= stretch.begin();
    this.elapsed += dt;
    const left = this.elapsed - stretch.duration;
    this.advance(left >= 0 ? 1 : this.elapsed / stretch.duration);
    if (left >= 0) {
      this.index++;
      this.elapsed = 0;
      this.advance = null;
    }
    return left;
  }

  private finishPass(repeat: Repeat): void {
    repeat.done++;
    if (repeat.done < repeat.times) {
      this.index = 0;
    } else {
      repeat.done = 0;
      this.index++;
    }
  }

  private add(step: TweenStep): this {
    this.steps.push(step);
    return this;
  }

  private change(duration: number, goal: Goal<T>, relative: boolean, options: TweenOptions = {}): this {
    const ease = easing(options.easing ?? 'linear');
    const target = this.target as Record<string, number | Color>;
    const begin = () => {
      const ways = Object.entries(goal as Record<string, number | Color>).map(([key, value]) => {
        const from = target[key];
        return { key, from, to: relative ? (from as number) + (value as number) : value };
      });
      return (time: number) => {
        const t = ease(time);
        for (const { key, from, to } of ways) target[key] = between(from, to, t);
      };
    };
    return this.add({ duration, begin });
  }
}

function between(from: number | Color, to: number | Color, t: number): number | Color {
  if (from instanceof Color && to instanceof Color) return from.mix(to, t);
  // The end is reached exactly, without the rounding of the sum.
  return t === 1 ? to : (from as number) + ((to as number) - (from as number)) * t;
}

/** Begins the description of a tween; `start` sets it going. */
export function tween<T extends object>(target: T): Tween<T> {
  return new Tween(target);
}

/** Ends every running tween of an object where it is. */
export function stopTweens(target: object): void {
  for (const item of [...(running.get(target) ?? [])]) item.stop();
}
