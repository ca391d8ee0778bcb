/** The kinds of a hit: they travel in sync records, and floating numbers are drawn by them. */
export enum HurtType {
  Common = 0,
  /** By the pair of job attack and defence that decided. */
  Atk1 = 1,
  Atk2 = 2,
  Atk3 = 3,
  Atk4 = 4,
  Atk5 = 5,
  Atk6 = 6,
  Atk7 = 7,
  Crit = 8,
  Miss = 9,
  Recover = 10,
  Invincible = 11,
  ShieldAbsorb = 12,
  Bleed = 13,
  Frostbite = 14,
  Poison = 15,
  Burnt = 16,
  /** What a unit does to itself. */
  Own = 17,
}
