import { ActorEvent } from '#core/Actor/ActorEvent';
import { ActorType } from '#core/Actor/ActorType';
import { PoolMrg } from '#core/Manager/PoolMrg';
import { MathUtils } from '#core/Utils/MathUtils';
import { assets } from '#engine/Assets/assets';
import { BarrackActor } from '../../../Actor/BarrackActor';
import { MonsterActor } from '../../../Actor/MonsterActor';
import { ConstantCfg } from '../../../Config/ConstantCfg';
import { ChapterType } from '../../../Config/Ids/ChapterType';
import { Constant } from '../../../Config/Ids/Constant';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import { MonsterCfg } from '../../../Config/MonsterCfg';
import { MonsterInfo } from '../../../Info/MonsterInfo';
import { SyncEvent } from '../../../Manager/Event/SyncEvent';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { SyncMrg } from '../../../Manager/SyncMrg';
import { type SyncRecord, SyncType } from '../../../Protocol/BattleSync';
import type { BoardCell } from '../../../Scene/BoardCell';
import { Camp } from '../../../Scene/Camp';
import { type Arrival, waveSchedule } from '../../../Utils/waveSchedule';
import type { Strength } from '../Control/Forces';
import { AbsOperation } from './AbsOperation';
import { OperationEvent } from './OperationEvent';

const SHADOW = 'Prefab/shadow';

/** Chapters in which monsters come on a side lane, too. */
const TWO_LANES: readonly ChapterType[] = [ChapterType.Coop, ChapterType.Arena];

enum Lane {
  Main = 1,
  Side = 2,
}

interface Spawn extends Arrival {
  lane: Lane;
  hasCome: boolean;
}

type NetMonster = SyncRecord<SyncType.AddMonster>['data'][number];

/** A monster that only serves to measure the strength of a wave. */
class BuildMonster extends MonsterActor {
  override loadBattleModel(): void {}
}

/**
 * The side of the monsters: sends them as the table of waves says, and keeps count of them.
 *
 * In co-op the leader's device sends them and tells the partner's, which runs the same clock so that it can take over.
 */
export class EnemyOpr extends AbsOperation {
  /** Hit points of the whole wave, with those that are still to come. */
  private hp = 0;
  private _hpMax = 0;
  private _actorCount = 0;
  private _dieNum = 0;
  private _boss: MonsterActor | null = null;
  private _bossInjury = 0;

  private spawns: Spawn[] = [];
  /** The monsters of the wave, as strong as it makes them. */
  private infos = new Map<number, MonsterInfo>();
  private wave = 0;
  private extraGrowth = 0;
  private births: readonly BoardCell[] = [];
  private nextBirth = 0;
  private readonly poolKeys = new Set<string>();

  protected override onInit(): void {
    this.camp = Camp.Enemy;
    if (!this.isAuto) SyncMrg.ins.on(SyncEvent.MonsterChange, this.onMonsterChange, this);
  }

  // What the battle reads

  get hpMax(): number {
    return this._hpMax;
  }

  /** Arrivals that are still due. */
  get actorCount(): number {
    return this._actorCount;
  }

  /** Monsters have lost hit points, or won them back. */
  lose(hp: number): void {
    this.hp -= hp;
  }

  /** Adds what is still to come to the strength of those on the field. */
  addReserves({ hp, hpMax }: Strength): Strength {
    const isComplete = this.isBattling && this._actorCount <= 0;
    return { hp: isComplete ? hp : Math.max(this.hp, hp), hpMax: Math.max(this._hpMax, hpMax) };
  }

  /** Killed in this battle. */
  get dieNum(): number {
    return this._dieNum;
  }

  get boss(): MonsterActor | null {
    return this._boss;
  }

  /** Dealt to all bosses of this battle. */
  get bossInjury(): number {
    return this._bossInjury;
  }

  // Waves

  protected override onChapterChange(): void {
    this.births = this.scene.groundBirths;
    this.nextBirth = MathUtils.randomInt(0, this.births.length - 1);
    this.poolKeys.clear();
  }

  protected override onRoudChange({ round }: ChapterRoundData): void {
    this.wave = round;
    this.buildWave();
    this.startReady();
  }

