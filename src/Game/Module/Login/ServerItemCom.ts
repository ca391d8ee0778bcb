import { ResMrg } from '../../../Core/Manager/ResMrg';
import { UIComponent } from '../../../Core/UI/UIComponent';
import { Label } from '../../../Engine/Widgets/Label';
import { Sprite } from '../../../Engine/Widgets/Sprite';
import { type ServerEntry, ServerStatus } from '../../Manager/LoginData';

const ICONS: Record<number, string> = {
  1: 'state1',
  2: 'state1',
  3: 'state3',
  4: 'state2',
  5: 'state2',
  7: 'state3',
};

/** A server in the list. */
export class ServerItemCom extends UIComponent {
  private _data!: ServerEntry;

  get data(): ServerEntry {
    return this._data;
  }

  set data(value: ServerEntry) {
    this._data = value;
    this.part(Label, 'txtName').text = value.name;
    this.node('xinfu').active = value.status === ServerStatus.New;
    const icon = ICONS[value.status];
    if (icon) ResMrg.loadSprite(this.part(Sprite, 'imgState'), `Atlas/Loading/${icon}`);
  }
}
