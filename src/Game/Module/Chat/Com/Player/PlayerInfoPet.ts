import { PetCfg } from '../../../../Config/PetCfg';
import type { RoleProfile } from '../../../../Protocol/Role';
import { PetItemCom } from '../../../Coms/Card/PetItemCom';
import { PlayerInfoCom } from './PlayerInfoCom';

/** The pets that fly beside the king. */
export class PlayerInfoPet extends PlayerInfoCom {
  private readonly pets = this.node('pets').children.map(place => this.addCom(PetItemCom.create(place)));

  protected refresh({ pet }: RoleProfile): void {
    for (const [index, place] of this.pets.entries()) {
      place.setData(pet[index] ? PetCfg.ins.getDataByLevel(pet[index].id, pet[index].lv) : null);
    }
  }
}
