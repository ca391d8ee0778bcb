import { expect, it } from 'vitest';
import { paint } from '#engine/Draw/paint';
import { picture } from '#engine/Draw/picture';
import { createPage, SpriteFrame } from '#engine/Draw/SpriteFrame';
import { seededRandom } from '#engine/Math/seededRandom';
import { Batch } from '#engine/Render/Batch';
import { Node } from '#engine/Scene/Node';
import { Mask } from '#engine/Widgets/Mask';
import { Sprite } from '#engine/Widgets/Sprite';

const frame = new SpriteFrame(createPage(10, 10));

function draw(root: Node): Batch {
  const batch = new Batch();
  batch.begin();
  paint(root, batch);
  batch.end();
  return batch;
}

const tableOf = ({ places }: Batch) => Array.from(places.table.subarray(0, places.count * 8));

it('a picture that follows its nodes equals one that is drawn anew', () => {
  const random = seededRandom(7);
  const root = new Node();
  const nodes = [root];
  for (let index = 0; index < 60; index++) {
    const node = new Node();
    node.setSize(50, 30);
    if (index % 7 === 0) node.addComponent(Mask);
    else node.addComponent(Sprite, { frame });
    nodes[Math.floor(random() * nodes.length)].addChild(node);
    nodes.push(node);
  }
  const batch = draw(root);
  const changes: ((node: Node) => void)[] = [
    node => node.setPosition(random() * 100, random() * 100),
    node => (node.scaleX = random() * 2 - 1),
    node => (node.opacity = 1 + random() * 200),
  ];
  for (let round = 0; round < 50; round++) {
    const { version } = picture;
    for (const change of changes) change(nodes[Math.floor(random() * nodes.length)]);
    expect(picture.version).toBe(version);
    expect(batch.places.follow()).toBe(true);
    expect(tableOf(batch)).toEqual(tableOf(draw(root)));
  }
  // Upright masks are rectangles, and turned ones are not.
  root.rotation = 10;
  expect(batch.places.follow()).toBe(false);
});

it('begins a new draw call only for masks that are no upright rectangles, and for many pages', () => {
  const root = new Node();
  const add = (parent: Node, page = frame.page) => {
    const node = new Node();
    node.setSize(50, 30);
    node.addComponent(Sprite, { frame: new SpriteFrame(page) });
    parent.addChild(node);
    return node;
  };
  const list = add(root);
  list.addComponent(Mask);
  add(list).addComponent(Mask);
  add(list.children[0]);
  add(root);
  expect(draw(root).calls).toHaveLength(1);

  // The shape, what it limits, and what follows.
  list.getComponent(Mask)!.shape = 'ellipse';
  expect(draw(root).calls.map(({ plane, wanted, quads }) => [plane, wanted, quads])).toEqual([
    [0, 0, 1],
    [1, 0, 31],
    [0, 1, 2],
    [0, 0, 1],
  ]);

  list.removeComponent(list.getComponent(Mask)!);
  for (let page = 0; page < 15; page++) add(root, createPage(1, 1));
  expect(draw(root).calls.map(({ pages }) => pages.length)).toEqual([15, 1]);
});
