/*
 * Draws one head in a list and lets a touch select it. Selection is shared by all heads through a
 * static field: the setter deselects the head before, records the new one and emits Selected for
 * the owner to act on. The used and active marks are set from outside and change nothing but the
 * look.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Sprite } from '#engine/Widgets/Sprite';
import { HeadCfg } from '../../../Config/HeadCfg';
import type { HeadData } from '../../../Config/Item/HeadData';

/** A head to choose. One is selected at a time. */
export class HeadItemCom extends UIComponent {
  /**
   * Outlives the panel that made the heads, so it can point to one whose view is gone.
   */
  static SelectItem: HeadItemCom | null = null;

  private _used = false;
  private _selected = false;
  private _active = true;

  constructor(
    view: Node,
    readonly data: HeadData,
  ) {
    super(view);
  }

  protected override onInit(): void {
    ResMrg.loadSprite(this.part(Sprite, 'imgHead'), HeadCfg.ins.getIcon(this.data.id));
    this.node('txtUsed').active = false;
    this.node('imgSel').active = false;
  }

  /** Whether it is the player's own at present. */
  get used(): boolean {
    return this._used;
  }

  set used(value: boolean) {
    this._used = value;
    this.node('txtUsed').active = value;
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(value: boolean) {
    // A second touch on the selected head ends here and emits nothing.
    if (value === this._selected) return;
    this._selected = value;
    this.node('imgSel').active = value;
    if (value) {
      const before = HeadItemCom.SelectItem;
      // Goes through the setter once more, which hides the mark of the old head; one that is no
      // longer valid is left alone.
      if (before?.isValid) before.selected = false;
      HeadItemCom.SelectItem = this;
      this.emit(UIEvent.Selected, this);
    } else if (HeadItemCom.SelectItem === this) {
      HeadItemCom.SelectItem = null;
    }
  }

  /** Whether the player has unlocked it; it can be seen in any case. */
  override get active(): boolean {
    return this._active;
  }

  override set active(value: boolean) {
    // Greys the picture and does not hide the view, so a locked head can still be touched and
    // selected.
    this._active = value;
    ComUtils.setGray(this.node('imgHead'), !value);
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End) this.selected = true;
    super.onTouchEvenHandler(event);
  }
}
