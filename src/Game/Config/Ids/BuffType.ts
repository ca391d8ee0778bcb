/** Whether a buff does its holder good. */
export enum BuffType {
  Buff = 1,
  /** Refused while the holder is invincible. */
  Debuff = 2,
}