  /** Sends the last wave once more, stronger than before. Returns its number. */
  infinite(): number {
    this.wave++;
    const isGrowing = this.chapter!.type === ChapterType.GuildBoss;
    if (isGrowing) this.extraGrowth += 0.01 * ConstantCfg.ins.getValue(Constant.GuildBossGrowth);
    else this.extraGrowth = 0;
    this.buildWave();
    return this.wave;
  }

  private buildWave(): void {
    const { rushTimes, monsters, nums, sideMonsters, sideNums, bossId, bossTime } = this.round!;
    const main = waveSchedule(rushTimes, monsters, nums);
    if (bossId > 0) main.push({ id: bossId, time: bossTime });
    const hasSide = TWO_LANES.includes(this.chapter!.type);
    const side = hasSide ? waveSchedule(rushTimes, sideMonsters, sideNums) : [];
    this.infos.clear();
    this.spawns = [...spawnsOf(main, Lane.Main), ...spawnsOf(side, Lane.Side)];
    this._actorCount = this.spawns.length;
    this._hpMax = this.sumHp();
    this.hp = this._hpMax;
  }

  private infoOf(id: number): MonsterInfo {
    let info = this.infos.get(id);
    if (!info) this.infos.set(id, (info = MonsterInfo.create(id, this.round, this.extraGrowth)));
    return info;
  }

  private sumHp(): number {
    const hpOf = new Map<number, number>();
    let sum = 0;
    for (const { id, lane } of this.spawns) {
      const hp = hpOf.get(id) ?? this.measure(id);
      hpOf.set(id, hp);
      sum += hp * this.countOf(lane);
    }
    return sum;
  }

  /** How many come with one arrival. In the arena the side lane is the rival's. */
  private countOf(lane: Lane): number {
    if (this.chapter!.type === ChapterType.Coop) return this.birthsFor(lane).length;
    return lane === Lane.Main ? 1 : 0;
  }

  /** Sends no monsters to a player who left before building anything, since that half would fall at once. */
  spare(team: number): void {
    this.births = this.births.filter(cell => barrackOf(cell)?.team !== team);
    if (!this.isBattling) this.buildWave();
  }

  private measure(id: number): number {
    const monster = BuildMonster.create(this.rid, this.infoOf(id));
    strengthen(monster, this.chapter!);
    const { hpMax } = monster;
    monster.destroy();
    return hpMax;
  }

  // Arrivals

  protected override onUpdate(dt: number): void {
    if (!this.isBattling) return;
    for (const spawn of this.spawns) {
      if (spawn.hasCome) continue;
      spawn.time -= dt;
      if (spawn.time <= 0 && this.isAuto) this.arrive(spawn);
    }
  }

  private arrive(spawn: Spawn): void {
    const { id, lane } = spawn;
    spawn.hasCome = true;
    this._actorCount--;
    const monsters = this.birthsFor(lane).map(cell => ({ cell, monster: this.spawn(id, cell) }));
    if (this.chapter!.type !== ChapterType.Coop || monsters.length === 0) return;
    const list = monsters.map(({ cell, monster }) => recordOf(this.rid, id, monster, cell));
    SyncMrg.ins.addSync(SyncType.AddMonster, list);
  }

  /** Where one arrival happens. With two players every lane has its own barracks. */
  private birthsFor(lane: Lane): readonly BoardCell[] {
    const { births } = this;
    switch (this.chapter!.type) {
      case ChapterType.Coop:
        return births.filter(cell => barrackOf(cell)!.barrackType <= 1 === (lane === Lane.Main));
      case ChapterType.Arena:
        return births.filter(cell =>
          lane === Lane.Main ? cell.camp === Camp.Own : barrackOf(cell)!.camp !== Camp.Own,
        );
      default:
        return births.length > 0 ? [births[this.nextBirth++ % births.length]] : [];
    }
  }

  /** Reuses a fallen monster, with the strength for this wave. */
  private take(id: number): MonsterActor {
    const info = this.infoOf(id);
    const monster = PoolMrg.get<MonsterActor>(MonsterActor.poolKeyOf(id));
    if (!monster) return MonsterActor.create(PlayerMrg.ins.rid, info);
    monster.off(ActorEvent.InjuryChanged, this.onBossInjury, this);
    // A monster that has survived its wave still has the state and the buffs from it.
    monster.stopBattle();
    monster.rid = PlayerMrg.ins.rid;
    monster.setInfo(info);
    return monster;
  }

