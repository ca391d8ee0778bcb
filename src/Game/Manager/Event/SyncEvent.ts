import type { SyncRecord, SyncType } from '../../Protocol/BattleSync';

/** What `SyncMrg` hands on to the battle screen and the sides. */
export const SyncEvent = {
  /** Everybody has set up the board. */
  InitBattle: 'SyncEvent_InitBattle',
  RoundChange: 'SyncEvent_RoundChange',
  RoundTime: 'SyncEvent_RoundTime',
  Operate: 'SyncEvent_SyncEvent',
  SoldierChange: 'SyncEvent_SoldierChange',
  MonsterChange: 'SyncEvent_MonsterChange',
  PetChange: 'SyncEvent_PetChange',
  SomeoneLiveScene: 'SyncEvent_SomeoneLiveScene',
} as const;

declare module '#core/Base/AbsObject' {
  interface ObjectEvents {
    [SyncEvent.RoundChange]: [wave: number];
    /** In the server's milliseconds. */
    [SyncEvent.RoundTime]: [deadline: number];
    [SyncEvent.Operate]: [record: SyncRecord];
    [SyncEvent.SoldierChange]: [record: SyncRecord];
    [SyncEvent.MonsterChange]: [record: SyncRecord<SyncType.AddMonster>];
    [SyncEvent.PetChange]: [record: SyncRecord<SyncType.AddPet>];
    /** The role that has left. */
    [SyncEvent.SomeoneLiveScene]: [rid: number];
  }
}
