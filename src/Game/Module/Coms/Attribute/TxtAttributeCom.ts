import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { AttrData } from '../../../Config/Item/AttrData';

export interface AttributeLine {
  readonly row: AttrData;
  readonly value: number;
  /** What the next step makes of it. */
  readonly next: number;
}

/** An attribute in words alone. */
export class TxtAttributeCom extends UIComponent {
  setData({ row, value, next }: AttributeLine): void {
    this.setName(row.name);
    this.setValue(value, row.unitName);
    this.node('next').active = next !== value;
    this.part(Label, 'next/txtValue').text = next + row.unitName;
  }

  setName(text: string): void {
    this.part(Label, 'txtName').text = say('{name}：', { name: text });
  }

  setValue(value: number, unit = '%'): void {
    this.part(Label, 'txtValue').text = value + unit;
  }
}
