import { ResMrg } from '#core/Manager/ResMrg';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../../Config/HeadCfg';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import type { GangBossRankEntry } from '../../../../Protocol/Gang';
import { AbsRankedCom } from '../../../Coms/Person/AbsRankedCom';

/** A hunter by today's harm; without an entry, the player who has done none. */
export class GangBossRankItemCom extends AbsRankedCom {
  setData(entry: GangBossRankEntry | null = null): void {
    const { rank, rid, name, head, v } = entry ?? ownEntry();
    if (entry && !rank) return;
    this.showRank(rank);
    const isHeld = Boolean(rid);
    for (const part of ['imgHead', 'txtName', 'txtHurt']) this.node(part).active = isHeld;
    const empty = this.getNode('txtEmpty');
    if (empty) empty.active = !isHeld;
    if (!isHeld) return;
    ResMrg.loadSprite(this.part(Sprite, 'imgHead'), HeadCfg.ins.getIcon(head));
    this.part(Label, 'txtName').text = name;
    const harm = `<outline width=3 color=#4B3721><color=#f8df5e>${v}</c></outline>`;
    this.part(RichText, 'txtHurt').text = `<b>${say('今日伤害：{harm}', { harm })}</b>`;
  }
}

function ownEntry(): GangBossRankEntry {
  const { rid, name, head } = PlayerMrg.ins;
  return { rank: 0, rid, name, head, v: 0 };
}
