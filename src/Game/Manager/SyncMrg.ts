import { AbsObject } from '#core/Base/AbsObject';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { reportError } from '#engine/Base/reportError';
import type { BattleActor } from '../Actor/BattleActor';
import type { ChapterData } from '../Config/Item/ChapterData';
import { runningBattle } from '../Info/runningBattle';
import { type SyncData, type SyncRecord, SyncType } from '../Protocol/BattleSync';
import { isSyncRecord } from '../Protocol/isSyncRecord';
import { SyncEvent } from './Event/SyncEvent';
import { PlayerMrg } from './PlayerMrg';
import { RoleMrg } from './RoleMrg';
import { syncUnits } from './syncUnits';

/** Records that both devices apply when the server sends them on, including the sender. */
const SHARED: readonly SyncType[] = [
  SyncType.InitBattle,
  SyncType.RoundChange,
  SyncType.RoundTime,
  SyncType.Hurt,
  SyncType.HPChange,
];

/** The events for the records that are handled by listeners. */
const LISTENED = {
  [SyncType.GridChange]: SyncEvent.Operate,
  [SyncType.DwCard]: SyncEvent.Operate,
  [SyncType.Battle]: SyncEvent.Operate,
  [SyncType.Ready]: SyncEvent.Operate,
  [SyncType.AddMonster]: SyncEvent.MonsterChange,
  [SyncType.AddMonsterSoldier]: SyncEvent.MonsterChange,
  [SyncType.AddSoldier]: SyncEvent.SoldierChange,
  [SyncType.AddPet]: SyncEvent.PetChange,
} as const;

/**
 * Keeps the two clients of a co-op battle in sync. The battle reports everything here that a partner must see. Without
 * a partner, records about the waves are answered at once and the rest is dropped, so that the rules need not
 * distinguish.
 */
export class SyncMrg extends AbsObject {
  private static _ins: SyncMrg | null = null;

  /** How many players are still in the battle. */
  private roleCount = 1;
  private _isNeedSync = false;
  /** Records since the last frame. */
  private queue: SyncRecord[] = [];
  /** Own records that only take effect when they come back, and have not done so yet. */
  private unheard: SyncRecord[] = [];
  /** Players who have set up their boards. */
  private readonly announced = new Set<number>();
  private hasBegun = false;
  /** Whether a change of wave is accepted: both players announce it, and only the first one counts. */
  private isWaveOpen = true;
  /** The types of records that could not be used in this battle. */
  private readonly broken = new Set<string>();

  static get ins(): SyncMrg {
    return (SyncMrg._ins ??= new SyncMrg());
  }

  /** A battle begins. */
  start({ roleCount }: ChapterData): void {
    this.stop();
    this.roleCount = roleCount;
    this.announced.clear();
    this.hasBegun = false;
    this.isWaveOpen = true;
    this.queue = [];
    this.unheard = [];
    this.broken.clear();
    if (roleCount <= 1) return;
    this._isNeedSync = true;
    GameClient.ins.onNetCmd(Command.FbSyncReq, this.onBatch, this);
    GameClient.ins.onNetCmd(Command.SomeoneLiveSceneResp, this.onSomeoneLeave, this);
  }

  /** The battle is over, or the partner has gone. */
  stop(): void {
    if (!this._isNeedSync) return;
    this._isNeedSync = false;
    GameClient.ins.offNetCmd(Command.FbSyncReq, this.onBatch, this);
    GameClient.ins.offNetCmd(Command.SomeoneLiveSceneResp, this.onSomeoneLeave, this);
  }

  /** Whether records are sent to a partner's device. */
  get isNeedSync(): boolean {
    return this._isNeedSync;
  }

  /**
   * Whether a partner takes part. Damage then only counts when it comes back from the server, for both players alike.
   */
  get hasPartner(): boolean {
    return this._isNeedSync && RoleMrg.ins.isNetBattle();
  }

  // Sending

  addSync<T extends SyncType>(type: T, ...[data]: SyncArgs<T>): void {
    const record = { type, rid: PlayerMrg.ins.rid, data: data ?? {} } as SyncRecord;
    if (!this._isNeedSync) {
      this.answer(record);
      return;
    }
    this.queue.push(record);
    if (SHARED.includes(type)) this.unheard.push(record);
  }

