import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorStatus } from '#core/Actor/ActorStatus';
import { ActorType } from '#core/Actor/ActorType';
import { Logger } from '#core/Base/Logger';
import { InfoEvent } from '#core/Info/InfoEvent';
import { MathUtils } from '#core/Utils/MathUtils';
import { Skeleton } from '#engine/Motion/Skeleton';
import type { Node } from '#engine/Scene/Node';
import { SkillType } from '../Config/Ids/SkillType';
import { SkillCfg } from '../Config/SkillCfg';
import { Attr } from '../Info/Attr';
import type { BattleInfo } from '../Info/BattleInfo';
import type { BattleUnit } from '../Info/BattleUnit';
import { SkillInfo } from '../Info/SkillInfo';
import { RoleMrg } from '../Manager/RoleMrg';
import { SyncMrg } from '../Manager/SyncMrg';
import { type SyncData, SyncType } from '../Protocol/BattleSync';
import { BattleEvent } from '../Scene/BattleEvent';
import type { Point } from '../Scene/BattleWorld';
import type { BoardCell } from '../Scene/BoardCell';
import { HurtType } from '../Utils/HurtType';
import { AbsGameActor } from './AbsGameActor';
import { AttackAct } from './Action/AttackAct';
import { DiaupAct } from './Action/DiaupAct';
import { DieAct } from './Action/DieAct';
import { IdleAct } from './Action/IdleAct';
import { JumpToAct } from './Action/JumpToAct';
import { MovePathAct } from './Action/MovePathAct';
import { RepelAct } from './Action/RepelAct';
import { TowerDieAct } from './Action/TowerDieAct';
import type { AbsBABuff } from './Buff/AbsBABuff';
import { BuffCtrl } from './Buff/BuffCtrl';
import { EffectActor } from './EffectActor';
import { EffectType } from './EffectType';
import { type UnitParts, unitParts } from './unitParts';

/** Skills that are cast by a trigger. */
const TRIGGERED: readonly SkillType[] = [
  SkillType.Pet,
  SkillType.Ready,
  SkillType.CrowdedCity,
  SkillType.FewHitPoints,
  SkillType.BossInCity,
  SkillType.Attacked,
];

const HEAL_EFFECT = '治疗效果';

/** The folder with the models of each type. */
const FOLDERS: Partial<Record<ActorType, string>> = {
  [ActorType.Hero]: 'Prefab/Tower/',
  [ActorType.Card]: 'Prefab/Tower/',
  [ActorType.City]: 'Prefab/Tower/',
  [ActorType.Obstacle]: 'Prefab/Tower/',
  [ActorType.Barracks]: 'Prefab/Tower/',
  [ActorType.Monster]: 'Prefab/Monster/',
  [ActorType.Pet]: 'Prefab/Pet/',
};

/**
 * A unit that fights: it has a record, attributes, hit points, skills and buffs.
 *
 * Each client simulates only its own units (`isAi`): they decide, cast and deal damage. The others are puppets that do
 * what the partner's client reports.
 */
export abstract class BattleActor extends AbsGameActor implements BattleUnit {
  private static BattleActorID = 1000;

  abstract override readonly type: ActorType;

  /** Whether this client decides for it. */
  isAi = true;
  /** 0 or 1: units meet only those of their own team. */
  team = 0;
  /** Subtracted from its height for the drawing order, so that flying units are drawn above the others. */
  zIdxOffset = 0;
  /** The distance that a monster still has to walk, in pixels. */
  pathLength = MathUtils.MaxLongInt;
  /** The land of the cell that it walks on. */
  langType = 0;
  /** The cells that a tower fills. */
  gridItems: readonly BoardCell[] = [];

  readonly attr = new Attr();
  override readonly buffCtrl: BuffCtrl = new BuffCtrl(this);
  /** Those with the longest cooldown first. */
  readonly skills: SkillInfo[] = [];
  /** Cast by a trigger. */
  readonly extraSkills: SkillInfo[] = [];

  private _isBattled = false;
  private isKulutou = false;
  /** Empty until the model has been loaded. */
  private parts: Partial<UnitParts> = {};

  constructor(
    /** Its owner's role. */
    public rid: number,
    private _info: BattleInfo,
  ) {
    super();
  }

  protected override onInit(): void {
    this.upActorId();
    this.setInfo(this._info);
  }

  /** Takes its side and a new id from its role. */
  upActorId(): void {
    const role = RoleMrg.ins.getRole(this.rid);
    this.camp = role?.camp ?? 2;
    this.team = role?.team ?? 1;
    this.setId(role?.actorId ?? `${this.camp}_${this.team}_${BattleActor.BattleActorID++}`);
  }

