/*
 * Drives one small skeleton through its animations and checks the messages to its listener, the
 * places of its joints and the triangles it draws. Before each test a new node with the skeleton
 * joins the stage, and the listener writes what it hears into `heard`. Messages wait for a step of
 * the engine, so tests call `engine.step(0)` to let the start messages out and then clear the
 * list. `drawn` paints the node and returns what reached the pen.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Atlas } from '#engine/Assets/Atlas';
import { paint } from '#engine/Draw/paint';
import { createPage, SpriteFrame } from '#engine/Draw/SpriteFrame';
import { engine } from '#engine/Engine';
import { Pose } from '#engine/Motion/Pose';
import { Skeleton } from '#engine/Motion/Skeleton';
import { SkeletonData, type SkeletonFile } from '#engine/Motion/SkeletonData';
import { Node } from '#engine/Scene/Node';
import { installHeadless } from '#kit/headless';
import { penOf } from '#kit/penOf';

/** An arm of 10 units with a picture of 4 × 2 in its hand. */
const file: SkeletonFile = {
  atlas: 'Test',
  bones: [{ name: 'root' }, { name: 'arm', parent: 'root', y: 20 }, { name: 'hand', parent: 'arm', x: 10 }],
  slots: [
    { name: 'fist', bone: 'hand', picture: 'fist', x: 2 },
    { name: 'glove', bone: 'hand', picture: null },
  ],
  animations: {
    stand: { duration: 1 },
    attack: {
      duration: 0.5,
      bones: {
        arm: {
          rotation: [
            [0, 0, 'linear'],
            [0.5, 90],
          ],
        },
      },
      slots: { glove: { picture: [[0.4, 'fist']], color: [[0, '#ff0000']], alpha: [[0, 0.5]] } },
      order: [[0.4, ['glove', 'fist']]],
      events: [
        [0, 'raise'],
        [0.3, 'strike'],
      ],
    },
  },
};

const page = createPage(4, 2);
/**
 * The frame covers the whole page, which makes the picture 4 × 2.
 */
const data = new SkeletonData('Test', file, new Atlas('Test', new Map([['fist', new SpriteFrame(page)]])));

let node: Node;
let skeleton: Skeleton;
let heard: string[];

beforeEach(() => {
  installHeadless();
  node = new Node();
  heard = [];
  skeleton = node.addComponent(Skeleton, { data });
  // The listener is in place before the node joins the stage, so it misses no message of the
  // default animation.
  skeleton.listener = {
    start: entry => heard.push(`start ${entry.animation}`),
    complete: entry => heard.push(`complete ${entry.animation}`),
    end: entry => heard.push(`end ${entry.animation}`),
    event: (entry, name) => heard.push(`${name} in ${entry.animation}`),
  };
  engine.stage.addChild(node);
});

afterEach(() => node.destroy());

/**
 * Coordinates are rounded to hundredths, which hides the rounding errors of the rotation, and both
 * lists are copied into plain arrays for comparison.
 */
function drawn() {
  const shapes: { xy: number[]; colors: number[] }[] = [];
  const pen = penOf({
    triangles: (_page, xy, _uv, _indices, colors) => {
      shapes.push({
        xy: Array.from(xy, value => Math.round(value * 100) / 100),
        colors: Array.from(colors as ArrayLike<number>),
      });
    },
  });
  paint(node, pen);
  return shapes;
}

