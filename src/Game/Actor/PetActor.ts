import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import type { Attr } from '../Info/Attr';
import type { PetBattleInfo } from '../Info/PetBattleInfo';
import { RoleMrg } from '../Manager/RoleMrg';
import { SyncMrg } from '../Manager/SyncMrg';
import { SyncType } from '../Protocol/BattleSync';
import { PetAppearAct } from './Action/PetAppearAct';
import { PetFlyAct } from './Action/PetFlyAct';
import { PetGobackAct } from './Action/PetGobackAct';
import { PetMoveToTargetAct } from './Action/PetMoveToTargetAct';
import { BattleActor } from './BattleActor';

/** Drawn above all units that walk. */
const ABOVE = 10000;
/** Pixels between a pet's feet and the ground in a battle. */
const HEIGHT = 100;
/** Pixels between the king and each of two pets. */
const SITE_SPACE = 60;

export enum PetType {
  /** On a screen. */
  Shown = 0,
  Fighting = 1,
}

/** Comes out of the king's building in each wave and hunts monsters in the city. On screens it just strolls. */
export class PetActor extends BattleActor {
  override readonly type = ActorType.Pet;
  override zIdxOffset = ABOVE;

  /** Left (-1) or right (1) of the king, or before him (0). */
  site = 0;
  /** Where the king stands. */
  originLocation: Vec2 = { x: 0, y: 0 };

  constructor(
    rid: number,
    info: PetBattleInfo,
    readonly petType = PetType.Fighting,
  ) {
    super(rid, info);
  }

  protected override attrSources(): Attr[] {
    return [RoleMrg.ins.getExtraAttr(this), ...super.attrSources()];
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    if (this.petType === PetType.Fighting) model.y = HEIGHT;
  }

  /** Where it waits beside the king. */
  get siteX(): number {
    return this.originLocation.x + SITE_SPACE * this.site;
  }

  // Waves

  override startBattle(): void {
    if (this.isBattled || this.isDie) return;
    this.isBattled = true;
    this.stopAction();
    this.act(PetAppearAct);
  }

  override stopBattle(): void {
    if (!this.isBattled) return;
    this.isBattled = false;
    this.target = null;
    this.stopAction();
    this.act(PetGobackAct);
  }

  // Decisions

  protected override onUpdate(dt: number): void {
    if (!this.isBattled || this.isDie) return;
    super.onUpdate(dt);
    if (this.isAi && !this.hasStatus(ActorStatus.Appear)) this.decide();
  }

  private decide(): void {
    const skill = this.getSkill();
    if (!skill) return;
    const isNew = !this.target || this.target.isDie;
    if (isNew) this.target = this.scene?.getTargetBySkill(this, skill) ?? null;
    const { target } = this;
    if (!target) return;
    const isNear = this.isNear(target, skill.distance);
    // After a blow it stands still, and its prey may have gone on meanwhile.
    if (isNew || (!isNear && this.hasStatus(ActorStatus.Idle))) this.chase(target);
    if (isNear && !skill.isCooldowning) this.attack(target, skill);
  }

  private chase(target: BattleActor): void {
    if (this.hasStatus(ActorStatus.Attack)) return;
    const { x, y } = this.entity;
    SyncMrg.ins.addSync(SyncType.MoveToTarget, { aid: this.id, tid: target.id, x, y });
    this.act(PetMoveToTargetAct);
  }

  /** Strolls around a point. */
  fly(origin: Vec2, radius: number): void {
    this.stopAction();
    this.act(PetFlyAct, origin, radius);
  }
}
