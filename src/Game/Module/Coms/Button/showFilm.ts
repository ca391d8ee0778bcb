import { ComUtils } from '#core/Utils/ComUtils';
import type { Node } from '#engine/Scene/Node';
import { AdMrg } from '../../../Manager/AdMrg';

/** Marks a button that costs a video: with a film, or with the card that spares the player the film. */
export function showFilm(button: Node): void {
  const isSpared = AdMrg.ins.isNotShowAd();
  for (const [mark, isOn] of Object.entries({ adCard: isSpared, adsIcon: !isSpared })) {
    const node = ComUtils.getNode(button, `Background/${mark}`);
    if (node) node.active = isOn;
  }
}
