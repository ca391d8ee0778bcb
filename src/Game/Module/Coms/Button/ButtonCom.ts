import { SoundMrg } from '#core/Manager/SoundMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ActionOpenCfg } from '../../../Config/ActionOpenCfg';
import type { ActionOpenData } from '../../../Config/Item/ActionOpenData';
import type { EventControl, FeatureControl, RedDotTab } from '../../../Manager/controls';

/** What becomes of a button while its feature is closed. */
enum ShowType {
  Hidden = 0,
  Gray = 1,
  Locked = 2,
}

/**
 * The way into a feature. The managers tell it whether the feature is open, whether its event runs and whether
 * something waits behind it. While it is closed, a tap says when it will open.
 */
export class ButtonCom extends UIComponent implements FeatureControl, EventControl, RedDotTab {
  openData: ActionOpenData | null = null;

  protected readonly reddot = ComUtils.findNode('reddot', this.view);
  protected readonly imgIcon = ComUtils.findComponent(Sprite, this.view, 'imgIcon');
  protected readonly txtName = ComUtils.findComponent(Label, this.view, 'txtName');
  private readonly lock = ComUtils.findNode('lock', this.view);
  private readonly button = this.getComponent(Button);

  private _isOpen = true;
  private _isActivity = true;
  private wantsReddot = false;

  protected override onInit(): void {
    if (this.reddot) this.reddot.active = false;
    if (this.lock) this.lock.active = false;
  }

  get isOpen(): boolean {
    return this._isOpen;
  }

  setOpen(on: boolean): void {
    if (on === this._isOpen) return;
    this._isOpen = on;
    if (this.lock) this.lock.active = !on;
    if (this.openData) this.refreush();
  }

  /** Whether the event behind the button runs. */
  get isActivity(): boolean {
    return this._isActivity;
  }

  set isActivity(value: boolean) {
    if (value === this._isActivity) return;
    this._isActivity = value;
    if (this.openData) this.refreush();
  }

  setReddot(on: boolean): void {
    if (on === this.wantsReddot) return;
    this.wantsReddot = on;
    this.refreush();
  }

  refreush(): void {
    const isUsable = this._isOpen && this._isActivity;
    const showType = this.openData?.showType ?? ShowType.Hidden;
    this.active = showType === ShowType.Hidden ? isUsable : this._isActivity;
    if (showType === ShowType.Gray) this.setGray(!this._isOpen);
    if (this.button) this.button.interactable = isUsable;
    if (this.reddot) this.reddot.active = this.wantsReddot && isUsable;
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (this._isOpen) super.onTouchEvenHandler(event);
    else if (event.type === TouchType.End && this.openData) {
      GeneralTips.show(ActionOpenCfg.tipsOf(this.openData));
      SoundMrg.click();
    }
  }
}
