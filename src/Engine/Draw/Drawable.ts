import { Component } from '../Scene/Component';
import type { BlendMode, Pen } from './Pen';

/** A component that gives its node a picture. */
export abstract class Drawable extends Component {
  private _gray = false;

  /** Whether the picture is drawn without its colours. */
  get gray(): boolean {
    return this._gray;
  }

  set gray(value: boolean) {
    this._gray = value;
    this.changed();
  }

  get blend(): BlendMode {
    return 'normal';
  }

  abstract draw(pen: Pen): void;
}
