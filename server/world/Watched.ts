type Thing = Record<PropertyKey, unknown>;

/**
 * A record that notices by itself what changes in it, however deep, and can take it back. Both cost as much as was
 * changed, not as much as there is.
 *
 * Each part of `record` is the same object at every look, but not the one that was put in: whoever wants to go on with
 * that later takes it out again. `structuredClone` can't copy them, JSON can.
 */
export class Watched<T extends object> {
  /** What everybody works with. */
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
    /** The same, unwatched: for whoever only reads all of it. */
    readonly source: T,
  ) {
    this.record = this.viewOf(source, source) as T;
  }

  get hasChanged(): boolean {
    return this.changes.size > 0;
  }

  /**
   * Where something has changed: `source`, one of its values or, deeper inside, the member of that value to which it
   * belongs.
   */
  get changedParts(): ReadonlySet<unknown> {
    const parts = new Set<unknown>([...this.changes.keys()].map(thing => this.parts.get(thing)));
    const before = new Set(Object.values(this.changes.get(this.source as Thing) ?? this.source));
    for (const value of Object.values(this.source)) if (!before.has(value)) parts.add(value);
    return parts;
  }

  /** What has changed stays. */
  keep(): void {
    this.changes.clear();
  }

  /** Everything is again as it was when changes were last kept. */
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
