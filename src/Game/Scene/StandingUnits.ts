import type { BattleActor } from '../Actor/BattleActor';

/**
 * The units that can be hit, and their positions, in flat arrays.
 *
 * In every frame, hundreds of shots look for units nearby. They compare circles here first, which leaves few outlines
 * to compare. Units do not move while the shots are updated, but they can die, so check `isBeAttacked` before a hit.
 */
export class StandingUnits {
  /** In the order of the scene. */
  readonly units: BattleActor[] = [];
  x = new Float64Array(64);
  y = new Float64Array(64);
  /** Radius of the circle around a unit's place that holds its whole outline. */
  reach = new Float64Array(64);

  get count(): number {
    return this.units.length;
  }

  collect(actors: readonly BattleActor[]): void {
    if (actors.length > this.x.length) this.grow(actors.length * 2);
    let count = 0;
    for (const unit of actors) {
      if (!unit.isBeAttacked) continue;
      const { entity } = unit;
      this.units[count] = unit;
      this.x[count] = entity.x;
      this.y[count] = entity.y;
      this.reach[count] = unit.reach;
      count++;
    }
    // Do not keep references to units that have left.
    this.units.length = count;
  }

  private grow(length: number): void {
    this.x = new Float64Array(length);
    this.y = new Float64Array(length);
    this.reach = new Float64Array(length);
  }
}
