import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { glide } from '#engine/Motion/glide';
import type { Node } from '#engine/Scene/Node';

const SLIDE_TIME = 0.1;

/** The nodes of a switch, and where its knob is while it is on; off it is as far on the other side. */
interface SwitchParts {
  on: Node;
  off: Node;
  knob: Node;
  onX: number;
}

/** Something that is on or off, with a knob that slides over. Tells by `Changed` when it is another one. */
export abstract class AbsSwitchCom extends UIComponent {
  private _checked = false;
  private parts!: SwitchParts;

  protected abstract findParts(): SwitchParts;

  protected override onInit(): void {
    this.parts = this.findParts();
    this.draw(0);
  }

  get checked(): boolean {
    return this._checked;
  }

  set checked(value: boolean) {
    if (value === this._checked) return;
    this.setSilently(value, SLIDE_TIME);
    this.emit(UIEvent.Changed, value);
  }

  /** Shows a value without emitting a change. */
  setSilently(value: boolean, duration = 0): void {
    this._checked = value;
    this.draw(duration);
  }

  /** The click is heard on both ways, also where it is the sound that is switched. */
  protected turn(): void {
    if (this._checked) {
      SoundMrg.click();
      this.delayCall(SLIDE_TIME, this.turnOff);
    } else {
      this.checked = true;
      SoundMrg.click();
    }
  }

  private turnOff(): void {
    this.checked = false;
  }

  protected draw(duration: number): void {
    const { on, off, knob, onX } = this.parts;
    glide(on, duration, { opacity: this._checked ? 255 : 0 });
    glide(off, duration, { opacity: this._checked ? 0 : 255 });
    glide(knob, duration, { x: this._checked ? onX : -onX });
  }
}
