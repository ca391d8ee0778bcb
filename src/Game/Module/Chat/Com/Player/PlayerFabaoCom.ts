import { Label } from '#engine/Widgets/Label';
import type { RoleProfile } from '../../../../Protocol/Role';
import { ItemCom } from '../../../Coms/Item/ItemCom';

/** A place for equipment of another player, with the piece in it. */
export class PlayerFabaoCom extends ItemCom {
  protected override onInit(): void {
    super.onInit();
    this.enabled = false;
  }

  setPlace({ id, lv, slv }: RoleProfile['fabao'][number], index: number): void {
    this.setData(id > 0 ? id : null);
    this.node('level').active = id > 0;
    this.part(Label, 'level/txtLevel').text = `Lv${lv}`;
    this.part(Label, 'txtIntensify').text = `+${slv}`;
    for (const [kind, sign] of this.node('kind').children.entries()) sign.active = id <= 0 && kind === index;
  }
}
