/*
 * Shows a number in the label, shortened by `MathUtils.convertToUnits`, and redraws it only when a
 * different value is set.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { pulse } from '#engine/Motion/pulse';
import { Label } from '#engine/Widgets/Label';

/** A counter of the currency bar. It pulses when its number changes. */
export class PropertyItemCom extends UIComponent {
  isEffect = true;

  private readonly txtValue = this.part(Label, 'Background/txtValue');
  private _value: number | null = null;

  get value(): number {
    return this._value ?? 0;
  }

  set value(value: number) {
    if (value === this._value) return;
    // Null means that nothing has been set yet, so the first number appears without a pulse, even
    // if it is 0.
    if (this._value !== null && this.isEffect) pulse(this.txtValue.node, 1.5);
    this._value = value;
    this.showValue();
  }

  protected showValue(): void {
    this.txtValue.text = this.format(this.value);
  }

  protected format(value: number): string {
    return MathUtils.convertToUnits(value, 1);
  }
}
