import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { type Face, HeadCom } from './HeadCom';
import { nameWithServer } from './nameWithServer';

/** Friends are online while `off` is 0, else it tells since when they are gone; others only say it with `on`. */
export interface Person extends Face {
  name: string;
  on?: number;
  off?: number;
}

const ONLINE = Color.fromHex('#458616');
const OFFLINE = Color.fromHex('#676767');

/** Another player in a list: face, name, and whether he is there. His face opens his card. */
export abstract class AbsPersonCom<Data extends Person> extends UIComponent {
  protected readonly head = this.addCom(HeadCom.create(this.node('imgIcon')));
  private _data!: Data;

  get data(): Data {
    return this._data;
  }

  setData(person: Data): void {
    this._data = person;
    this.head.setData(person);
    this.part(Label, 'txtName').text = this.nameOf(person);
    if (this.getNode('txtTime')) this.showWhereabouts(person);
  }

  protected nameOf(person: Data): string {
    return nameWithServer(person);
  }

  /** What is said of somebody who isn't there. */
  protected absenceOf({ on, off = 0 }: Data): string {
    return on === undefined ? DateTimeUtils.convert1(TimeMrg.serverTime - off) : say('不在线');
  }

  private showWhereabouts(person: Data): void {
    const { on, off = 0 } = person;
    const isOnline = on === undefined ? off === 0 : on !== 0;
    this.part(Label, 'txtTime').text = isOnline ? say('在线') : this.absenceOf(person);
    this.node('txtTime').color = isOnline ? ONLINE : OFFLINE;
  }
}
