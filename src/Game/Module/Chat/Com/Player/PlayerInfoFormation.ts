import { FormationCfg } from '../../../../Config/FormationCfg';
import type { FormationData } from '../../../../Config/Item/FormationData';
import { FormationInfo } from '../../../../Info/FormationInfo';
import type { RoleProfile } from '../../../../Protocol/Role';
import { ZhenFaStarsCom } from '../../../Coms/Star/ZhenFaStarsCom';
import { AbsPlayerTreasureCom } from './AbsPlayerTreasureCom';

type Formation = RoleProfile['formation'][number];

/** The king's star charts. */
export class PlayerInfoFormation extends AbsPlayerTreasureCom<Formation> {
  private readonly stars = this.addCom(ZhenFaStarsCom.create(this.node('imgIcon')));

  protected listOf({ formation }: RoleProfile): readonly Formation[] {
    return formation;
  }

  protected showPicture(entry: Formation | undefined): FormationData | null {
    const row = entry ? FormationCfg.ins.getDataByLevel(entry.id, entry.lv) : null;
    this.stars.active = row !== null;
    if (row) this.stars.setInfo(FormationInfo.create(entry!.id, entry!.lv, entry!.slv));
    return row;
  }
}
