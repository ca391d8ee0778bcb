import { ComUtils } from '#core/Utils/ComUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Node } from '#engine/Scene/Node';
import { LabelOutline } from '#engine/Widgets/LabelOutline';

/** The line around letters on each of the cards that goods stand on, as 0xRRGGBB. It is black on any other. */
export const StoreItemOutLineColors: Readonly<Record<string, number>> = {
  card_blue: 0x4182ce,
  card_green: 0x666666,
  card_red: 0x2d33b2,
  card_yellow: 0xa53606,
};

/** Draws the line around all texts of a node as the card wants it. */
export function outlineTexts(node: Node, card: string): void {
  const color = MathUtils.convertColor(StoreItemOutLineColors[card] ?? 0);
  for (const outline of ComUtils.getAllComponents(LabelOutline, node)) outline.color = color;
}
