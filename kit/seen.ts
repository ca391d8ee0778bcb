import type { Node } from '#engine/Scene/Node';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';

/** Parts of a time that runs. */
export const TIME = /\d+(?=[天时分秒])|(\d+:)+\d+/g;

/** What a player can read, which buttons he can press, and where red dots are. Time that runs is left out. */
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
