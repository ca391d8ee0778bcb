import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';

/** All visible texts under a node, in the order of the scene. */
export function wordsOf(node: Node): string[] {
  if (!node.active) return [];
  const text = (node.getComponent(Label) ?? node.getComponent(RichText))?.text;
  return [...(text ? [text] : []), ...node.children.flatMap(wordsOf)];
}
