/*
 * Shows the public details of one guild, taken wholly from the GangInfo passed when the panel is
 * opened. Nothing is fetched here, so the details are as old as the list row they came from.
 * Joining or leaving a guild closes the panel.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangIconCfg } from '../../../Config/GangIconCfg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import type { GangInfo } from '../../../Protocol/Gang';
import { membersOf } from './Com/membersOf';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangInfoPanel: GangInfoPanel;
  }
}

/** What strangers can know about a guild. */
export class GangInfoPanel extends UIPopupPanel<GangInfo> {
  static override readonly RES = new UIViewRes('GangInfoView', 'Gang', UILayer.TopLayer2);

  static {
    ClassUtils.register('GangInfoPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(GangMrg.ins, MrgEvent.GangJoin, this.closeSelf);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    // The panel cannot be shown without its data; GangSearchCom passes that of the tapped row.
    const guild = this.getData()!;
    const { icon, lv, name, ldName, gid, notice } = guild;
    ResMrg.loadSprite(this.part(Sprite, 'root/imgIcon'), GangIconCfg.ins.getIconById(icon));
    this.part(Label, 'root/level/txtLevel').text = `Lv.${lv}`;
    this.part(Label, 'root/txtName').text = name;
    this.part(Label, 'root/chairman/txtValue').text = ldName;
    // With 12 members and room for 30 at this level it reads 12/30, and just 12 if the level has
    // no configured limit.
    this.part(Label, 'root/members/txtValue').text = membersOf(guild);
    this.part(Label, 'root/number/txtValue').text = String(gid);
    this.part(Label, 'root/notice/txtNotice').text = notice;
  }
}
