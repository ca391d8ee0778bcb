export interface Pooled {
  destroy(): void;
}

/** Objects kept for reuse: first in, first out. */
export class Pool<T extends Pooled = Pooled> {
  private objects: T[] = [];
  private destroyed = false;

  get(): T | null {
    return this.objects.shift() ?? null;
  }

  put(object: T): void {
    if (!this.destroyed) this.objects.push(object);
  }

  clear(): void {
    const objects = this.objects;
    this.objects = [];
    for (const object of objects) object.destroy();
  }

  destroy(): void {
    this.destroyed = true;
    this.clear();
  }
}
