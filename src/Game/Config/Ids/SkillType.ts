/** What sets a skill off, as the skill table numbers it. Further numbers are cast whenever the unit is ready. */
export enum SkillType {
  /** Let go by the player: a pet's. */
  Pet = 3,
  /** Cast once, and forgotten. */
  Once = 5,

  // The king's star chart casts these. `SkillInfo.param` is the measure.

  Ready = 6,
  /** So many monsters have come in. */
  CrowdedCity = 7,
  /** The king has so many per cent left. */
  FewHitPoints = 8,
  BossInCity = 9,
  /** The king was hit. */
  Attacked = 10,
}
