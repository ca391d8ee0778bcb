import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { ProgressBar } from '#engine/Widgets/ProgressBar';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangCfg } from '../../../../Config/GangCfg';
import { GangIconCfg } from '../../../../Config/GangIconCfg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../../Manager/GangMrg';

/** The player's guild by its flag, name, level and experience. It follows what becomes of them. */
export class GuildSignCom extends UIComponent {
  protected override onInit(): void {
    this.follow(GangMrg.ins, MrgEvent.GangInfoChange, this.refresh);
    this.follow(GangMrg.ins, MrgEvent.GangNameChange, this.refresh);
    this.follow(GangMrg.ins, MrgEvent.GangIconChange, this.upIcon);
  }

  protected override onShow(): void {
    this.refresh();
  }

  /** Until the guild is known, everything stays as it was. */
  private refresh(): void {
    const { info } = GangMrg.ins;
    if (!info) return;
    const { name, lv, exp } = info;
    this.part(Label, 'layout/txtName').text = name;
    this.part(Label, 'layout/level/txtLevel').text = `Lv.${lv}`;
    const row = GangCfg.ins.getDataByLevel(lv);
    if (row) {
      this.part(ProgressBar, 'pbExp').progress = exp / row.exp;
      this.part(Label, 'pbExp/txrProgress').text = `${exp}/${row.exp}`;
    }
    this.upIcon();
  }

  private upIcon(): void {
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), GangIconCfg.ins.getIconById(GangMrg.ins.icon));
  }
}
