import { Logger } from '#core/Base/Logger';
import { AbsInfo } from '#core/Info/AbsInfo';
import { MathUtils } from '#core/Utils/MathUtils';
import { ConstantCfg } from '../Config/ConstantCfg';
import { Constant } from '../Config/Ids/Constant';
import type { SkillData } from '../Config/Item/SkillData';
import { SkillCfg } from '../Config/SkillCfg';

/** From this cooldown on, a skill is ready when the battle begins. */
const LONG_COOLDOWN = 100;

/** Random deviation, so that identical towers do not shoot at the same time. */
const SPREAD = 0.1;

enum Casts {
  Unlimited,
  PerWave,
  PerBattle,
}

/** A skill that a unit has in a battle: whether it is ready, and how often it can still be cast. */
export class SkillInfo extends AbsInfo<SkillData> {
  /** Casts left; below 0 without limit. */
  count = -1;
  /** Seconds until it is ready; at or below 0 it is. */
  coolTime = 0;
  /** The share by which the cooldown is reduced. */
  private reduction = 0;
  private casts = 0;

  constructor(id: number) {
    super(SkillCfg.ins.getData(id));
    if (!this.data) Logger.debug(`技能不存在：${id}`);
  }

  override init(row: SkillData): void {
    super.init(row);
    if (row.roundType !== Casts.Unlimited) this.count = row.roundTime;
    this.coolTime = row.cd < LONG_COOLDOWN ? row.cd + row.time : 0;
  }

  // Cooldown

  update(dt: number): void {
    this.coolTime -= dt;
  }

  get isCooldowning(): boolean {
    return this.coolTime > 0;
  }

  /** The skill's cooldown after all reductions. */
  get cd(): number {
    return this.skill.cd * (1 - this.reduction);
  }

  cooldown(): void {
    const period = this.cd + this.skill.time;
    this.coolTime = period + MathUtils.randomFloat(-SPREAD, SPREAD) * period;
  }

  /** Reduces the cooldown by another share, or takes the reduction back. */
  setCdDecRate(rate: number): void {
    this.reduction = Math.min(
      ConstantCfg.ins.getValue(Constant.MostCooldownCut) / 100,
      this.reduction + rate,
    );
    this.cooldown();
  }

  // Casts

  caset(): void {
    this.casts++;
    this.count--;
  }

  /** The parameter of the next cast; the last one of the list stays. */
  get param(): number | undefined {
    const params = this.skill.roundFctor;
    return params[Math.min(this.casts, params.length - 1)];
  }

  /** A new wave begins. */
  reset(): void {
    if (this.skill.roundType !== Casts.PerWave) return;
    this.count = this.skill.roundTime;
    this.casts = 0;
  }

  // What the skill is

  private get skill(): SkillData {
    return this.data!;
  }

  get distance(): number {
    return this.skill.distance;
  }

  get guard(): number {
    return this.skill.guard;
  }

  get targetBuffs(): readonly number[] {
    return this.skill.targetbuff;
  }

  get targetBuffRates(): readonly number[] {
    return this.skill.targetBuffRate;
  }

  /** The skill that follows. */
  get nextStageSkills(): number {
    return this.skill.nextStage;
  }
}
