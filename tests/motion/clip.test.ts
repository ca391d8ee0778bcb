/*
 * Plays two clips on a small tree of nodes and checks poses, messages and the end of playback.
 * Time moves by the calls of engine.step alone, so expected values follow from the sum of the
 * steps.
 */
import { expect, it } from 'vitest';
import { engine } from '#engine/Engine';
import { ClipEvent, ClipPlayer } from '#engine/Motion/ClipPlayer';
import { ClipSet } from '#engine/Motion/ClipSet';
import { Node } from '#engine/Scene/Node';
import { installHeadless } from '#kit/headless';

/**
 * Times are seconds from the start of the clip. One path of `tap` leads to no node, and playback
 * has to survive that.
 */
const clips = new ClipSet('Test', {
  tap: {
    duration: 1,
    nodes: {
      '': {
        opacity: [
          [0, 0, 'linear'],
          [0.5, 200],
        ],
      },
      'hand/finger': {
        y: [
          [0, 10, 'hold'],
          [0.6, 0],
        ],
        active: [
          [0, 1, 'hold'],
          [0.8, 0],
        ],
      },
      'no/such/node': { x: [[0, 1]] },
    },
    events: [[0.6, 'touch']],
  },
  wave: {
    duration: 0.4,
    loop: true,
    nodes: {
      hand: {
        rotation: [
          [0, -10],
          [0.2, 10],
          [0.4, -10],
        ],
      },
    },
  },
});

it('a clip moves the nodes beneath its player, tells of its marks and ends', () => {
  installHeadless();
  const view = new Node('view');
  const hand = new Node('hand');
  const finger = new Node('finger');
  view.addChild(hand);
  hand.addChild(finger);
  const heard: unknown[] = [];
  view.on(ClipEvent.Marked, (clip, mark) => heard.push([clip, mark]));
  view.on(ClipEvent.Finished, clip => heard.push(clip));

  const player = view.addComponent(ClipPlayer, { clips, defaultClip: 'tap', playOnLoad: true });
  engine.stage.addChild(view);
  // The first pose is applied when the view joins the stage, before any step.
  expect([view.opacity, finger.y]).toEqual([0, 10]);
  engine.step(0.25);
  expect([view.opacity, finger.y, finger.active]).toEqual([100, 10, true]);
  // 0.25 + 0.6 = 0.85 lies past the mark at 0.6 and the switch at 0.8, but before the end at 1.
  engine.step(0.6);
  expect([view.opacity, finger.y, finger.active]).toEqual([200, 0, false]);
  expect(heard).toEqual([['tap', 'touch']]);
  engine.step(0.2);
  engine.step(0.2);
  expect(heard).toEqual([['tap', 'touch'], 'tap']);
  expect(player.playing).toBe('');

  // Coming back to the stage does not start the default clip again.
  view.removeFromParent();
  engine.stage.addChild(view);
  expect(player.playing).toBe('');
  player.play('wave');
  engine.step(0.1);
  // It waits while the view is hidden or out of the scene.
  view.active = false;
  engine.step(0.15);
  view.active = true;
  view.removeFromParent();
  engine.step(0.15);
  engine.stage.addChild(view);
  // Neither step of 0.15 counted: the clip still stands at 0.1, halfway from -10 to 10.
  expect(hand.rotation).toBeCloseTo(0);
  // 0.1 + 0.5 = 0.6 is 0.2 into the second round.
  engine.step(0.5);
  expect(hand.rotation).toBeCloseTo(10);
  player.stop();
  engine.step(0.2);
  expect(hand.rotation).toBeCloseTo(10);
});
