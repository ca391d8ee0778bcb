import type { Fields } from '../Scene/Component';
import { withSettings } from '../Scene/withSettings';
import { type SceneTouch, TouchType } from '../Touch/SceneTouch';
import { Button } from './Button';
import { ToggleGroup } from './ToggleGroup';

/** A button that stays on or off. */
export class Toggle extends withSettings(Button, {
  /** Path of the node that is shown while the toggle is on. */
  checkMark: '',
}) {
  static override readonly type = 'Toggle';
  static override readonly fields: Fields = { ...Button.fields, checkMark: 'value', checked: 'value' };

  /** Emitted by the node with the toggle when a player, not the code, has changed it. */
  static readonly Changed = 'toggle-changed';

  private _checked = false;

  get checked(): boolean {
    return this._checked;
  }

  set checked(value: boolean) {
    this._checked = value;
    this.showMark();
    if (value) this.group?.uncheckOthers(this);
  }

  override onAttach(): void {
    super.onAttach();
    this.showMark();
  }

  protected override refresh(): void {
    this.showMark();
  }

  protected override onTouch(touch: SceneTouch): void {
    super.onTouch(touch);
    if (touch.type !== TouchType.End || !this.interactable || !this.enabled) return;
    if (this._checked && this.group && !this.group.allowNone) return;
    this.checked = !this._checked;
    this.node.emit(Toggle.Changed, this);
  }

  private get group(): ToggleGroup | null {
    return this.node.parent?.getComponent(ToggleGroup) ?? null;
  }

  private showMark(): void {
    const mark = this.checkMark && this.node.find(this.checkMark);
    if (mark) mark.active = this._checked;
  }
}
