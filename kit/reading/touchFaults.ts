import { engine } from '#engine/Engine';
import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { centreOf } from '../visit/tap';

/** Visible buttons that are covered, so that a tap on their middle goes to something else. */
export function touchFaults(root: Node): string[] {
  const screen = root.worldBox();
  return [...seenButtons(root, '')].flatMap(({ node, path }) => {
    const centre = centreOf(node);
    if (!screen.contains(centre)) return [];
    const under = engine.touch.nodesUnder(centre);
    const [top] = under;
    // Buttons that are scrolled out of view can neither be seen nor tapped.
    if (!under.includes(node) || top === node || node.isAncestorOf(top)) return [];
    return [`"${path}" is covered by "${top.name}"`];
  });
}

function* seenButtons(node: Node, path: string): Generator<{ node: Node; path: string }> {
  if (!node.active || node.opacity === 0) return;
  if (node.getComponent(Button)?.interactable) yield { node, path };
  for (const child of node.children) yield* seenButtons(child, `${path}/${child.name}`);
}
