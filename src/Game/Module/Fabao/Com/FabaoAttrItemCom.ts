import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';

export interface FabaoAttribute {
  readonly name: string;
  readonly value: number;
}

/** An attribute that a piece of equipment gives. */
export class FabaoAttrItemCom extends UIComponent {
  setData({ name, value }: FabaoAttribute): void {
    this.part(Label, 'txtName').text = name;
    this.part(Label, 'txtValue').text = `+${value}`;
  }
}