  /** How much this device has healed a unit without the healing having come back yet. */
  healingOf(unit: BattleActor): number {
    let sum = 0;
    for (const { type, data } of this.unheard) {
      if (type !== SyncType.HPChange) continue;
      const { aid, hp } = data as SyncData[SyncType.HPChange];
      if (aid === unit.id) sum += hp;
    }
    return sum;
  }

  /** Without a partner the waves go on at once. */
  private answer({ type, rid, data }: SyncRecord): void {
    if (type === SyncType.InitBattle) this.onInitBattle(rid);
    else if (type === SyncType.RoundChange) this.changeRound(data as number);
    else if (type === SyncType.RoundTime) this.onRoundTime(data as number);
  }

  /** Sends the records since the last frame. */
  update(): void {
    if (!this._isNeedSync || this.queue.length === 0) return;
    GameClient.ins.send(Command.FbSyncReq, { msg: this.queue });
    this.queue = [];
  }

  // Receiving

  private onBatch({ msg }: Replies[Command.FbSyncReq]): void {
    if (!Array.isArray(msg)) {
      this.reportBroken(null);
      return;
    }
    for (const record of msg) {
      // One of them may have ended the battle.
      if (!this._isNeedSync) return;
      this.receive(record);
    }
  }

  /** A record that cannot be used is reported and skipped. */
  private receive(record: unknown): void {
    if (!isSyncRecord(record)) {
      this.reportBroken((record as SyncRecord | null)?.type);
      return;
    }
    if (record.rid === PlayerMrg.ins.rid) {
      if (!SHARED.includes(record.type)) return;
      this.unheard.shift();
    }
    try {
      this.apply(record);
    } catch (error) {
      this.reportBroken(record.type, error);
    }
  }

  private apply(record: SyncRecord): void {
    const { type, rid, data } = record;
    if (type === SyncType.InitBattle) this.onInitBattle(rid);
    else if (type === SyncType.RoundChange) this.onRoundChange(data as number);
    else if (type === SyncType.RoundTime) this.onRoundTime(data as number);
    else if (type in LISTENED) this.emit(LISTENED[type as keyof typeof LISTENED], record as never);
    else if (runningBattle.scene) {
      const isOwn = rid === PlayerMrg.ins.rid;
      syncUnits[type as keyof SyncData]?.(runningBattle.scene, data as never, isOwn);
    }
  }

  /**
   * Reports a partner's record that cannot be used. Only the first one of each type, since they may come in every
   * frame.
   */
  reportBroken(type: unknown, cause: unknown = null): void {
    const name = SyncType[type as SyncType] ?? 'unknown';
    if (this.broken.has(name)) return;
    this.broken.add(name);
    reportError(new Error(`a partner's record cannot be used: ${name}`, { cause }));
  }

  // Waves

  private onInitBattle(rid: number): void {
    this.announced.add(rid);
    this.begin();
  }

  /** Begins the battle once all remaining players have set up their boards. */
  private begin(): void {
    const { announced, roleCount } = this;
    if (this.hasBegun || announced.size < roleCount || !announced.has(PlayerMrg.ins.rid)) return;
    this.hasBegun = true;
    this.emit(SyncEvent.InitBattle);
  }

  private onRoundChange(wave: number): void {
    if (this.isWaveOpen) this.changeRound(wave);
  }

  private changeRound(wave: number): void {
    this.isWaveOpen = false;
    this.emit(SyncEvent.RoundChange, wave);
  }

  private onRoundTime(deadline: number): void {
    this.isWaveOpen = true;
    this.emit(SyncEvent.RoundTime, deadline);
  }

  /**
   * The role has already been removed from the battle, so hits take effect at once from now on. So do the own records
   * that were still on their way: otherwise a change of wave could be lost for good. If the battle has only been
   * waiting for this player, it begins.
   */
  private onSomeoneLeave({ id }: Replies[Command.SomeoneLiveSceneResp]): void {
    if (id === PlayerMrg.ins.rid) return;
    this.stop();
    this.roleCount = 1;
    const { unheard } = this;
    this.unheard = [];
    for (const record of unheard) this.apply(record);
    this.begin();
    this.emit(SyncEvent.SomeoneLiveScene, id);
  }
}

/** Types without a payload need none. */
type SyncArgs<T extends SyncType> = object extends SyncRecord<T>['data'] ? [] : [data: SyncRecord<T>['data']];
