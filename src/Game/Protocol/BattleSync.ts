/**
 * The messages between the two clients of a co-op battle. Each simulates its own units and shows the partner's as
 * puppets; the server relays every batch to both, including the sender, in the same order.
 */
export enum SyncType {
  InitBattle = 0,
  RoundChange = 1,
  RoundTime = 2,
  GridChange = 3,
  UpCard = 4,
  DwCard = 5,
  CardFlyTo = 6,
  TargetChange = 7,
  Attack = 8,
  CastSkill = 9,
  AddBuff = 10,
  RemoveBuff = 11,
  Idle = 12,
  Die = 13,
  Hurt = 14,
  MoveToTarget = 15,
  Repel = 16,
  Diaup = 17,
  Cloned = 18,
  Revive = 19,
  Vanish = 20,
  HPChange = 21,
  AddMonster = 22,
  AddMonsterSoldier = 23,
  AddSoldier = 24,
  AddPet = 25,
  AddActor = 26,
  Battle = 27,
  Ready = 28,
  StartBattle = 29,
  NextRoundBattle = 30,
}

/** An actor's id; 0 or "" where a target is none. */
type ActorId = string | number;

interface UnitAt {
  aid: ActorId;
  x: number;
  y: number;
}

interface CellAt {
  c: number;
  r: number;
}

export type GridChange =
  /** Emptied cells. */
  | { id: 0; grid: CellAt[] }
  /** Cells opened by a piece of land. */
  | { id: 1; grid: (CellAt & { id: 1 })[] }
  /** A card that was merged on its cell; with "aid" and a place, one that was put there. */
  | { id: number; lv: number; grid: CellAt[]; aid?: ActorId; x?: number; y?: number };

/** The payloads by type. Types that are missing here carry nothing. */
export interface SyncData {
  /** The wave to go to. */
  [SyncType.RoundChange]: number;
  /** Until when players may get ready, in the server's milliseconds. */
  [SyncType.RoundTime]: number;
  [SyncType.GridChange]: GridChange[];
  /** "sid" is the skill. */
  [SyncType.Attack]: UnitAt & { sid: number; tid: ActorId };
  [SyncType.CastSkill]: UnitAt & { id: number; tid: ActorId; angle: number };
  [SyncType.AddBuff]: { aid: ActorId; buff: number }[];
  [SyncType.RemoveBuff]: { aid: ActorId; buff: number }[];
  [SyncType.Idle]: UnitAt;
  [SyncType.Die]: UnitAt;
  /** "hp" is the damage, "ohp" and "chp" the hit points before and after, "st" the kind, "cx" and "cy" the caster. */
  [SyncType.Hurt]: {
    aid: ActorId;
    hp: number;
    ohp: number;
    chp: number;
    st?: number;
    x?: number;
    y?: number;
    sk?: number;
    cx?: number;
    cy?: number;
    crit?: boolean;
  };
  [SyncType.MoveToTarget]: UnitAt & { tid: ActorId };
  /** "hp" is what was healed, "chp" what it has now. */
  [SyncType.HPChange]: UnitAt & { hp: number; chp: number };
  [SyncType.AddMonster]: {
    rid: number;
    id: number;
    aid: ActorId;
    camp: number;
    team: number;
    col: number;
    row: number;
    sx: number;
    sy: number;
  }[];
  [SyncType.AddPet]: UnitAt & { id: number; lv: number; st: number; si: number };
}

export interface SyncRecord<T extends SyncType = SyncType> {
  type: T;
  /** The role that sent it. */
  rid: number;
  data: T extends keyof SyncData ? SyncData[T] : object;
}
