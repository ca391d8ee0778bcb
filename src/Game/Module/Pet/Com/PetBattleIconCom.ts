/*
 * Shows a pet's small picture, or none for null.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Sprite } from '#engine/Widgets/Sprite';
import type { PetInfo } from '../../../Info/PetInfo';

/** A pet in battle, as a small picture. */
export class PetBattleIconCom extends UIComponent {
  private info: PetInfo | null = null;

  setInfo(info: PetInfo | null): void {
    // Compares the object itself, so repeated calls load nothing, and a pet changed in place is
    // not drawn again.
    if (info === this.info) return;
    this.info = info;
    const imgIcon = this.part(Sprite, 'imgIcon');
    if (info) ResMrg.loadSprite(imgIcon, `Atlas/Cards/${info.icon}1`);
    else ResMrg.clearSprite(imgIcon);
  }
}
