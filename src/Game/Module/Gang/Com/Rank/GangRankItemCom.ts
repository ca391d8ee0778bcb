import { ResMrg } from '#core/Manager/ResMrg';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangIconCfg } from '../../../../Config/GangIconCfg';
import { GangMrg } from '../../../../Manager/GangMrg';
import type { GangRankEntry } from '../../../../Protocol/Gang';
import { AbsRankedCom } from '../../../Coms/Person/AbsRankedCom';

/** A guild in the ranking. The player's own stands out. */
export class GangRankItemCom extends AbsRankedCom {
  setData({ rank, gid, name, lv, wcb, icon }: GangRankEntry): void {
    this.showRank(rank);
    this.part(Label, 'txtName').text = name;
    this.part(Label, 'txtLevel').text = `Lv.${lv}`;
    this.part(Label, 'txtCount').text = String(wcb);
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Gang/rank_bg${gid === GangMrg.ins.id ? 2 : 1}`);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), GangIconCfg.ins.getIconById(icon));
  }
}
