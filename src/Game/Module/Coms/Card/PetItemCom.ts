import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { PetData } from '../../../Config/Item/PetData';
import type { PetInfo } from '../../../Info/PetInfo';

/** A pet in a list. */
export class PetItemCom extends UIComponent {
  setData(pet: PetData | PetInfo | null): void {
    this.active = pet !== null;
    if (!pet) return;
    this.part(Label, 'txtName').text = pet.name;
    this.part(Label, 'txtLevel').text = `${pet.level}级`;
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Cards/${pet.icon}`);
  }
}
