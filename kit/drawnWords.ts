import type { Node } from '#engine/Scene/Node';
import type { TextLayout } from '#engine/Text/TextLayout';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';

/** All characters that stand on the screen: markup that has taken effect is not among them. */
export function drawnWords(node: Node): string {
  if (!node.active) return '';
  const layout: TextLayout | undefined =
    node.getComponent(Label)?.['lay']() ?? node.getComponent(RichText)?.['layout'];
  const pieces = layout?.lines.flatMap(line => line.pieces) ?? [];
  const own = pieces.map(({ characters }) => characters.join('')).join('');
  return [own, ...node.children.map(drawnWords)].join('\n');
}