  get info(): BattleInfo {
    return this._info;
  }

  setInfo(info: BattleInfo): void {
    this._info = info;
    this.entity.scale = info.scale;
    this.speed = info.speed;
    this.initSkills();
    this.buildAttr();
    this.attr.hp = this.attr.hpMax;
    this.loadBattleModel();
  }

  // Attributes

  buildAttr(): void {
    this.attr.buildLastAttr(this.attrSources());
    this.speed = this.attr.speed;
  }

  /**
   * The records that add up to its attributes. The buffs come last: `recoverHpRate` is not summed but taken from the
   * last record, and only buffs give it.
   */
  protected attrSources(): Attr[] {
    return [this._info.attr, this.buffCtrl.attr];
  }

  get hpMax(): number {
    return this.attr.hpMax;
  }

  get hp(): number {
    return this.attr.hp;
  }

  set hp(value: number) {
    const before = this.attr.hp;
    if (value === before) return;
    this.attr.hp = value;
    if (value <= 0) this.die();
    this.emit(InfoEvent.HPChanged, before - value);
  }

  /** Something that never has hit points, like most obstacles, is not dead. */
  override get isDie(): boolean {
    return super.isDie || (this.attr.hp <= 0 && this.attr.hpMax > 0);
  }

  /** A fallen tower soon regains its hit points, but stays hidden and out of the fight until the next wave. */
  get isFallen(): boolean {
    return this.isDie || !this.active;
  }

  get isBeAttacked(): boolean {
    return !this.isFallen && !this.hasStatus(ActorStatus.Appear) && !this.hasStatus(ActorStatus.Hide);
  }

  // Skills

  initSkills(): void {
    this.clearSkills();
    for (const id of this._info.skill) this.addSkill(id);
    for (const id of RoleMrg.ins.getExtraSkillIds(this)) this.addSkill(id);
  }

  addSkill(id: number): void {
    const row = SkillCfg.ins.getData(id);
    if (!row) {
      Logger.warn('技能不存在:', id);
      return;
    }
    const skill = SkillInfo.create(id);
    if (TRIGGERED.includes(row.type)) {
      this.extraSkills.push(skill);
      return;
    }
    this.skills.push(skill);
    this.skills.sort((a, b) => b.data!.cd - a.data!.cd);
  }

  removeSkill(id: number): void {
    for (const list of [this.skills, this.extraSkills]) {
      const index = list.findLastIndex(skill => skill.data?.id === id);
      if (index < 0) continue;
      list.splice(index, 1);
      return;
    }
  }

  clearSkills(): void {
    this.skills.length = 0;
    this.extraSkills.length = 0;
  }

  getSkillById(id: number): SkillInfo | null {
    const isIt = (skill: SkillInfo) => skill.data?.id === id;
    return this.skills.find(isIt) ?? this.extraSkills.find(isIt) ?? null;
  }

  /** The first skill that is ready, or else the one that will be ready soonest. */
  getSkill(): SkillInfo | null {
    let next: SkillInfo | null = null;
    for (const skill of this.skills) {
      if (skill.count === 0) continue;
      if (!skill.isCooldowning) return skill;
      if (!next || skill.coolTime < next.coolTime) next = skill;
    }
    return next;
  }

  protected override onUpdate(dt: number): void {
    for (const skill of this.skills) skill.update(dt);
    for (const skill of this.extraSkills) skill.update(dt);
  }

  // Buffs

  /** Resets the buffs to those with which the unit begins a wave. */
  initBuffs(): void {
    this.removeBuffs();
    this.addBuffList(this._info.buff);
    this.addBuffList(RoleMrg.ins.getExtraBuffIds(this));
  }

  /** Removes all buffs and their effects on the unit. */
  removeBuffs(): void {
    this.buffCtrl.clearBuffs();
    this.clearBuffTraces();
    // The totals still hold what the cleared buffs gave.
    this.buildAttr();
  }

  /** Some buffs undo their change only when their time runs out, and a wave may end before that. */
  private clearBuffTraces(): void {
    this.freeze = false;
    this.invincible = false;
    this.shield = 0;
    this.dotDmgPer = 0;
    this.entity.opacity = 255;
    this.entity.scale = this._info.scale;
    this.removeStatus(ActorStatus.Hide);
  }

  addBuff(id: number): AbsBABuff | null {
    return this.isDie ? null : this.buffCtrl.addBuff(id);
  }

  addBuffList(ids: readonly number[]): void {
    for (const id of ids) this.addBuff(id);
  }

  // Waves

  /** Whether it takes part in the running wave. */
  get isBattled(): boolean {
    return this._isBattled;
  }

  protected set isBattled(value: boolean) {
    this._isBattled = value;
  }

