import { UIEvent } from '#core/UI/Event/UIEvent';
import { Color } from '#engine/Math/Color';
import { ClipPlayer } from '#engine/Motion/ClipPlayer';
import { glide } from '#engine/Motion/glide';
import type { FlagTab } from '../../../Manager/controls';
import { ButtonCom } from '../../Coms/Button/ButtonCom';

const ICON_SCALE = 0.8;
/** From here the icon jumps up when its tab is chosen. */
const PRESSED_SCALE = 0.6;

const LOOKS = {
  selected: { width: 180, opacity: 255, fontSize: 36, color: Color.WHITE },
  resting: { width: 135, opacity: 0, fontSize: 26, color: new Color(101, 164, 217) },
};

/** One of the main tabs, of which one is selected. A flag above it can ask for the player, and after a while a hand. */
export class MainTabCom extends ButtonCom implements FlagTab {
  /** The selected tab; it outlives the bar's closing. */
  static SelectBtn: MainTabCom | null = null;
  /** Seconds in which a tab changes its look. */
  static readonly EffectTime = 0.1;
  /** Seconds until the hand points at a tab with a flag. */
  static readonly DelayShowHandTime = 2;

  private readonly imgBg = this.node('imgBg');
  private readonly flag = this.getNode('flag');
  private readonly hand = this.getNode('flag/hand');
  private handCountdown = 0;
  private isFlagged = false;
  private _selected = false;

  get selected(): boolean {
    return this._selected;
  }

  set selected(wanted: boolean) {
    const value = wanted && this.enabled;
    if (value === this._selected) return;
    this._selected = value;
    if (value) {
      const before = MainTabCom.SelectBtn;
      if (before?.isValid) before.selected = false;
      MainTabCom.SelectBtn = this;
      if (this.hand) this.hand.active = false;
    } else if (MainTabCom.SelectBtn === this) {
      MainTabCom.SelectBtn = null;
    }
    this.changeLook();
    this.drawFlag();
    this.resetDelayShowHandTime();
    this.emit(UIEvent.Changed);
  }

  setFlagState(isFlagged: boolean): void {
    this.isFlagged = isFlagged;
    this.drawFlag();
  }

  /** The flag is not needed on the selected tab, and would cover its screen. */
  private drawFlag(): void {
    if (this.flag) this.flag.active = this.isFlagged && !this._selected;
  }

  resetDelayShowHandTime(): void {
    this.handCountdown = MainTabCom.DelayShowHandTime;
  }

  protected override onUpdate(dt: number): void {
    if (this._selected || !this.hand || !this.flag?.active || this.handCountdown <= 0) return;
    this.handCountdown -= dt;
    if (this.handCountdown > 0) return;
    this.hand.active = true;
    this.hand.opacity = 0;
    glide(this.hand, 0.2, { opacity: 255 });
  }

  protected override onEnabled(value: boolean): void {
    if (this.reddot) this.reddot.opacity = value ? 255 : 0;
    this.setGray(!value);
  }

  protected override onDestroy(): void {
    if (MainTabCom.SelectBtn === this) MainTabCom.SelectBtn = null;
    super.onDestroy();
  }

  private changeLook(): void {
    const { width, opacity, fontSize, color } = this._selected ? LOOKS.selected : LOOKS.resting;
    const { EffectTime } = MainTabCom;
    glide(this.view, EffectTime, { width });
    glide(this.imgBg, EffectTime, { opacity, height: 144 });
    glide(this.reddot, EffectTime, { x: 30, y: 47 });
    glide(this.txtName, EffectTime, { fontSize });
    glide(this.txtName?.node, EffectTime, { color, y: -47 });
    this.moveIcon();
  }

  private moveIcon(): void {
    const icon = this.imgIcon?.node;
    if (!icon) return;
    if (this._selected) icon.scale = PRESSED_SCALE;
    glide(icon, MainTabCom.EffectTime, { scale: ICON_SCALE, x: 0, y: 14 }, { easing: 'backOut' });
    const clips = icon.getComponent(ClipPlayer);
    if (this._selected) {
      clips?.play('sway');
    } else {
      clips?.stop();
      icon.rotation = 0;
    }
  }
}
