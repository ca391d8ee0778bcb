import { Emitter } from '#engine/Base/Emitter';

/**
 * The arguments of the events that the game's objects emit, by event name. Each table of event names adds its own here;
 * an event that is not listed has none.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declarations beside the tables of names
export interface ObjectEvents {}

/**
 * The base of the game's own objects: managers, records, tables, timers, widgets, actors.
 *
 * Classes with initialisation hooks (`onInit`, `onLang`, `init`, `build`) are instantiated with `create`, never with
 * `new`: it constructs the object first, so that the fields of every subclass are in place, and then calls `born`,
 * which runs the hooks.
 */
export abstract class AbsObject extends Emitter<ObjectEvents> {
  private static ObjectID = 1000;

  readonly objId = AbsObject.ObjectID++;
  /** The key of the pool that a recycled object returns to. */
  poolKey = 'AbsObject';
  private ending = false;
  private destroyed = false;

  static create<A extends unknown[], T extends AbsObject>(this: new (...args: A) => T, ...args: A): T {
    const object = new this(...args);
    object.born();
    return object;
  }

  /** Runs the initialisation hooks of the constructed object. */
  protected born(): void {}

  get isValid(): boolean {
    return !this.destroyed;
  }

  /** Removes the listeners and releases what the object holds. Later calls do nothing. */
  destroy(): void {
    if (this.ending) return;
    this.ending = true;
    this.clear();
    this.onDestroy();
    this.destroyed = true;
  }

  protected onDestroy(): void {}

  /** The object's primitive fields, for logs. References are left out, since they can be circular. */
  override toString(): string {
    return JSON.stringify(
      Object.fromEntries(
        Object.entries(this).filter(([, value]) => value === null || typeof value !== 'object'),
      ),
    );
  }
}
