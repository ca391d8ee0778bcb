/** The units that a shot has hit, or all shots of a chain together. */
export class SkillHurters {
  private readonly ids = new Set<number>();

  /** Hits that are still allowed. */
  constructor(public count = 1) {}

  add(objId: number): void {
    this.ids.add(objId);
  }

  has(objId: number): boolean {
    return this.ids.has(objId);
  }

  clear(): void {
    this.ids.clear();
    this.count = 0;
  }
}
