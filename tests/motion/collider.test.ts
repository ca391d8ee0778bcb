/*
 * Checks whether points lie in polygon outlines and whether two outlines meet, after the nodes
 * were moved, turned, scaled or mirrored.
 */
import { expect, it } from 'vitest';
import { PolygonCollider } from '#engine/Physics/PolygonCollider';
import { Node } from '#engine/Scene/Node';

/**
 * Outlines are flat lists of x and y. The hook's bay spans x 0 to 20 and y 10 to 30.
 */
const square = [-10, -10, 10, -10, 10, 10, -10, 10];
const hook = [0, 0, 30, 0, 30, 30, 20, 30, 20, 10, 0, 10];

/**
 * The board is shifted, so a collider that forgot its parents would fail. The mirrored case maps
 * (45, 75) back to (-55 / -2, 25) = (27.5, 25), inside the hook's upright part.
 */
function collider(points: number[], place: Partial<Node> = {}): PolygonCollider {
  const board = new Node('board');
  board.setPosition(100, 50);
  const node = Object.assign(new Node('unit'), place);
  board.addChild(node);
  return node.addComponent(PolygonCollider, { points });
}

it.each([
  ['in the middle', square, {}, [100, 50], true],
  ['outside', square, {}, [111, 50], false],
  ['in the corner of a turned one', square, { rotation: 45 }, [100, 63], true],
  ['in a mirrored and stretched one', hook, { scaleX: -2 }, [45, 75], true],
  ['in the bay of a hook', hook, {}, [110, 70], false],
  ['in a flattened one', square, { scaleY: 0 }, [100, 50], false],
])('a point %s', (_, points, place, [x, y], inside) => {
  expect(collider(points, place).contains({ x, y })).toBe(inside);
});

it.each([
  ['side by side', square, {}, square, { x: 21 }, false],
  ['overlapping', square, {}, square, { x: 15, y: 15 }, true],
  ['touching', square, {}, square, { x: 20 }, true],
  ['one within the other', square, { scale: 3 }, square, {}, true],
  ['crossing without a corner inside', square, { scaleX: 3 }, square, { scaleY: 3 }, true],
  ['one in the bay of the other', hook, {}, square, { x: 9, y: 21, scale: 0.9 }, false],
  ['one without an outline', square, {}, [], {}, false],
])('outlines %s', (_, points, place, others, otherPlace, meet) => {
  const own = collider(points, place);
  const other = collider(others, otherPlace);
  // The answer must not depend on which of the two is asked.
  expect([own.intersects(other), other.intersects(own)]).toEqual([meet, meet]);
});