  startBattle(): void {
    if (this._isBattled) return;
    this.showMask(false);
    this.showKulutou(false);
    this.showRemind(false);
    this.initBuffs();
    this._isBattled = true;
  }

  stopBattle(): void {
    if (!this._isBattled) return;
    this._isBattled = false;
    this.showMask(true);
    if (this.type !== ActorType.Hero) this.reset();
    this.target = null;
    this.stopAction();
    this.idle();
  }

  /** Restores the state with which a wave begins. */
  reset(): void {
    if (!this.isValid) return;
    this.target = null;
    this.active = true;
    this.stopAction();
    for (const skill of this.skills) skill.reset();
    for (const skill of this.extraSkills) skill.reset();
    this.buildAttr();
    this.clearStatus();
    this.idle();
    if (this.type !== ActorType.Hero) this.hp = this.hpMax;
  }

  // Actions

  idle(): void {
    if (!this.isDie) this.act(IdleAct);
  }

  attack(target: BattleActor | null, skill: SkillInfo): void {
    if (this.isDie) return;
    this.stopAction();
    this.target = target;
    if (!this._isBattled) return;
    if (this.isAi) {
      const { x, y } = this.entity;
      SyncMrg.ins.addSync(SyncType.Attack, { aid: this.id, sid: skill.data!.id, tid: target?.id ?? 0, x, y });
    }
    this.act(AttackAct, skill);
    skill.cooldown();
  }

  /** Walks along a path; null continues with the previous one. */
  move(path: readonly BoardCell[] | null): void {
    if (this.type !== ActorType.Monster) return;
    this.stopAction();
    this.act(MovePathAct, path);
  }

  jump(cell: BoardCell): void {
    if (this.type !== ActorType.Monster || this.isDie) return;
    this.stopAction();
    this.act(JumpToAct, cell);
  }

  /** Direction in radians, distance and speed in pixels. */
  repel(direction: number, distance: number, speed: number): void {
    if (!this.canBeThrown) return;
    this.stopAction();
    this.act(RepelAct, direction, distance, speed);
  }

  diaup(direction: number, distance: number, height: number, speed: number): void {
    if (!this.canBeThrown) return;
    this.stopAction();
    this.act(DiaupAct, direction, distance, height, speed);
  }

  private get canBeThrown(): boolean {
    return this.type !== ActorType.Hero && !this.hasStatus(ActorStatus.Repel);
  }

  /** Whether another unit stands within a distance. */
  isNear({ entity }: BattleActor, distance: number): boolean {
    const { x, y } = this.entity;
    return MathUtils.squaredDistance2(x, y, entity.x, entity.y) <= distance ** 2;
  }

  // Hits and healing

  /** Applies a hit and returns the damage taken, at most the hit points that were left. */
  hurt(damage: number, type = HurtType.Common, skillId = 0): number {
    if (this.isDie || damage < 0) return 0;
    const injury = Math.min(damage, this.hp);
    const loss = this.takeFromShield(damage);
    this.showValue(loss, type);
    this.hp = Math.max(0, this.hp - loss);
    if (this.hp > 0) this.onSurvived(injury, type, skillId);
    else this.die();
    this.emit(ActorEvent.InjuryChanged, injury);
    return injury;
  }

  /** The part of a hit that gets through the shield. */
  private takeFromShield(damage: number): number {
    const share = this.shield > 0 ? this.buffCtrl.shareHarm(damage) : null;
    if (!share) return damage;
    this.decShield(share.shield);
    this.showValue(share.shield, HurtType.ShieldAbsorb);
    Logger.debug(`护盾 总伤害:${damage} 扣血:${share.hp} 吸收:${share.shield}`);
    return share.hp;
  }

  private onSurvived(injury: number, type: HurtType, skillId: number): void {
    this.buffCtrl.onHurted();
    if (skillId === 0) return;
    if (injury !== 0) this.onBeAttacked(injury);
    const effect = this.scene && SkillCfg.ins.getData(skillId)?.hitEffect;
    if (!effect) return;
    if (type !== HurtType.Miss) this.showHit(effect);
    this.buffCtrl.onAttacked();
  }

  /** Called when a skill has cost it hit points. */
  protected onBeAttacked(_injury: number): void {}

  /**
   * Heals, or hurts if the amount is negative. For a partner's units, the partner's device does this and reports it.
   */
  changeHp(amount: number, type = HurtType.Common): void {
    const { hasPartner } = SyncMrg.ins;
    if (hasPartner && !this.isAi) return;
    if (amount > 0) this.heal(amount);
    else if (amount < 0 && this.invincible) this.hurt(0, HurtType.Invincible);
    else if (amount < 0 && hasPartner) this.tellHurt(-amount, { st: type });
    else if (amount < 0) this.hurt(-amount, type);
  }