describe('a skeleton', () => {
  it('plays its default animation by itself, and tells of nothing while `play` runs', () => {
    skeleton.play('attack');
    expect(heard).toEqual([]);
    engine.step(0.01);
    // The default animation is announced and ended although `attack` replaced it before the first
    // step.
    expect(heard).toEqual(['start stand', 'end stand', 'start attack', 'raise in attack']);
  });

  it('tells of every pass and event in their order, also when a frame spans several', () => {
    skeleton.play('attack');
    // This releases the start message. The event at time 0 is not sent yet; it comes with the
    // first step in which time passes.
    engine.step(0);
    heard = [];
    engine.step(1.2);
    const pass = ['raise in attack', 'strike in attack', 'complete attack'];
    // 1.2 seconds hold two passes of 0.5 and 0.2 of a third, which gets past the event at 0 but
    // not the one at 0.3.
    expect(heard).toEqual([...pass, ...pass, 'raise in attack']);
  });

  it('ends an animation that is played once, once, and keeps its last pose', () => {
    skeleton.play('attack', false);
    engine.step(0);
    heard = [];
    engine.step(0.6);
    // The animation is over by now, so this step must add neither a second `complete` nor a second
    // `end`.
    engine.step(0.6);
    skeleton.play('stand');
    engine.step(0);
    expect(heard).toEqual([
      'raise in attack',
      'strike in attack',
      'complete attack',
      'end attack',
      'start stand',
    ]);
  });

  it('leaves the rest of a frame alone when a listener begins something else', () => {
    skeleton.play('attack');
    engine.step(0);
    heard = [];
    skeleton.listener = {
      complete: ({ animation }) => {
        heard.push(animation);
        skeleton.play('stand');
      },
    };
    // The step would be long enough for two passes, but the listener leaves `attack` at the end of
    // the first, so a second `complete` must not follow.
    engine.step(1.2);
    expect(heard).toEqual(['attack']);
    expect(skeleton.current?.animation).toBe('stand');
  });

  it('runs at its own rate, and not at all while it is held or out of the scene', () => {
    const complete = () => heard.filter(text => text.startsWith('complete')).length;
    skeleton.play('attack');
    skeleton.timeScale = 2;
    // At double rate 0.25 seconds are worth 0.5, exactly one pass.
    engine.step(0.25);
    expect(complete()).toBe(1);
    skeleton.timeScale = 0;
    engine.step(5);
    skeleton.timeScale = 1;
    node.removeFromParent();
    engine.step(5);
    expect(complete()).toBe(1);
  });

  it('goes through an animation that the model lacks like any other, so that nobody waits in vain', () => {
    const passes = () => heard.filter(text => text === 'complete dance').length;
    skeleton.play('dance');
    skeleton.timeScale = 0;
    for (let frame = 0; frame < 10; frame++) engine.step(0.1);
    expect(passes()).toBe(0);
    skeleton.timeScale = 1;
    // Two passes within 21 × 0.05 = 1.05 seconds show that an unknown animation takes time and
    // still comes to its end.
    for (let frame = 0; frame < 21; frame++) engine.step(0.05);
    expect(passes()).toBe(2);
    skeleton.play('dance', false);
    engine.step(0.6);
    engine.step(0.6);
    expect(heard.slice(-3)).toEqual(['start dance', 'complete dance', 'end dance']);
  });

  it('moves the children that are named after its joints', () => {
    const hand = new Node('hand');
    node.removeFromParent();
    node.addChild(hand);
    engine.stage.addChild(node);
    skeleton.play('attack', false);
    engine.step(1);
    // The arm sits at (0, 20) and holds the hand 10 units along its x axis. Turned by 90 degrees,
    // that puts the hand at (0, 20 + 10).
    expect([hand.x, hand.y]).toEqual([expect.closeTo(0), expect.closeTo(30)]);
  });

  it('places its joints only where somebody looks, and where they would be if all had looked', () => {
    // Counting the calls of `solve` shows how often joints are really computed.
    const poses = vi.spyOn(Pose.prototype, 'solve');
    const hands = [new Node('hand'), new Node('hand')];
    const others = hands.map(hand => {
      const owner = new Node();
      owner.addChild(hand);
      engine.stage.addChild(owner);
      return owner.addComponent(Skeleton, { data });
    });
    const [watched, unseen] = hands;
    const places: unknown[] = [];
    const play = (animation: string, frames: number) => {
      for (const other of others) other.play(animation);
      poses.mockClear();
      for (let frame = 0; frame < frames; frame++) {
        engine.step(0.02);
        // Asking for the place of the watched hand is what makes its skeleton solve the pose.
        places.push(watched.toWorld());
      }
    };
    play('attack', 9);
    // Three skeletons run for 9 frames, and just the watched one is solved, once a frame.
    expect(poses).toHaveBeenCalledTimes(9);
    // In the middle of the way from one animation to the next.
    play('stand', 2);
    // The unseen hand is asked for the first time here and must match the one that was solved
    // frame by frame.
    expect(unseen.toWorld()).toEqual(places.at(-1));
    expect(unseen.position).toEqual(watched.position);
    // The set holds JSON texts because it would compare objects by identity. All 9 + 2 places
    // differ, so the hand did move in every frame.
    expect(new Set(places.map(place => JSON.stringify(place))).size).toBe(11);
    for (const hand of hands) hand.parent!.destroy();
    poses.mockRestore();
  });

  it('draws all pictures of a page at once, as the animation places, colours and orders them', () => {
    engine.step(0.1);
    // The fist is centred at (10 + 2, 20), so its 4 × 2 picture spans x 10 to 14 and y 19 to 21.
    expect(drawn()).toEqual([{ xy: [10, 19, 14, 19, 14, 21, 10, 21], colors: Array(4).fill(0xffffffff) }]);
    skeleton.play('attack', false);
    engine.step(0.5);
    const [{ xy, colors }] = drawn();
    // From 0.4 on the glove is drawn first, and its four corners fill the first 8 numbers. The
    // fist follows, centred at (0, 32) and turned upright.
    expect(xy.slice(8)).toEqual([1, 30, 1, 34, -1, 34, -1, 30]);
    // Alpha is in the top byte: half of 255 gives 0x80, followed by the red of the glove. The fist
    // stays opaque white.
    expect([colors[0], colors[4]]).toEqual([0x80ff0000, 0xffffffff]);
  });
});

it('a model that names a joint it lacks is refused with a sentence', () => {
  const broken = { ...file, slots: [{ name: 'hat', bone: 'head', picture: null }] };
  expect(() => new SkeletonData('Test', broken, null)).toThrow('the model has no bone "head"');
});
