/*
 * Draws one flag in a choice of guild flags and carries its two marks, used and selected. The
 * owner of the rows sets both marks.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Sprite } from '#engine/Widgets/Sprite';
import { GangIconCfg } from '../../../../Config/GangIconCfg';
import type { GangIconData } from '../../../../Config/Item/GangIconData';

/** A flag that a guild can have. */
export class GangIconItemCom extends UIComponent {
  /**
   * Unset until setData has run, so data must not be read before that.
   */
  private _data!: GangIconData;

  get data(): GangIconData {
    return this._data;
  }

  setData(flag: GangIconData): void {
    this._data = flag;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), GangIconCfg.ins.getIconById(flag.id));
  }

  /**
   * The node's active state is the only record of this mark.
   */
  get used(): boolean {
    return this.node('used').active;
  }

  set used(isUsed: boolean) {
    this.node('used').active = isUsed;
  }

  get selected(): boolean {
    return this.node('selected').active;
  }

  set selected(isSelected: boolean) {
    this.node('selected').active = isSelected;
  }
}
