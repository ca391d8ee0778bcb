import type { BattleActor } from '../Actor/BattleActor';

/**
 * Who can be hit, and where, in flat arrays.
 *
 * Hundreds of shots ask in every frame who is near. They compare circles here, and outlines only for the few that are
 * left. Units stand still while the shots have their turn; but they die then, so ask `isBeAttacked` before a hit.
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
    // Units that have left must not be kept alive.
    this.units.length = count;
  }

  private grow(length: number): void {
    this.x = new Float64Array(length);
    this.y = new Float64Array(length);
    this.reach = new Float64Array(length);
  }
}
