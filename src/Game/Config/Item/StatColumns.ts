/** The battle attributes that a row adds to its unit, named as the fields of `Attr`. */
export const statColumns = {
  hp: 'float',
  atk: 'float',
  def: 'float',
  dex: 'float',
  speed: 'float',
  hpPer: 'float',
  atkPer: 'float',
  defPer: 'float',
  speedPer: 'float',
  dmg: 'float',
  crit: 'float',
  tough: 'float',
  critDmg: 'float',
  hit: 'float',
  dodge: 'float',
  incDmg: 'float',
  decDmg: 'float',
  recHp: 'float',
  recHpPer: 'float',
  atk1: 'float',
  def1: 'float',
  atk2: 'float',
  def2: 'float',
  atk3: 'float',
  def3: 'float',
  atk4: 'float',
  def4: 'float',
  atk5: 'float',
  def5: 'float',
  atk6: 'float',
  def6: 'float',
  atk7: 'float',
  def7: 'float',
} as const;

export type StatColumns = Readonly<Record<keyof typeof statColumns, number>>;

const { dex: _, ...withoutDex } = statColumns;

/** What the king's weapons, charts and skins add. */
export const statColumnsWithoutDex = withoutDex;
