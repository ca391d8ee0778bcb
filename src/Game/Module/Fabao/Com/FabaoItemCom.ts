import type { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { FabaoInfo } from '../../../Info/FabaoInfo';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** A piece of equipment with its level. */
export class FabaoItemCom extends ItemCom {
  private _info: FabaoInfo | null = null;

  constructor(
    view: Node,
    readonly index = 0,
  ) {
    super(view);
  }

  get info(): FabaoInfo | null {
    return this._info;
  }

  set info(info: FabaoInfo | null) {
    if (info === this._info) return;
    this._info = info;
    this.node('level').active = info !== null;
    if (info) this.part(Label, 'level/txtLevel').text = `Lv.${info.level}`;
    this.setData(info?.sid ?? null);
  }

  /** The screen decides what a tap does. */
  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End && this._info) this.emit(event.type, this, event);
  }
}