  private spawn(id: number, cell: BoardCell): MonsterActor {
    const monster = this.take(id);
    this.poolKeys.add(monster.poolKey);
    monster.reset();
    monster.rid = this.rid;
    monster.camp = barrackOf(cell)?.camp ?? Camp.Enemy;
    monster.team = barrackOf(cell)?.team ?? 0;
    monster.on(ActorEvent.Die, this.onDie, this);
    monster.setPosition(cell.x, cell.y);
    this.scene.addActor(monster);
    const shadow = assets.get('prefab', SHADOW)?.instantiate();
    if (shadow) this.scene.addShadow(monster, shadow);
    if (this.isBattling) monster.startBattle();
    // A wave begins without buffs, so the chapter's come after that.
    strengthen(monster, this.chapter!);
    monster.move(this.scene.searchPathByTarget(cell));
    monster.appear();
    if (id === this.round!.bossId) this.watchBoss(monster);
    return monster;
  }

  // On a co-op partner's device: monsters that the leader's device has sent

  private onMonsterChange({ type, data }: SyncRecord<SyncType.AddMonster>): void {
    if (type !== SyncType.AddMonster) return;
    for (const monster of data) this.copy(monster);
    this._actorCount--;
  }

  /** What the tables or the board do not know cannot be shown. */
  private copy({ id, aid, camp, team, col, row }: NetMonster): void {
    const cell = this.scene.grid[row]?.[col];
    if (!cell || !MonsterCfg.ins.getData(id)) return;
    const monster = this.spawn(id, cell);
    monster.isAi = false;
    monster.setId(aid);
    monster.camp = camp;
    monster.team = team;
  }

  /** The leader has left, and this device takes over the monsters. Arrivals that were due by now are skipped. */
  protected override onIsAuto(): void {
    if (!this.isAuto) return;
    const { actors, arriving } = this.scene;
    for (const unit of [...actors, ...arriving]) if (unit.type === ActorType.Monster) unit.isAi = true;
    for (const spawn of this.spawns) spawn.hasCome ||= spawn.time <= 0;
    this._actorCount = this.spawns.filter(({ hasCome }) => !hasCome).length;
  }

  // What becomes of them

  private onDie(monster: MonsterActor): void {
    if (monster.rid !== this.rid) return;
    monster.off(ActorEvent.Die, this.onDie, this);
    this._dieNum++;
  }

  private watchBoss(boss: MonsterActor): void {
    this._boss = boss;
    boss.on(ActorEvent.InjuryChanged, this.onBossInjury, this);
  }

  private onBossInjury(injury: number): void {
    this._bossInjury += injury;
    this.emit(OperationEvent.BossInjury, this._bossInjury);
  }

  protected override onDestroy(): void {
    SyncMrg.ins.off(SyncEvent.MonsterChange, this.onMonsterChange, this);
    for (const key of this.poolKeys) PoolMrg.clearByKey(key);
    this.spawns = [];
    this.infos.clear();
    this._boss = null;
    super.onDestroy();
  }
}

function spawnsOf(arrivals: readonly Arrival[], lane: Lane): Spawn[] {
  return arrivals.map(arrival => ({ ...arrival, lane, hasCome: false }));
}

/** Gives a monster what the chapter gives to all of them, and the hit points that go with it. */
function strengthen(monster: MonsterActor, chapter: ChapterData): void {
  monster.buildChapterBuffs(chapter);
  monster.buffCtrl.update(0);
  monster.attr.hp = monster.hpMax;
}

function barrackOf({ tower }: BoardCell): BarrackActor | null {
  return tower instanceof BarrackActor ? tower : null;
}

function recordOf(rid: number, id: number, monster: MonsterActor, { col, row }: BoardCell): NetMonster {
  const { camp, team, entity } = monster;
  return { rid, id, aid: monster.id, camp, team, col, row, sx: entity.x, sy: entity.y };
}
