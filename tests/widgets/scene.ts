import { afterEach, beforeEach } from 'vitest';
import '#engine/components';
import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { type NodeData, Prefab } from '#engine/Scene/Prefab';
import { type Headless, installHeadless } from '#kit/headless';

export let device: Headless;

beforeEach(() => {
  device = installHeadless();
});

afterEach(() => {
  for (const node of [...engine.stage.children]) node.destroy();
});

/** A view as data, with `name` optional. */
export interface ViewData extends Omit<NodeData, 'name' | 'children'> {
  name?: string;
  children?: ViewData[];
}

/** Builds a view in the middle of the stage and settles it. */
export function show(data: ViewData): Node {
  const node = new Prefab('', data as NodeData, () => null).instantiate();
  engine.stage.addChild(node);
  device.step();
  return node;
}

/** Moves one finger over the stage, whose centre is (0, 0), a frame for each place. */
export const finger = {
  press(x: number, y: number): void {
    engine.touch.start(1, engine.stage.toWorld({ x, y }));
    device.step();
  },
  move(...places: [x: number, y: number][]): void {
    for (const [x, y] of places) {
      engine.touch.move(1, engine.stage.toWorld({ x, y }));
      device.step();
    }
  },
  release(x: number, y: number): void {
    engine.touch.end(1, engine.stage.toWorld({ x, y }));
    device.step();
  },
  tap(x: number, y: number): void {
    finger.press(x, y);
    finger.release(x, y);
  },
};
