import type { RoleProfile } from '../../../../Protocol/Role';
import { PlayerFabaoCom } from './PlayerFabaoCom';
import { PlayerInfoCom } from './PlayerInfoCom';

const PLACES = 6;

/** What the king wears. */
export class PlayerInfoFabao extends PlayerInfoCom {
  private readonly places = this.rows('fabaoslot/ItemCom', PlayerFabaoCom);

  protected refresh({ fabao }: RoleProfile): void {
    const worn = fabao.slice(0, PLACES);
    for (const [index, place] of this.places.setCount(PLACES).entries()) {
      place.setPlace(worn[index] ?? { id: 0, lv: 0, slv: 0 }, index);
    }
  }
}
