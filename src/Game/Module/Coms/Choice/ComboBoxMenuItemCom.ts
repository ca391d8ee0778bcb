import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import type { ComboBoxData } from './ComboBoxData';

/** A line of a drop-down menu. */
export class ComboBoxMenuItemCom extends UIComponent {
  private _data: ComboBoxData | null = null;

  get data(): ComboBoxData | null {
    return this._data;
  }

  set data(data: ComboBoxData | null) {
    this._data = data;
    if (data) this.part(Label, 'txtLabel').text = data.text;
  }
}
