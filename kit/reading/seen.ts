import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';

/** The parts of a running time. */
export const TIME = /\d+(?=[天时分秒])|(\d+:)+\d+/g;

/** The texts, the buttons that can be pressed, and the red dots. Running times are left out. */
export function seen(node: Node): string[] {
  if (!node.active) return [];
  const text = (node.getComponent(Label) ?? node.getComponent(RichText))?.text ?? '';
  const button = node.getComponent(Button);
  return [
    ...(text ? [text.replace(TIME, '#')] : []),
    ...(button ? [`${node.name} ${button.interactable}`] : []),
    ...(node.name === 'reddot' ? ['dot'] : []),
    ...node.children.flatMap(seen),
  ];
}