  /**
   * Has both devices apply a hit. It is aimed at what the unit will have by then: the own healing that is still on its
   * way arrives before.
   */
  tellHurt(damage: number, details: Omit<SyncData[SyncType.Hurt], 'aid' | 'hp' | 'ohp' | 'chp'>): void {
    const { id, hpMax } = this;
    const hp = Math.min(this.hp + SyncMrg.ins.healingOf(this), hpMax);
    const chp = Math.max(0, hp - damage);
    SyncMrg.ins.addSync(SyncType.Hurt, { aid: id, hp: damage, ohp: hp, chp, ...details });
  }

  /**
   * With a partner, healing also counts when it comes back from the server: its place among the hits decides whether
   * the unit falls, and must be the same on both devices.
   */
  heal(amount: number): void {
    if (!SyncMrg.ins.hasPartner) {
      this.regain(amount);
      return;
    }
    const { id, hp, hpMax, entity } = this;
    const { x, y } = entity;
    SyncMrg.ins.addSync(SyncType.HPChange, { aid: id, hp: amount, chp: Math.min(hp + amount, hpMax), x, y });
  }

  regain(amount: number): void {
    this.hp = Math.min(this.hp + amount, this.hpMax);
    this.showValue(amount, HurtType.Recover);
    EffectActor.get(HEAL_EFFECT).init(this, { bind: true });
  }

  die(): void {
    if (this.hasStatus(ActorStatus.Die)) return;
    this.stopBattle();
    this.freeze = false;
    this.releaseAttachments();
    this.actDeath();
    this.emit(ActorEvent.Die, this);
  }

  /** Towers vanish until the next wave, monsters for good. */
  private actDeath(): void {
    const isMonster = this.type === ActorType.Monster;
    if (!isMonster && this.type !== ActorType.Hero && this.type !== ActorType.Card) return;
    // Outside a wave, a unit that is being knocked back would refuse to start dying.
    this.stopAction();
    if (isMonster) this.buffCtrl.clearBuffs();
    this.act(isMonster ? DieAct : TowerDieAct);
  }

  // Appearance

  private showValue(value: number, type: HurtType): void {
    this.scene?.emit(BattleEvent.HurtValue, this, value, type);
  }

  /** One spark of a kind at a time. */
  showHit(name: string): void {
    const { hit } = this.parts;
    if (!hit || EffectActor.check(this, name)) return;
    const { x, y } = this.entity.toLocal(hit.toWorld());
    EffectActor.get(name, EffectType.Hit).init(this, { bind: true, x, y });
  }

  protected showMask(show: boolean): void {
    if (this.parts.mask) this.parts.mask.active = show;
  }

  /** Marks a tower that bars the monsters' way. */
  showKulutou(show: boolean): void {
    this.isKulutou = show;
    const { model } = this;
    const { kulutou } = this.parts;
    if (!kulutou || !model) return;
    kulutou.active = show;
    if (!show) kulutou.removeFromParent();
    else if (kulutou.parent !== model) model.addChild(kulutou);
  }

  /** Marks a tower that has the card and level of the item being dragged. */
  showRemind(show: boolean): void {
    if (this.parts.remind) this.parts.remind.active = show;
  }

  // Model

  loadBattleModel(): void {
    const folder = FOLDERS[this.type];
    if (folder && this._info.model) this.loadModel(folder + this._info.model);
  }

  protected override onInitModel(model: Node): void {
    super.onInitModel(model);
    this.parts = unitParts(model);
    this.showKulutou(this.isKulutou);
    if (this._isBattled) this.showMask(false);
  }

  /** Towers have a part that moves; the plinth stands still. */
  protected animateHero(): void {
    const fighter = this.hero.getComponent(Skeleton);
    if (fighter) this.initAnimator(fighter);
  }

  /** The part that turns to its target. */
  get hero(): Node {
    return this.parts.hero ?? this.entity;
  }

  /** Where numbers and bars are shown. */
  get hang(): Node {
    return this.parts.hang ?? this.entity;
  }

  /** Where shots aim. */
  get hit(): Node {
    return this.parts.hit ?? this.entity;
  }

  getHitPoint(): Point {
    return this.placeOf(this.parts.hit);
  }

  getWeaponPoint(): Point {
    return this.placeOf(this.parts.muzzle);
  }

  private placeOf(node: Node | null | undefined): Point {
    const { parent } = this.entity;
    return node && parent ? parent.toLocal(node.toWorld()) : this.entity.position;
  }

  protected override onDestroy(): void {
    this.gridItems = [];
    super.onDestroy();
  }
}
