/**
 * What triggers a skill, as the skill table numbers it. Skills with other numbers are cast whenever the unit is ready.
 */
export enum SkillType {
  /** Cast by the player: a pet's skill. */
  Pet = 3,
  /** Cast once, and forgotten. */
  Once = 5,

  // The king's star chart casts these. `SkillInfo.param` is the measure.

  Ready = 6,
  /** A certain number of monsters has come in. */
  CrowdedCity = 7,
  /** The king's hit points have fallen to a certain percentage. */
  FewHitPoints = 8,
  BossInCity = 9,
  /** The king was hit. */
  Attacked = 10,
}
