import { Component } from '../Scene/Component';
import { Toggle } from './Toggle';

/** Lets at most one of the toggles on its node's children be on. */
export class ToggleGroup extends Component {
  static override readonly type = 'ToggleGroup';
  static override readonly fields = { allowNone: 'value' } as const;

  /** Whether a player may switch off the one that is on. */
  allowNone = false;

  uncheckOthers(checked: Toggle): void {
    for (const child of this.node.children) {
      const toggle = child.getComponent(Toggle);
      if (toggle && toggle !== checked && toggle.checked) toggle.checked = false;
    }
  }
}
