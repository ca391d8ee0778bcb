import { Emitter } from '#engine/Base/Emitter';

/**
 * What the events of the game's own objects carry, by the event's name. Each table of names declares its own
 * here; an event that is not declared carries nothing.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declarations beside the tables of names
export interface ObjectEvents {}

/**
 * The base of the game's own objects: managers, records, tables, timers, widgets, actors.
 *
 * Families with hooks that must have run when the creator gets the object (`onInit`, `onLang`, `init`,
 * `build`) are made with `create`, never with `new`: it constructs the object, so that the fields of every
 * subclass are in place, and then lets it be `born`.
 */
export abstract class AbsObject extends Emitter<ObjectEvents> {
  private static ObjectID = 1000;

  readonly objId = AbsObject.ObjectID++;
  /** The key under which a recycled object is put away. */
  poolKey = 'AbsObject';
  private ending = false;
  private destroyed = false;

  static create<A extends unknown[], T extends AbsObject>(this: new (...args: A) => T, ...args: A): T {
    const object = new this(...args);
    object.born();
    return object;
  }

  /** Runs the family's hooks over the constructed object. */
  protected born(): void {}

  get isValid(): boolean {
    return !this.destroyed;
  }

  /** Drops the listeners, releases what the object holds and ends it, once. */
  destroy(): void {
    if (this.ending) return;
    this.ending = true;
    this.clear();
    this.onDestroy();
    this.destroyed = true;
  }

  protected onDestroy(): void {}

  /** The object's plain values, for logs. Objects refer to each other in circles, so those are left out. */
  override toString(): string {
    return JSON.stringify(
      Object.fromEntries(
        Object.entries(this).filter(([, value]) => value === null || typeof value !== 'object'),
      ),
    );
  }
}
