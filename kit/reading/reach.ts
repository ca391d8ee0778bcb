import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { Mask } from '#engine/Widgets/Mask';
import { Sprite } from '#engine/Widgets/Sprite';

/**
 * Heights of the window from 16:9 to 21:9, with a large step between them. The last one is high, so that screens that
 * are opened next have to shrink.
 */
const HEIGHTS = [1280, 1600, 1280, 1680];

/**
 * Resizes the window, as if by an address bar or a split screen, and returns what is wrong then: buttons that can no
 * longer be reached, and places at the edges where nothing is drawn.
 */
export function windowFaults(root: Node, isScreen: boolean): string[] {
  const before = buttonsInReach(root);
  const faults: string[] = [];
  for (const height of HEIGHTS) {
    engine.stage.fit(engine.stage.width, height);
    for (let frames = 0; frames < 3; frames++) engine.step(1 / 60);
    const now = buttonsInReach(root);
    const missing = [...before].filter(node => node.live && !now.has(node));
    faults.push(...missing.map(node => `at ${height} out of reach: ${node.parent!.name}/${node.name}`));
    if (isScreen) faults.push(...barePlaces(root).map(place => `at ${height} bare: ${place}`));
  }
  return faults;
}

/** Buttons in lists are left out, since they move when the list is scrolled. */
function buttonsInReach(root: Node): Set<Node> {
  return new Set(
    nodesIn(root).filter(node => node.getComponent(Button) && !isInList(node) && isInReach(node)),
  );
}

function nodesIn(node: Node): Node[] {
  return node.live ? [node, ...node.children.flatMap(nodesIn)] : [];
}

function isInList({ parent }: Node): boolean {
  return parent !== null && (parent.getComponent(Mask) !== null || isInList(parent));
}

/** Whether a touch in its middle reaches it, and nothing that covers it. */
function isInReach(node: Node): boolean {
  const { x, y, width, height } = node.worldBox();
  const middle = { x: x + width / 2, y: y + height / 2 };
  const { stage } = engine;
  if (middle.x < 0 || middle.y < 0 || middle.x > stage.width || middle.y > stage.height) return false;
  const [taker] = engine.touch.nodesUnder(middle);
  return taker !== undefined && (taker === node || taker.isAncestorOf(node) || node.isAncestorOf(taker));
}

function barePlaces(root: Node): string[] {
  const { width, height } = engine.stage;
  const pictures = nodesIn(root).filter(node => node.getComponent(Sprite)?.frame && node.opacity > 0);
  const boxes = pictures.map(node => node.worldBox());
  const places = [1, width / 2, width - 1].flatMap(x => [1, height / 2, height - 1].map(y => ({ x, y })));
  return places.filter(place => !boxes.some(box => box.contains(place))).map(({ x, y }) => `${x}, ${y}`);
}
