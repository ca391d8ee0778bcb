import { expect, test } from 'vitest';
import { ComUtils } from '#core/Utils/ComUtils';
import '#engine/components';
import { Skeleton } from '#engine/Motion/Skeleton';
import { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Layout } from '#engine/Widgets/Layout';
import { Mask } from '#engine/Widgets/Mask';
import { Sprite } from '#engine/Widgets/Sprite';
import { installHeadless } from '#kit/headless';

installHeadless();

/** A tree from its outline: names before their children. */
function tree(name: string, ...children: Node[]): Node {
  const node = new Node(name);
  for (const child of children) node.addChild(child);
  return node;
}

const nameOf = (node: Node | null) => node?.name ?? null;

test('nodes are found by their way from a root, or by their name', () => {
  const near = tree('gem', tree('mark'));
  const root = tree('view', tree('root', tree('btnClose'), tree('gem')), near);
  near.addComponent(Sprite);
  for (const [path, found] of [
    ['root/btnClose', 'btnClose'],
    ['box/btnClose', null],
    ['root/none', null],
    ['', null],
  ] as const) {
    expect(nameOf(ComUtils.getNode(root, path)), path).toBe(found);
  }
  expect(ComUtils.getComponent(Sprite, near, '')).toBeNull();
  expect(ComUtils.getComponent(Sprite, near, 'none')).toBeNull();
  expect(ComUtils.getComponent(Sprite, near)).not.toBeNull();
  // The nearer one, though the other comes first on the way down.
  expect(ComUtils.findNode('gem', root)).toBe(near);
  expect(ComUtils.findNode('view', root)).toBe(root);
  expect(ComUtils.findComponent(Sprite, root, 'gem')).toBe(near.getComponent(Sprite));
  expect(ComUtils.getNodeList(root).map(nameOf)).toEqual(['view', 'root', 'btnClose', 'gem', 'gem', 'mark']);
});

test('pictures turn grey, masks and living models do not', () => {
  const root = tree('root', tree('picture'), tree('mask'), tree('model'), tree('empty'));
  const [picture, mask, model] = root.children;
  const sprites = [root, picture, mask, model].map(node => node.addComponent(Sprite));
  mask.addComponent(Mask);
  model.addComponent(Skeleton);
  const grey = () => sprites.map(sprite => sprite.gray);
  ComUtils.setGray(root, true, false);
  expect(grey()).toEqual([true, false, false, false]);
  ComUtils.setGray(root);
  expect(grey()).toEqual([true, true, false, false]);
  ComUtils.setGray(root, false);
  expect([...grey(), picture.isGray, mask.isGray]).toEqual([false, false, false, false, false, undefined]);
});

test('a copy of a grey node is grey, and can be switched', () => {
  const original = tree('picture');
  original.addComponent(Sprite);
  ComUtils.setGray(original);
  const copy = cloneNode(original);
  const grey = () => copy.getComponent(Sprite)!.gray;
  expect(grey()).toBe(true);
  ComUtils.setGray(copy, false);
  expect(grey()).toBe(false);
  ComUtils.setGray(copy);
  expect(grey()).toBe(true);
});

test('only what meets the window of a list stays active', () => {
  const content = tree('content', ...[0, 100, 200, 300].map(y => tree(`${y}`)));
  content.children.forEach((cell, index) => {
    cell.setSize(50, 90);
    cell.setPosition(0, -index * 100);
  });
  const viewport = tree('view', content);
  viewport.setSize(100, 200);
  const active = () => content.children.map(({ active }) => active);
  ComUtils.checkNodeInContent(viewport, content.children);
  expect(active()).toEqual([true, true, true, true]);
  tree('list', viewport).setPosition(500, 500);
  ComUtils.checkNodeInContent(viewport, content.children);
  expect(active()).toEqual([true, true, false, false]);
  content.y = 250;
  ComUtils.checkNodeInContent(viewport, content.children, true);
  expect(active()).toEqual([false, false, true, true]);
});

test('inner layouts settle before those that hold them', () => {
  const inner = tree('inner', tree('a'), tree('b'));
  const outer = tree('outer', inner);
  for (const node of inner.children) node.setSize(40, 10);
  for (const node of [outer, inner]) {
    node.addComponent(Layout, { direction: 'horizontal', resize: 'container' });
  }
  ComUtils.allLayoutUpdate(outer);
  expect([inner.width, outer.width]).toEqual([80, 80]);
});

test('a node without listeners swallows as before', () => {
  const node = tree('node');
  ComUtils.setSwallowTouches(node, false);
  expect(node.swallowTouches).toBe(true);
  node.on(TouchType.End, () => {});
  ComUtils.setSwallowTouches(node, false);
  expect(node.swallowTouches).toBe(false);
});
