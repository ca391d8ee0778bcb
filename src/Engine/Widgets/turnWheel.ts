import { engine } from '../Engine';
import type { Vec2 } from '../Math/Vec2';
import type { Node } from '../Scene/Node';
import { ScrollView } from './ScrollView';

/**
 * Turns the mouse wheel over a place in the world, by design pixels to the right and down. The innermost scroll
 * view that can move that way does; a list that runs sideways also moves by the ordinary wheel.
 */
export function turnWheel(location: Vec2, x: number, y: number): void {
  const views: ScrollView[] = [];
  for (let up: Node | null = engine.touch.nodesUnder(location)[0] ?? null; up; up = up.parent) {
    const view = up.getComponent(ScrollView);
    if (view) views.push(view);
  }
  if (!views.some(view => view.turnWheel(x, y))) views.some(view => view.turnWheel(y, 0));
}
