/*
 * Runs a skill without a caster as an actor of its own, driven by one row of the skill table. The
 * row's time and interval are copied into counters that onUpdate runs down; a due interval leads
 * to doHurt, which damages monsters and then may add the row's next stage to the scene as a
 * separate actor. It has to be in a scene before it is updated, since a strike reads the scene
 * without a check.
 */
import { ActorType } from '#core/Actor/ActorType';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { device } from '#engine/Device/Device';
import { Node } from '#engine/Scene/Node';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import type { SkillData } from '../../Config/Item/SkillData';
import { SkillCfg } from '../../Config/SkillCfg';
import { SyncMrg } from '../../Manager/SyncMrg';
import { Camp } from '../../Scene/Camp';
import { AbsGameActor } from '../AbsGameActor';
import type { BattleActor } from '../BattleActor';
import { isInstant } from './isInstant';

/** The damage, in per cent of the hit points, for kinds of monsters without a value of their own. */
const USUAL_HARM = 20;

/** Strikes every monster of the field for a share of its hit points, whatever its defence. Nobody casts it. */
export class AbsBigSkill extends AbsGameActor {
  override readonly type = ActorType.Skill;

  private readonly harms = ConstantCfg.ins.getValues(Constant.BigSkillHarm) ?? [];
  private skillTime: number;
  private interval: number;

  constructor(private readonly row: SkillData) {
    super();
    this.skillTime = row.time;
    this.interval = row.interval;
  }

  protected override onInit(): void {
    const { model, audio } = this.row;
    this.camp = Camp.Own;
    if (model) this.loadModel(`Prefab/Skill/${model}`);
    this.initSkillDepth();
    this.playAnim('animation', 1);
    if (audio) SoundMrg.playAudio(audio);
  }

  private initSkillDepth(): void {
    if (this.row.zindex === 0) this.entity.zIndex = Node.MAX_Z;
    else if (this.row.zindex === 1) this.entity.zIndex = Node.MIN_Z;
  }

  protected override onUpdate(dt: number): void {
    const { row } = this;
    if (isInstant(row)) {
      this.doHurt();
      this.toPool();
      return;
    }
    // The interval is counted before the time, so a strike that falls due in the last frame still
    // lands.
    if (this.interval > 0) {
      this.interval -= dt;
      if (this.interval <= 0) {
        this.doHurt();
        // Restarts from the full interval and drops the overshoot: with 0.5 and frames of 0.2,
        // strikes come 0.6 apart.
        this.interval = row.interval;
      }
    }
    if (this.skillTime > 0) {
      this.skillTime -= dt;
      if (this.skillTime <= 0) this.toPool();
    }
  }

  private doHurt(): void {
    // A rate of 0 skips only the damage; the next stage is still drawn, once per strike.
    if (this.row.skillRate !== 0) {
      for (const unit of this.scene!.actors) {
        if (unit.type === ActorType.Monster && unit.isBeAttacked && unit.camp !== Camp.Own) this.hurt(unit);
      }
    }
    this.doNext();
  }

  private hurt(monster: BattleActor): void {
    // The share is taken from the maximum, not from what is left: at 1234 hit points and 20 per
    // cent the damage is 246, however wounded the monster is.
    const damage = Math.floor(monster.hpMax * (0.01 * this.getHarmPre(monster.info.kind)));
    if (SyncMrg.ins.hasPartner) monster.tellHurt(damage, { crit: false });
    else monster.hurt(damage);
    if (monster.hp > 0 && this.row.hitEffect) monster.showHit(this.row.hitEffect);
  }

  private getHarmPre(kind: number): number {
    // A missing entry and a 0 both fall back to the usual share.
    return this.harms[kind] || USUAL_HARM;
  }

  private doNext(): void {
    const row = this.row.nextStage ? SkillCfg.ins.getData(this.row.nextStage) : null;
    if (!row || device.nature.random() > row.castRate) return;
    const next = AbsBigSkill.create(row);
    next.setPosition(this.entity.x, this.entity.y);
    this.scene!.addEffect(next);
  }

  private toPool(): void {
    this.scene?.removeEffect(this, true);
  }
}
