import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { App } from '#core/App';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { Skeleton, type TrackEntry } from '#engine/Motion/Skeleton';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import type { HeroInfo } from '../Info/HeroInfo';
import type { SkillInfo } from '../Info/SkillInfo';
import { SyncMrg } from '../Manager/SyncMrg';
import { SyncType } from '../Protocol/BattleSync';
import { BattleActor } from './BattleActor';
import { StarChartAttackEffect } from './StarChartAttackEffect';

const MODEL = 'Prefab/Tower/星图';
const SOUND = '星图音效';

/** The corners of the board, from the chart. */
const CORNERS = [
  [-375, -375],
  [375, -375],
  [375, 375],
  [-375, 375],
] as const;

/** How many stars each corner sends. The first one leads, the others are smaller and later. */
const FLYING_STARS = 5;

/**
 * The king's star chart. When one of its conditions is met, the stars at its corners swell and send flying stars to the
 * middle; when the first of them arrives, the skill is cast.
 */
export class StarChartActor extends BattleActor {
  override readonly type = ActorType.Hero;

  private starTemplate: Node | null = null;
  private flyingTemplate: Node | null = null;
  /** Where on a star the flying stars start, in its own space. */
  private centre: Vec2 = { x: 0, y: 0 };
  private stars: Skeleton[] = [];
  private flying: StarChartAttackEffect[] = [];

  private cloud: Skeleton | null = null;
  /** The cloud's latest fade-out; the end of an earlier one is ignored. */
  private fadeOut: TrackEntry | null = null;
  private skill: SkillInfo | null = null;

  constructor(rid: number, info: HeroInfo) {
    super(rid, info);
  }

  /** It hangs over the board, out of everybody's reach. */
  override get isBeAttacked(): boolean {
    return false;
  }

  // Model

  override loadBattleModel(): void {
    this.loadModel(MODEL);
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    this.starTemplate = takeOut(model, 'StarEffectItem');
    this.flyingTemplate = takeOut(model, 'FlyStar');
    this.centre = this.starTemplate?.find('centre')?.position ?? this.centre;
    this.cloud = model.find('cloud')?.getComponent(Skeleton) ?? null;
    if (this.cloud) {
      this.cloud.listener = { end: entry => this.onCloudEnd(entry) };
      this.cloud.node.active = false;
    }
    this.placeStars();
  }

  protected override onAddToScene(): void {
    this.placeStars();
  }

  /** Does so once there are both a scene and a model. */
  private placeStars(): void {
    const { scene, starTemplate, entity } = this;
    if (!scene || !starTemplate) return;
    this.starTemplate = null;
    for (const [x, y] of CORNERS) {
      const node = cloneNode(starTemplate);
      node.setPosition(entity.x + x, entity.y + y);
      node.zIndex = MathUtils.getZIndex(node.y - 1);
      scene.addToRoot(node);
      this.stars.push(node.getComponent(Skeleton)!);
    }
    starTemplate.destroy();
    this.upAnimSpeed();
  }

  /** The stars keep twinkling while the battle is paused. */
  override upAnimSpeed(): void {
    super.upAnimSpeed();
    const speed = this.animSpeed * App.AnimSpeedScale;
    for (const star of this.stars) star.timeScale = speed;
    if (this.cloud) this.cloud.timeScale = speed;
  }

  // The show

  override attack(target: BattleActor | null, skill: SkillInfo): void {
    const { cloud } = this;
    if (!cloud) return;
    this.clearFlying();
    this.setStatus(ActorStatus.Attack);
    this.fadeOut = null;
    cloud.node.active = true;
    cloud.play('fade-in', false);
    this.skill = skill;
    this.target = target;
    SoundMrg.playAudio(SOUND);
    for (const { node } of this.stars) this.swell(node);
    if (!this.isAi) return;
    const { x, y } = this.entity;
    SyncMrg.ins.addSync(SyncType.Attack, { aid: this.id, sid: skill.data!.id, tid: target?.id ?? 0, x, y });
  }

  private swell(star: Node): void {
    stopTweens(star);
    tween(star)
      .to(0.2, { scale: 2 })
      .call(() => this.launchFrom(star))
      .delay(1)
      .to(0.2, { scale: 1 })
      .start();
  }

  private launchFrom(star: Node): void {
    const { flyingTemplate, entity } = this;
    if (!this.isBattled || !flyingTemplate) return;
    const start = entity.toLocal(star.toWorld(this.centre));
    for (let index = 0; index < FLYING_STARS; index++) {
      const node = cloneNode(flyingTemplate);
      entity.addChild(node);
      const look = index === 0 ? [] : [MathUtils.randomFloat(0.3, 0.6), MathUtils.randomFloat(0.1, 0.5)];
      this.flying.push(StarChartAttackEffect.create(node, start, { x: 0, y: 0 }, ...look));
    }
  }

  /** The cooldowns of its skills are counted by the king. */
  protected override onUpdate(dt: number): void {
    if (!this.isBattled || this.flying.length === 0) return;
    for (const star of this.flying) star.update(dt);
    if (!this.flying.some(star => star.isComplete)) return;
    this.castShown();
    this.clearFlying();
  }

  private castShown(): void {
    this.hideCloud();
    const { skill, target, entity } = this;
    if (skill && this.isAi) this.scene?.cast(skill, this, target, null, entity.position);
  }

  private hideCloud(): void {
    this.fadeOut = this.cloud?.play('fade-out', false) ?? null;
  }

  private onCloudEnd(entry: TrackEntry): void {
    if (entry !== this.fadeOut) return;
    this.cloud!.node.active = false;
    this.clearStatus();
  }

  private clearFlying(): void {
    for (const star of this.flying) star.destroy();
    this.flying = [];
  }

  override stopBattle(): void {
    if (!this.isBattled) return;
    super.stopBattle();
    this.clearFlying();
    this.hideCloud();
  }

  protected override onDestroy(): void {
    this.clearFlying();
    for (const { node } of this.stars) node.destroy();
    this.stars = [];
    this.starTemplate?.destroy();
    this.flyingTemplate?.destroy();
    super.onDestroy();
  }
}

function takeOut(model: Node, name: string): Node | null {
  const node = model.find(name);
  node?.removeFromParent();
  return node;
}
