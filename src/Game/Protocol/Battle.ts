import type { Command } from '#core/Net/Command';
import type { ItemGain } from './Bag';
import type { SyncRecord } from './BattleSync';
import type { CardState } from './Card';
import type { ArtifactState, FabaoSlotState, FashionState, FormationState } from './Hero';
import type { PetState } from './Pet';

/** The progress in one chapter type. */
export interface FbTypeState {
  t: number;
  /** The chapter that is open. */
  sid: number;
  /** The chapter cleared last. */
  pid: number;
  /** Free sweeps, and entries, used today. */
  sweep: number;
  times: number;
}

export interface FbState {
  tl: FbTypeState[];
  maxRound: number;
  /** Rounds whose box was taken. */
  raws: number[];
}

/** The row of the table "chapterCorrection" that applies to a chapter. */
export interface ChapterCorrectionState {
  id: number;
  cid: number;
}

/** The result of a battle, and its rewards. */
export interface BattleEnd {
  sid: number;
  /** 1 when it was won. */
  win: number;
  list: ItemGain[];
  /** Arena points that were won or lost. */
  ap?: number;
}

/** The chapter and the scene of a co-op battle. */
export interface SceneNotice {
  sid: number;
  aid: number;
}

/** Messages between the clients in a co-op battle. The server passes them on to all of them, including the sender. */
export interface SyncBatch {
  msg: SyncRecord[];
}

/** A role as other players see it in a battle. */
export interface RoleRecord {
  /** 0 for a player; a robot's way of playing otherwise. */
  robot: number;
  rid: number;
  name: string;
  head: number;
  si: number;
  rsi: number;
  /** The king's level. */
  lv: number;
  /** The main chapter that it has reached. */
  chapter: number;
  /** Its deployed cards, and the pets that fight. */
  card: CardState[];
  pet: PetState[];
  fabao: FabaoSlotState[];
  artifact: ArtifactState[];
  formation: FormationState[];
  fashion: FashionState;
}

declare module '#core/Net/Protocol' {
  interface Requests {
    /** Enters a chapter for one player. */
    [Command.FbStartReq]: { sid: number };
    /** The end of a battle: 1 for a win, the wave that was reached, and the damage to the guild's boss. */
    [Command.FbEndReq]: { sid: number; win: number; round: number; harm: number };
    /** Takes the rewards a second time. */
    [Command.FbAwardReq]: { sid: number; win: number; mul: number };
    [Command.FbSweepReq]: { sid: number };
    /** The furthest wave of the main story that was cleared. */
    [Command.FbMaxRoundReq]: { maxRound: number };
    /** Opens the box of a wave, or with 0 all that can be opened. */
    [Command.RoundBoxReq]: { id: number };
    /** Monsters that were killed. */
    [Command.FbKillMonsterReq]: { mc: number };

    // Co-op

    [Command.EnterSceneReq]: SceneNotice;
    [Command.LeaveSceneReq]: Nothing;
    [Command.SoulCardSelectReq]: { ids: readonly number[] };
    [Command.FbSyncReq]: SyncBatch;
  }

  interface Replies {
    /** The battle may begin. */
    [Command.FbStartResp]: Nothing;
    [Command.FbEndResp]: BattleEnd;
    [Command.FbTypeInfoResp]: { info: FbTypeState };
    [Command.FbCorrectionResp]: { chapterC: ChapterCorrectionState[] };
    [Command.RoundBoxResp]: Pick<FbState, 'raws'>;

    // Co-op

    [Command.EnterSceneNotifyResp]: SceneNotice;
    /** The others in the scene. */
    [Command.EnterSceneResp]: { rl: RoleRecord[] };
    [Command.SomeoneEnterSceneResp]: { role: RoleRecord };
    [Command.SomeoneLiveSceneResp]: { id: number };
    [Command.LeaveSceneResp]: Nothing;
    [Command.SoulCardSelectResp]: { rid: number; ids: number[] };
    [Command.FbSyncReq]: SyncBatch;
  }
}
