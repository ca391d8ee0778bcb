import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { type ServerEntry, ServerStatus } from '../../../Protocol/LoginCentre';
import { stateOf } from '../serverStates';

/** A server in the list. */
export class ServerItemCom extends UIComponent {
  private _data!: ServerEntry;

  get data(): ServerEntry {
    return this._data;
  }

  set data(value: ServerEntry) {
    this._data = value;
    this.part(Label, 'txtName').text = say(value.name);
    this.node('xinfu').active = value.status === ServerStatus.New;
    const imgState = this.part(Sprite, 'imgState');
    const icon = stateOf(value)?.icon;
    imgState.node.active = icon !== undefined;
    if (icon) ResMrg.loadSprite(imgState, `Atlas/Loading/${icon}`);
  }
}
