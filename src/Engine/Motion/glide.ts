import { type Goal, stopTweens, type TweenOptions, tween } from './Tween';

/**
 * Changes an object's values over time, and replaces any change that is still under way: controls can be pressed faster
 * than they change. A duration of 0 sets the values at once.
 */
export function glide<T extends object>(
  target: T | null | undefined,
  duration: number,
  goal: Goal<T>,
  options?: TweenOptions,
): void {
  if (!target) return;
  stopTweens(target);
  if (duration === 0) Object.assign(target, goal);
  else tween(target).to(duration, goal, options).start();
}
