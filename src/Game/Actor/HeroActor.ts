import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { SkillType } from '../Config/Ids/SkillType';
import type { ChapterRoundData } from '../Config/Item/ChapterRoundData';
import type { FashionData } from '../Config/Item/FashionData';
import type { Attr } from '../Info/Attr';
import { HeroInfo } from '../Info/HeroInfo';
import type { SkillInfo } from '../Info/SkillInfo';
import { RoleMrg } from '../Manager/RoleMrg';
import { BattleActor } from './BattleActor';
import type { StarChartActor } from './StarChartActor';

/** Tell the kings apart if there are two. */
const TITLES: Readonly<Record<number, readonly [text: string, color: string]>> = {
  1: ['我方', '#ffffff'],
  2: ['敌方', '#ff3436'],
  3: ['友方', '#5897ff'],
};

/** Seconds of battle before the star chart may begin. */
const STAR_CHART_DELAY = 5;

/**
 * The king. He stands in his city, attacks the monsters in it, and has his star chart cast the skills that are
 * triggered.
 */
export class HeroActor extends BattleActor {
  override readonly type: ActorType = ActorType.Hero;

  /** The current wave. */
  round: ChapterRoundData | null = null;

  private starChart: StarChartActor | null = null;
  private starChartIn = STAR_CHART_DELAY;
  private monstersInCity = 0;
  private boss: BattleActor | null = null;
  private wasAttacked = false;
  private title = 0;
  private titleLabel: Label | null = null;

  constructor(rid: number, level: number, skin: FashionData) {
    super(rid, HeroInfo.create(level, skin));
  }

  protected override onInit(): void {
    super.onInit();
    this.setId(String(this.rid));
  }

  protected override attrSources(): Attr[] {
    return [RoleMrg.ins.getExtraAttr(this), ...super.attrSources()];
  }

  /** A king does not run. */
  override buildAttr(): void {
    super.buildAttr();
    this.speed = 0;
  }

  // Look

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    this.animateHero();
    this.entity.anchorY = model.anchorY;
    this.titleLabel = model.find('txtCamp')?.getComponent(Label) ?? null;
    this.upCampTitle(this.title);
  }

  /** 1 own, 2 enemy, 3 friend; others show nothing. */
  upCampTitle(title = 0): void {
    this.title = title;
    const label = this.titleLabel;
    if (!label) return;
    const shown = TITLES[title];
    label.node.active = shown !== undefined;
    if (!shown) return;
    label.text = say(shown[0]);
    label.node.color = Color.fromHex(shown[1]);
  }

  // Waves

  override startBattle(): void {
    super.startBattle();
    this.monstersInCity = 0;
    this.starChart?.startBattle();
  }

  override stopBattle(): void {
    super.stopBattle();
    this.starChart?.stopBattle();
  }

  override reset(): void {
    super.reset();
    this.monstersInCity = 0;
    this.boss = null;
    this.starChart?.reset();
  }

  // Decisions

  protected override onUpdate(dt: number): void {
    if (!this.isBattled || this.isDie) return;
    super.onUpdate(dt);
    // Another device may control him by now.
    if (this.starChart) this.starChart.isAi = this.isAi;
    if (!this.isAi) return;
    this.checkDefaultSkills();
    this.checkStarChartSkills(dt);
  }

  /** A skill that is ready does not wait for the animation of another one to end. */
  checkDefaultSkills(): void {
    const skill = this.getSkill();
    if (!skill || skill.isCooldowning) return;
    const target = this.scene?.getTargetBySkill(this, skill);
    if (target && this.isNear(target, skill.distance)) this.attack(target, skill);
  }

  // The star chart

  /** Gives the star chart to the king, with the skills that it casts for him. */
  setStarChart(chart: StarChartActor): void {
    this.starChart = chart;
    chart.setId(`${this.id}_StarChart`);
    chart.isAi = this.isAi;
    chart.rid = this.rid;
    chart.camp = this.camp;
    chart.team = this.team;
    for (const { data } of this.extraSkills) if (!chart.getSkillById(data!.id)) chart.addSkill(data!.id);
  }

  /**
   * A triggered skill moves to the end of the list, so that the one after it is skipped. If several are triggered, the
   * last is cast.
   */
  checkStarChartSkills(dt: number): void {
    if (this.starChartIn > 0) {
      this.starChartIn -= dt;
      return;
    }
    const { starChart, extraSkills } = this;
    if (!starChart || starChart.hasStatus(ActorStatus.Attack)) return;
    for (let index = 0; index < extraSkills.length; index++) {
      const skill = extraSkills[index];
      if (skill.count === 0 || skill.isCooldowning || !this.isTriggered(skill)) continue;
      extraSkills.splice(index, 1);
      extraSkills.push(skill);
      starChart.attack(this.starChartTarget(skill), skill);
    }
  }

  private isTriggered(skill: SkillInfo): boolean {
    const measure = skill.param ?? 0;
    switch (skill.data!.type) {
      case SkillType.Ready:
        return true;
      case SkillType.CrowdedCity:
        return this.monstersInCity >= measure;
      case SkillType.FewHitPoints:
        return this.hp <= this.hpMax * measure * 0.01;
      case SkillType.BossInCity:
        return this.boss !== null && !this.boss.isDie;
      case SkillType.Attacked: {
        const { wasAttacked } = this;
        this.wasAttacked = false;
        return wasAttacked;
      }
      default:
        return false;
    }
  }

  private starChartTarget(skill: SkillInfo): BattleActor | null {
    const { type } = skill.data!;
    if (type === SkillType.FewHitPoints) return this.scene?.getTargetBySkill(this, skill) ?? null;
    return type === SkillType.BossInCity ? this.boss : null;
  }

  protected override onBeAttacked(): void {
    this.wasAttacked = true;
  }

  // Monsters in the city

  protected override onAddToScene(): void {
    this.scene?.on(ActorEvent.LangChanged, this.onMonsterInCity, this);
    this.scene?.on(SceneEvent.RemoveActor, this.onRemoveActor, this);
  }

  private onMonsterInCity(monster: unknown): void {
    this.monstersInCity++;
    if (this.isBoss(monster as BattleActor)) this.boss = monster as BattleActor;
  }

  private onRemoveActor(actor: unknown): void {
    this.monstersInCity = Math.max(0, this.monstersInCity - 1);
    if (this.isBoss(actor as BattleActor)) this.boss = null;
  }

  private isBoss({ type, info }: BattleActor): boolean {
    return type === ActorType.Monster && info.id === this.round?.bossId;
  }

  protected override onDestroy(): void {
    this.scene?.off(ActorEvent.LangChanged, this.onMonsterInCity, this);
    this.scene?.off(SceneEvent.RemoveActor, this.onRemoveActor, this);
    this.starChart = null;
    this.boss = null;
    super.onDestroy();
  }
}
