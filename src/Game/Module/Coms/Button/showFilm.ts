import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkType } from '#core/Sdks/SdkType';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Node } from '#engine/Scene/Node';

/** Marks a button that costs a video: with a film, or with the card that spares the player the film. */
export function showFilm(button: Node): void {
  const isSpared = GameSDK.sdkType === SdkType.Lumaro;
  for (const [mark, isOn] of Object.entries({ adCard: isSpared, adsIcon: !isSpared })) {
    const node = ComUtils.getNode(button, `Background/${mark}`);
    if (node) node.active = isOn;
  }
}
