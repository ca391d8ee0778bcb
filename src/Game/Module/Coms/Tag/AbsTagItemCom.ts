import { UIComponent } from '#core/UI/UIComponent';
import type { TagData } from '../../../Config/Item/TagData';

/** A tag in a row of tags. It is drawn only when it becomes another one. */
export abstract class AbsTagItemCom extends UIComponent {
  private _data: TagData | null = null;

  protected abstract draw(row: TagData): void;

  get data(): TagData | null {
    return this._data;
  }

  setData(row: TagData): void {
    if (row === this._data) return;
    this._data = row;
    this.draw(row);
  }
}
