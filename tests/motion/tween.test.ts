/*
 * Runs tweens on a node of the stage with steps of chosen length and checks values, callbacks and
 * endings. The steps of a tween run in the order in which they were chained, and time that one
 * leaves over goes to the next. Tests read the node between two calls of `engine.step`, which is
 * where tweens advance.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { engine } from '#engine/Engine';
import { Color } from '#engine/Math/Color';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import { type Headless, installHeadless } from '#kit/headless';

let device: Headless;
let node: Node;

beforeEach(() => {
  device = installHeadless();
  node = new Node();
  engine.stage.addChild(node);
});

afterEach(() => node.destroy());

describe('a tween', () => {
  it('moves several values at once and arrives exactly', () => {
    node.color = Color.BLACK;
    tween(node)
      .to(0.3, { x: 0.1, opacity: 55, color: new Color(200, 100, 0) })
      .start();
    engine.step(0.15);
    // Half the time has passed: opacity went from 255 halfway to 55, and the colour from black to
    // (100, 50, 0), which is #643200.
    expect([node.x, node.opacity, node.color.toHex()]).toEqual([expect.closeTo(0.05), 155, '#643200']);
    // 0.15 + 0.2 overshoots the 0.3 seconds, and the values must still land exactly on their
    // targets.
    engine.step(0.2);
    expect([node.x, node.opacity, node.color.toHex()]).toEqual([0.1, 55, '#c86400']);
  });

  it('hands what a frame leaves of the time on to the next step', () => {
    const heard: number[] = [];
    tween(node)
      .delay(0.1)
      .call(() => heard.push(node.x))
      .by(0.2, { x: 20 })
      .call(() => heard.push(node.x))
      .by(1, { x: 100 })
      .start();
    engine.step(0.2);
    // The delay uses 0.1 of the step, and the other 0.1 is half of the first move.
    expect(node.x).toBeCloseTo(10);
    engine.step(0.2);
    // 0.1 completes the first move at 20, and the remaining 0.1 adds a tenth of 100.
    expect(node.x).toBeCloseTo(30);
    // A callback sees the node exactly where the step before it ended, although the same frame
    // moves it on.
    expect(heard).toEqual([0, 20]);
  });

  it('repeats what stands before the repeat, as often as told', () => {
    let rounds = 0;
    tween(node)
      .by(0.1, { x: 1 })
      .call(() => rounds++)
      .repeat(3)
      .to(0.1, { y: 7 })
      .start();
    for (let frame = 0; frame < 10; frame++) engine.step(0.05);
    // The 3 counts all rounds, the first included. They take 0.3 seconds and the move of y 0.1,
    // well within the 0.5 that have run.
    expect([node.x, rounds, node.y]).toEqual([expect.closeTo(3), 3, 7]);
  });

  it('lets the frame end when an endless repeat takes no time', () => {
    let rounds = 0;
    tween(node)
      .call(() => rounds++)
      .repeat()
      .start();
    engine.step(0.1);
    engine.step(0.1);
    // The exact number of rounds per frame is left open; it must be at least one on average and
    // must not run away.
    expect(rounds).toBeGreaterThanOrEqual(2);
    expect(rounds).toBeLessThan(10);
  });

  it('follows a curve that is relative to its start', () => {
    node.setPosition(5, 5);
    tween(node).curveBy(1, { x: 0, y: 70 }, { x: 0, y: 280 }, { x: 0, y: 0 }).start();
    engine.step(0.5);
    // Halfway along a cubic curve the two control points weigh 0.375 each, and both ends add
    // nothing to the offset here. That makes 5 + 26.25 + 105 = 136.25.
    expect(node.position).toEqual({ x: 5, y: 5 + 0.375 * 70 + 0.375 * 280 });
    engine.step(0.5);
    expect(node.position).toEqual({ x: 5, y: 5 });
  });

  it.each([
    ['detached', () => node.removeFromParent(), () => engine.stage.addChild(node)],
    ['hidden', () => (node.active = false), () => (node.active = true)],
  ])('waits while its node is %s', (_, leave, back) => {
    tween(node).to(1, { x: 100 }).start();
    engine.step(0.25);
    leave();
    engine.step(0.5);
    // The 0.5 seconds of absence are lost to the tween, which resumes at a quarter of its way.
    expect(node.x).toBeCloseTo(25);
    back();
    engine.step(0.25);
    expect(node.x).toBeCloseTo(50);
  });

  it('ends when a callback destroys its node or stops its tweens', () => {
    const after: string[] = [];
    // `afterEach` destroys this node once more, so a second `destroy` has to be harmless.
    tween(node)
      .call(() => node.destroy())
      .call(() => after.push('destroyed'))
      .start();
    const other = new Node();
    engine.stage.addChild(other);
    tween(other).to(0.2, { y: 9 }).start();
    tween(other)
      .to(0.1, { x: 1 })
      .call(() => stopTweens(other))
      .call(() => after.push('stopped'))
      .start();
    engine.step(0.1);
    engine.step(0.3);
    expect(after).toEqual([]);
    // The tween of y was halfway to 9 when the other one stopped both, and it must stay there in
    // the later step.
    expect([other.x, other.y]).toEqual([1, expect.closeTo(4.5)]);
  });

  it('reports an error in a callback and goes on with the next step', () => {
    tween(node)
      .call(() => {
        throw new Error('broken');
      })
      .to(0.1, { x: 3 })
      .start();
    engine.step(0.1);
    engine.step(0.1);
    // The error reaches the headless device's list and does not escape from `engine.step`.
    expect(device.takeErrors()).toEqual(['broken']);
    expect(node.x).toBe(3);
  });
});
