import { picture } from '../Draw/picture';
import type { Node } from './Node';

/**
 * How a component's field is written in a view's data: as it stands, as a colour text, or as the path of an
 * asset that is loaded with the view.
 */
export type FieldKind = 'value' | 'color' | 'frame' | 'atlas' | 'skeleton' | 'clip';
export type Fields = Readonly<Record<string, FieldKind>>;

/** The part of a node that gives it a picture, a behaviour or a shape. */
export abstract class Component {
  /**
   * The name under which views mention this class, and the fields that views set and copies take over.
   * References to other nodes are written as paths from the component's own node, so that copies hold.
   */
  static readonly type: string = '';
  static readonly fields: Fields = {};
  /** What `withSettings` has given to the class. */
  static readonly defaults: object = {};

  declare readonly node: Node;
  /** The values of the settings; what runs in every frame reads them here, which is faster. */
  readonly settings: object = { ...(this.constructor as typeof Component).defaults };
  private isAttached = false;
  private _enabled = true;

  /** A disabled component stays on its node but is neither drawn nor run. */
  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    this.changed();
    if (!this.node?.live) return;
    if (value) this.onLive();
    else this.onIdle();
  }

  /** Whether it is `Limiting`. */
  get limits(): boolean {
    return false;
  }

  /** Called by the node that has taken the component. */
  attach(): void {
    this.isAttached = true;
    this.onAttach();
  }

  /** The component has its node and the fields that its view gives it. */
  onAttach(): void {}

  /** The node came into the running scene, or became active there. */
  onLive(): void {}

  /** The node left the running scene, or became inactive there. */
  onIdle(): void {}

  /** The player reads another language from now on. Components out of the scene are not told. */
  onLanguage(): void {}

  onDestroy(): void {}

  /** Takes up a change of the named setting. */
  protected refresh(_setting?: string): void {
    this.changed();
  }

  /** A setting has another value. What the view sets is taken up with the node. */
  protected settingChanged(name?: string): void {
    if (this.isAttached) this.refresh(name);
  }

  /** Tells the renderer that this component looks different now. */
  protected changed(): void {
    picture.version++;
  }
}

export type ComponentClass<T extends Component = Component> = (new () => T) & {
  readonly type: string;
  readonly fields: Fields;
};

const classes = new Map<string, ComponentClass>();

/** Makes component classes available to views, under their type names. */
export function registerComponents(...list: ComponentClass[]): void {
  for (const item of list) classes.set(item.type, item);
}

export function componentClass(type: string): ComponentClass {
  const found = classes.get(type);
  if (!found) throw new Error(`no component is called "${type}"`);
  return found;
}
