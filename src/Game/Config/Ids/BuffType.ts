/** Whether a buff helps or harms its holder. */
export enum BuffType {
  Buff = 1,
  /** Refused while the holder is invincible. */
  Debuff = 2,
}
