import { UIComponent } from '#core/UI/UIComponent';
import { Toggle } from '#engine/Widgets/Toggle';

/** A star, lit while it is active. */
export class StarItemCom extends UIComponent {
  override get active(): boolean {
    return this.part(Toggle).checked;
  }

  override set active(value: boolean) {
    this.part(Toggle).checked = value;
  }
}
