import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';

/** All characters on the screen, without the markup that has taken effect. */
export function drawnWords(node: Node): string {
  if (!node.active) return '';
  const text = node.getComponent(Label) ?? node.getComponent(RichText);
  const pieces = text?.layout.lines.flatMap(line => line.pieces) ?? [];
  const own = pieces.map(({ characters }) => characters.join('')).join('');
  return [own, ...node.children.map(drawnWords)].join('\n');
}
