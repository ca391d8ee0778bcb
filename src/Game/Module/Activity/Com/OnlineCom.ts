import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import type { OnlineData } from '../../../Config/Item/OnlineData';
import { OnlineRewardMrg } from '../../../Manager/OnlineRewardMrg';
import { ItemCom } from '../../Coms/Item/ItemCom';

/** Opacity of a button that is still counting down, so that the others stand out. */
const WAITING = 190;

/** The reward for some minutes in the game. Its button counts down, and then gives the reward. */
export class OnlineCom extends UIComponent {
  private readonly items = this.rows('layout/ItemView', ItemCom);
  private readonly btnReceive = this.part(Button, 'btnReceive');
  private readonly txtReceive = this.part(Label, 'btnReceive/Background/Label');

  private _data!: OnlineData;
  private isTaken = false;
  /** Seconds that are left. */
  private wait = 0;

  protected override onInit(): void {
    this.btnReceive.node.on(TouchType.End, this.onTouchReceive, this);
  }

  protected override onLang(): void {
    if (!this._data) return;
    this.showName();
    this.showButton();
  }

  get data(): OnlineData {
    return this._data;
  }

  setData(row: OnlineData): void {
    this._data = row;
    this.showName();
    this.items.fill(row.reward);
  }

  private showName(): void {
    this.part(Label, 'txtDesc').text = say(this._data.name);
  }

  /** Takes the seconds that the player has been online today. */
  setState(online: number, isTaken: boolean): void {
    this.wait = 60 * this._data.param - online;
    this.isTaken = isTaken;
    this.showButton();
  }

  protected override onUpdate(dt: number): void {
    if (this.isTaken || this.wait <= 0) return;
    this.wait -= dt;
    this.showButton();
  }

  private showButton(): void {
    const isDue = !this.isTaken && this.wait <= 0;
    this.btnReceive.interactable = isDue;
    ComUtils.setGray(this.btnReceive.node, this.isTaken);
    this.btnReceive.node.opacity = this.isTaken || isDue ? 255 : WAITING;
    if (this.isTaken) this.txtReceive.text = say('已领取');
    else if (isDue) this.txtReceive.text = say('领取');
    else this.txtReceive.text = DateTimeUtils.formatCountdown(this.wait * 1000);
  }

  private onTouchReceive(): void {
    if (!this.btnReceive.interactable) return;
    OnlineRewardMrg.ins.giveReward(this._data.id);
    SoundMrg.click();
  }
}
