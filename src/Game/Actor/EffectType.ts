/** The folder that an effect's model comes from. */
export enum EffectType {
  Effect = 0,
  Buff = 1,
  Hit = 2,
}
