/*
 * Lets a particle system and a motion streak run on a node and checks the corners they draw. A new
 * node joins the stage before each test and is destroyed after it.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { paint } from '#engine/Draw/paint';
import { createPage, SpriteFrame } from '#engine/Draw/SpriteFrame';
import { engine } from '#engine/Engine';
import { MotionStreak } from '#engine/Motion/MotionStreak';
import { ParticleSystem } from '#engine/Motion/ParticleSystem';
import { Node } from '#engine/Scene/Node';
import { type Headless, installHeadless } from '#kit/headless';
import { penOf } from '#kit/penOf';

let device: Headless;
let node: Node;

beforeEach(() => {
  device = installHeadless();
  node = new Node();
  engine.stage.addChild(node);
});

afterEach(() => node.destroy());

/** The corners of what the node draws, in the stage's space. */
function corners(): { x: number; y: number }[] {
  // The pen receives places in the node's own space. Converting them to the stage's space makes
  // corners comparable after the node has moved.
  const found: { x: number; y: number }[] = [];
  const pen = penOf({
    triangles: (_page, xy) => {
      for (let at = 0; at < xy.length; at += 2) {
        found.push(engine.stage.toLocal(node.toWorld({ x: xy[at], y: xy[at + 1] })));
      }
    },
  });
  paint(node, pen);
  return found;
}

it('particles are born for a while, stay where they were born, and die', () => {
  const frame = new SpriteFrame(createPage(2, 2));
  const smoke = node.addComponent(ParticleSystem, { frame, rate: 30, duration: 1, life: 0.5, speed: 0 });
  device.run(0.4);
  // 30 a second for 0.4 seconds makes 12 particles of 4 corners.
  expect(corners()).toHaveLength(12 * 4);
  node.setPosition(500, 0);
  node.rotation = 90;
  device.step();
  // Rounding to hundreds separates the old particles near 0 from those born at 500.
  const places = corners().map(({ x }) => Math.round(x / 100) * 100);
  expect(places.filter(x => x === 0)).toHaveLength(12 * 4);

  smoke.pause();
  device.run(3);
  // Paused time does not count: 3 seconds would outlast every life of 0.5.
  expect(corners().length).toBeGreaterThan(40);
  smoke.resume();
  device.run(0.8);
  // About 1.2 seconds have run, so births ended at 1, but the last particles live until about 1.5.
  const late = corners().length;
  device.run(0.6);
  expect([late > 0, corners()]).toEqual([true, []]);
});

it('a streak lies along the way, as wide as its stroke at the node, and is gone when the node rests', () => {
  node.scale = 0.5;
  node.addComponent(MotionStreak, { stroke: 10, fadeTime: 0.5 });
  for (let x = 0; x <= 100; x += 10) {
    node.x = x;
    device.step();
  }
  const way = corners();
  expect(Math.max(...way.map(({ x }) => x))).toBeCloseTo(100);
  expect(Math.min(...way.map(({ x }) => x))).toBeCloseTo(0);
  // The stroke of 10 reaches 5 to either side on the stage, although the node is scaled by 0.5.
  expect(Math.max(...way.map(({ y }) => y))).toBeCloseTo(5);
  device.run(0.6);
  expect(corners()).toEqual([]);
});
