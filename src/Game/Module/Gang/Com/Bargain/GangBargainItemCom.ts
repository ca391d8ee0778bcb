import { UIComponent } from '#core/UI/UIComponent';
import { Label } from '#engine/Widgets/Label';
import type { GangBargain } from '../../../../Protocol/Gang';

/** A member who has haggled, and what it has brought. */
export class GangBargainItemCom extends UIComponent {
  setData({ rn, n }: GangBargain['records'][number]): void {
    this.part(Label, 'txtName').text = rn;
    this.part(Label, 'layout/txtBargain').text = String(n);
  }
}
