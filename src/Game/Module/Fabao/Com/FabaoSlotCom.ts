import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { FabaoSlotInfo } from '../../../Info/FabaoSlotInfo';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** A place for equipment with the piece in it, and how far both have come. */
export class FabaoSlotCom extends ItemCom {
  private _info: FabaoSlotInfo | null = null;
  private _selected = false;

  get info(): FabaoSlotInfo | null {
    return this._info;
  }

  set info(info: FabaoSlotInfo) {
    this._info = info;
    const { fabao, level } = info;
    this.part(Label, 'txtIntensify').text = `+${level}`;
    this.node('level').active = fabao !== null;
    this.part(Label, 'level/txtLevel').text = fabao ? `Lv.${fabao.level}` : '';
    this.setData(fabao?.sid ?? null);
    const reddot = this.getNode('reddot');
    if (reddot) reddot.active = info.checkReddot();
    for (const [index, sign] of this.node('kind').children.entries()) {
      sign.active = !fabao && index === info.index;
    }
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(value: boolean) {
    this._selected = value;
    const ndSelected = this.getNode('ndSelected');
    if (ndSelected) ndSelected.active = value;
  }

  /** Neither an empty place nor the selected one answers. */
  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type !== TouchType.End || !this._info?.fabao || this._selected) return;
    this.emit(event.type, this, event);
  }
}
