/**
 * The battle attributes: those of a unit, or what something adds to them.
 *
 * Names that end in "Per" and the chances are per cent, names that end in "Rate" are shares of one. The names are
 * data: tables say by them which attribute they raise.
 */
export class Attr {
  /** What a living unit has left. Neither cleared nor summed. */
  hp = 0;
  hpMax = 0;
  atk = 0;
  def = 0;
  /** The chance to hit is the attacker's dexterity against the target's. */
  dex = 0;
  speed = 0;

  hpPer = 0;
  atkPer = 0;
  defPer = 0;
  dexPer = 0;
  speedPer = 0;

  /** Added to each hit. */
  dmg = 0;
  /** Chance of a critical hit, and what the target takes off it. */
  crit = 0;
  tough = 0;
  /** Added to the 150 per cent of a critical hit. */
  critDmg = 0;
  hit = 0;
  dodge = 0;
  /** Raises `dodge` against hits of the first job. */
  dodgeZjPer = 0;
  /** More damage dealt, less damage taken. */
  incDmg = 0;
  decDmg = 0;
  recHp = 0;
  recHpPer = 0;

  /** The same by the job that a hit belongs to. */
  atk1 = 0;
  def1 = 0;
  atk2 = 0;
  def2 = 0;
  atk3 = 0;
  def3 = 0;
  atk4 = 0;
  def4 = 0;
  atk5 = 0;
  def5 = 0;
  atk6 = 0;
  def6 = 0;
  atk7 = 0;
  def7 = 0;

  /** Two more factors of `hpMax`, `atk`, `def` and `dex`. */
  infoRate = 0;
  dmgRate = 0;
  /** More healing received. */
  recoverHpRate = 0;
  /** Raises `dmg`, and what is added after that. */
  dmgPer = 0;
  dmgAdd = 0;

  // Each buff has its unit summed anew: `reset` and `sum` are written out, since a walk through a list of names
  // takes forty times as long.

  reset(): void {
    this.hpMax = this.atk = this.def = this.dex = this.speed = 0;
    this.hpPer = this.atkPer = this.defPer = this.dexPer = this.speedPer = 0;
    this.dmg = this.crit = this.tough = this.critDmg = this.hit = this.dodge = this.dodgeZjPer = 0;
    this.incDmg = this.decDmg = this.recHp = this.recHpPer = 0;
    this.atk1 = this.atk2 = this.atk3 = this.atk4 = this.atk5 = this.atk6 = this.atk7 = 0;
    this.def1 = this.def2 = this.def3 = this.def4 = this.def5 = this.def6 = this.def7 = 0;
    this.infoRate = this.dmgRate = this.recoverHpRate = this.dmgPer = this.dmgAdd = 0;
  }

  private sum(attr: Attr): void {
    this.hpMax += attr.hpMax;
    this.atk += attr.atk;
    this.def += attr.def;
    this.dex += attr.dex;
    this.speed += attr.speed;
    this.hpPer += attr.hpPer;
    this.atkPer += attr.atkPer;
    this.defPer += attr.defPer;
    this.dexPer += attr.dexPer;
    this.speedPer += attr.speedPer;
    this.dmg += attr.dmg;
    this.crit += attr.crit;
    this.tough += attr.tough;
    this.critDmg += attr.critDmg;
    this.hit += attr.hit;
    this.dodge += attr.dodge;
    this.dodgeZjPer += attr.dodgeZjPer;
    this.incDmg += attr.incDmg;
    this.decDmg += attr.decDmg;
    this.recHp += attr.recHp;
    this.recHpPer += attr.recHpPer;
    this.atk1 += attr.atk1;
    this.def1 += attr.def1;
    this.atk2 += attr.atk2;
    this.def2 += attr.def2;
    this.atk3 += attr.atk3;
    this.def3 += attr.def3;
    this.atk4 += attr.atk4;
    this.def4 += attr.def4;
    this.atk5 += attr.atk5;
    this.def5 += attr.def5;
    this.atk6 += attr.atk6;
    this.def6 += attr.def6;
    this.atk7 += attr.atk7;
    this.def7 += attr.def7;
    this.infoRate += attr.infoRate;
    this.dmgRate += attr.dmgRate;
    this.dmgPer += attr.dmgPer;
    this.dmgAdd += attr.dmgAdd;
    // Not a sum: the last one holds.
    this.recoverHpRate = attr.recoverHpRate;
  }

  /** Adds to the attribute that a table names. There, "hp" means the most hit points; unknown names add nothing. */
  add(name: string, amount: number): void {
    const field = name === 'hp' ? 'hpMax' : FIELDS.find(field => field === name);
    if (field) this[field] += amount;
  }

  /**
   * Applies the percentages to the plain values. They stay in the record: where it is summed into another, they
   * apply once more, and battles are balanced for that.
   */
  build(): void {
    this.hpMax = this.raise(this.hpMax, this.hpPer);
    this.atk = this.raise(this.atk, this.atkPer);
    this.def = this.raise(this.def, this.defPer);
    this.dex = this.raise(this.dex, this.dexPer);
    this.speed = Math.max(Math.floor(this.speed * (1 + 0.01 * this.speedPer)), 0);
    this.dmg = Math.floor(this.dmg * (1 + 0.01 * this.dmgPer) + this.dmgAdd);
    for (const field of CHANCES) this[field] = Math.min(this[field], 100);
  }

  /** Makes this the total of a list. */
  buildLastAttr(list: readonly Attr[]): void {
    this.reset();
    for (const attr of list) this.sum(attr);
    this.build();
  }

  /** Both players of a battle must come to the same number: the order of the factors counts. */
  private raise(value: number, percent: number): number {
    return Math.floor(value * (1 + 0.01 * percent) * (1 + this.dmgRate) * (1 + this.infoRate));
  }
}

type AttrField = { [Key in keyof Attr]: Attr[Key] extends number ? Key : never }[keyof Attr];

const FIELDS = Object.keys(new Attr()) as AttrField[];
const CHANCES = ['crit', 'tough', 'hit', 'dodge'] as const;
