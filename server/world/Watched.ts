type Thing = Record<PropertyKey, unknown>;

/**
 * A record that notices changes at any depth, and can undo them. The cost of both depends on the size of the changes,
 * not on that of the record.
 *
 * Reading a part of `record` always returns the same object, but not the one that was assigned: to go on using that
 * part, read it from the record again. `structuredClone` can't copy these objects, JSON can.
 */
export class Watched<T extends object> {
  /** The watched record, which all other code uses. */
  readonly record: T;
  /** Each changed thing, as it was before. */
  private readonly changes = new Map<Thing, Thing>();
  private readonly views = new WeakMap<object, object>();
  private readonly sources = new WeakMap<object, object>();
  /** What each thing was last found in, or put into. */
  private readonly holders = new WeakMap<object, object>();
  private readonly handler: ProxyHandler<Thing> = {
    get: (thing, key) => {
      const value = thing[key];
      if (!isObject(value)) return value;
      this.holders.set(value, thing);
      return this.viewOf(value);
    },
    set: (thing, key, value) => {
      const source = this.sourceOf(value, thing);
      if (Object.is(thing[key], source) && key in thing) return true;
      this.noteChange(thing);
      if (isObject(source)) this.noteChange(source);
      thing[key] = source;
      return true;
    },
    deleteProperty: (thing, key) => {
      this.noteChange(thing);
      return delete thing[key];
    },
  };

  constructor(
    /** The same without watching, for code that only reads all of it. */
    readonly source: T,
  ) {
    this.record = this.viewOf(source) as T;
  }

  get hasChanged(): boolean {
    return this.changes.size > 0;
  }

  /** Each changed thing, with all that it is in, and everything that has moved. */
  get changedParts(): ReadonlySet<object> {
    const parts = new Set<object>();
    for (const [thing, before] of this.changes) {
      for (const [key, part] of Object.entries(thing)) {
        if (!isObject(part) || part === before[key]) continue;
        parts.add(part);
        // A new list may hold members of the old one in other places.
        for (const member of Object.values(part)) if (isObject(member)) parts.add(member);
      }
      for (let part: object | undefined = thing; part; part = this.holders.get(part)) parts.add(part);
    }
    return parts;
  }

  /** Keeps the changes. */
  keep(): void {
    this.changes.clear();
  }

  /** Restores the state in which changes were last kept. */
  takeBack(): void {
    for (const [thing, before] of this.changes) {
      for (const key of Object.keys(thing)) delete thing[key];
      Object.assign(thing, before);
      if (Array.isArray(thing)) thing.length = before['length'] as number;
    }
    this.keep();
  }

  private noteChange(thing: Thing): void {
    if (!this.changes.has(thing))
      this.changes.set(thing, (Array.isArray(thing) ? [...thing] : { ...thing }) as Thing);
  }

  private viewOf(source: object): object {
    const known = this.views.get(source);
    if (known) return known;
    const view = new Proxy(source as Thing, this.handler);
    this.views.set(source, view);
    this.sources.set(view, source);
    return view;
  }

  /** What is put into the record: new things may hold parts that were taken out of it, as a filtered list does. */
  private sourceOf(value: unknown, holder: object): unknown {
    if (!isObject(value)) return value;
    const source = (this.sources.get(value) ?? value) as Thing;
    this.holders.set(source, holder);
    if (source === value) {
      for (const [key, part] of Object.entries(source)) source[key] = this.sourceOf(part, source);
    }
    return source;
  }
}

function isObject(value: unknown): value is Thing {
  return typeof value === 'object' && value !== null;
}
