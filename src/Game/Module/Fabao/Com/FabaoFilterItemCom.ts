import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { Toggle } from '#engine/Widgets/Toggle';
import type { ItemData } from '../../../Config/Item/ItemData';

/** A kind of equipment to pick, by its first piece. Without one it stands for all kinds, as the view has it. */
export class FabaoFilterItemCom extends UIComponent {
  private _data: ItemData | null = null;

  get data(): ItemData | null {
    return this._data;
  }

  set data(row: ItemData) {
    this._data = row;
    this.part(Label, 'txtName').text = row.name;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Item/${row.icon}`);
  }

  set selected(value: boolean) {
    this.part(Toggle, 'toggle').checked = value;
  }
}
