import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangIconCfg } from '../../../../Config/GangIconCfg';
import type { GangRankEntry } from '../../../../Protocol/Gang';

const PLAIN_FLAG = 1;

/** One of the three best guilds on its step. */
export class GangRankStageCom extends UIComponent {
  setData(guild: GangRankEntry | null = null): void {
    for (const part of ['txtLevel', 'txtContribute', 'txtCount']) this.node(part).active = guild !== null;
    this.part(Label, 'name/txtName').text = guild?.name ?? say('虚位以待');
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), GangIconCfg.ins.getIconById(guild?.icon ?? PLAIN_FLAG));
    if (!guild) return;
    this.part(Label, 'txtLevel').text = `Lv.${guild.lv}`;
    this.part(Label, 'txtCount').text = String(guild.wcb);
  }
}
