/*
 * Runs a tower that acts only while it is in battle and alive. Each update runs the base class
 * first and then, if `isAi` is set, a timed decision that takes a skill, looks for a target and
 * attacks if it is in reach. An upgrade swaps model, skills and attributes on the same actor, and
 * a loaded model gets its plinth and facing from the camp.
 */
import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import type { Node } from '#engine/Scene/Node';
import { PieceType } from '../Config/Ids/PieceType';
import type { Attr } from '../Info/Attr';
import type { CardBattleInfo } from '../Info/CardBattleInfo';
import { RoleMrg } from '../Manager/RoleMrg';
import { Camp } from '../Scene/Camp';
import { UPGRADE_GLOW, upgradeGlowOf } from '../Utils/upgradeGlow';
import { BattleActor } from './BattleActor';
import { EffectActor } from './EffectActor';

/** Seconds between two searches for enemies. */
const DECISION_TIME = 0.1;

/** A tower on the board: a card at one of its battle levels. */
export class CardActor extends BattleActor {
  override readonly type = ActorType.Card;
  private decideIn = 0;

  constructor(rid: number, info: CardBattleInfo) {
    super(rid, info);
  }

  protected override onInit(): void {
    super.onInit();
    this.info.setCamp(this.camp);
  }

  override get info(): CardBattleInfo {
    return super.info as CardBattleInfo;
  }

  protected override attrSources(): Attr[] {
    return [RoleMrg.ins.getExtraAttr(this), ...super.attrSources()];
  }

  /** Moves the tower to its next battle level; false at the last one. */
  upgrade(): boolean {
    // The condition itself performs the upgrade, so a refusal leaves hit points, model and skills
    // untouched.
    if (this.info.isMaxLevel || !this.info.upgrade()) return false;
    this.hp = this.hpMax;
    this.loadBattleModel();
    this.showUpgrade();
    this.initSkills();
    this.buildAttr();
    return true;
  }

  private showUpgrade(): void {
    EffectActor.get(UPGRADE_GLOW).init(this, upgradeGlowOf(this.info));
  }

  protected override onUpdate(dt: number): void {
    if (!this.isBattled || this.isDie) return;
    super.onUpdate(dt);
    if (this.isAi && this.mayDecide(dt)) this.decide();
  }

  private mayDecide(dt: number): boolean {
    // Counts down past zero and fires on the update after that. From 0.1 with steps of 0.04 it
    // reaches 0.06, 0.02 and -0.02, then decides.
    if (this.decideIn < 0) {
      this.decideIn = DECISION_TIME;
      return true;
    }
    this.decideIn -= dt;
    return false;
  }

  private decide(): void {
    if (this.info.type !== PieceType.Fighter || this.hasStatus(ActorStatus.Attack)) return;
    const skill = this.getSkill();
    if (!skill || skill.isCooldowning) return;
    // Such a skill needs no target, so the search and the distance check are skipped.
    if (skill.data!.lockType === 0) {
      this.attack(null, skill);
      return;
    }
    const target = this.scene?.getTargetBySkill(this, skill);
    if (target && this.isNear(target, skill.distance)) this.attack(target, skill);
  }

  /** Only the fighter is animated, not the plinth. The two camps have different plinths and face each other. */
  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    const { hero } = this;
    this.animateHero();
    const own = model.find('base');
    const enemy = model.find('base1');
    const isEnemy = this.camp === Camp.Enemy;
    if (enemy) enemy.active = isEnemy;
    // A model without an enemy plinth keeps its own one visible in both camps.
    if (own) own.active = !isEnemy || !enemy;
    if (isEnemy) {
      const mask = model.find('mask');
      if (mask) mask.x = -mask.x;
      // If the figure is the entity itself, mirroring its position would move the whole tower
      // across the board.
      if (hero !== this.entity) hero.setPosition(-hero.x, -hero.y);
    }
    this.showRemind(false);
  }
}
