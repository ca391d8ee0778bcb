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
  private readonly parts = new WeakMap<object, object>();
  private readonly handler: ProxyHandler<Thing> = {
    get: (thing, key) => {
      const value = thing[key];
      return isObject(value) ? this.viewOf(value, thing) : value;
    },
    set: (thing, key, value) => {
      const source = this.sourceOf(value);
      if (Object.is(thing[key], source) && key in thing) return true;
      this.noteChange(thing);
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
    this.record = this.viewOf(source, source) as T;
  }

  get hasChanged(): boolean {
    return this.changes.size > 0;
  }

  /**
   * Where something has changed: `source`, one of its values or, at greater depth, the member of that value that
   * contains the change.
   */
  get changedParts(): ReadonlySet<unknown> {
    const parts = new Set<unknown>([...this.changes.keys()].map(thing => this.parts.get(thing)));
    const before = new Set(Object.values(this.changes.get(this.source as Thing) ?? this.source));
    for (const value of Object.values(this.source)) if (!before.has(value)) parts.add(value);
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

  private viewOf(source: object, parent: object): object {
    const known = this.views.get(source);
    if (known) return known;
    const view = new Proxy(source as Thing, this.handler);
    this.views.set(source, view);
    this.sources.set(view, source);
    const isNearTop = parent === this.source || Object.values(this.source).includes(parent);
    this.parts.set(source, isNearTop ? source : this.parts.get(parent)!);
    return view;
  }

  /** New things may hold parts that were taken out of the record, as a filtered list does. */
  private sourceOf(value: unknown): unknown {
    if (!isObject(value)) return value;
    const known = this.sources.get(value);
    if (known) return known;
    for (const [key, part] of Object.entries(value)) {
      const source = this.sourceOf(part);
      if (source !== part) (value as Thing)[key] = source;
    }
    return value;
  }
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}
