import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { PetData } from '../../../Config/Item/PetData';

/** A pet in a list. */
export class PetItemCom extends UIComponent {
  setData(pet: PetData | null): void {
    this.active = pet !== null;
    if (!pet) return;
    this.part(Label, 'txtName').text = LangCfg.ins.getConfContent(pet.langNameId ?? 0, pet.name);
    this.part(Label, 'txtLevel').text = say('{n}级', { n: pet.level });
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'imgIcon'), 'Atlas/Cards/AutoAtlas', pet.icon);
  }
}
