import type { TrackEntry } from '#engine/Motion/Skeleton';
import type { AbsActor } from './AbsActor';
import type { AbsBuff } from './AbsBuff';

/** What actors tell. Changes of hit points and camp have names of their own, in `InfoEvent`. */
export const ActorEvent = {
  ModelChanged: 'ActorEvent_ModelChanged',
  InjuryChanged: 'ActorEvent_InjuryChanged',
  AddBuff: 'ActorEvent_AddBuff',
  RemoveBuff: 'ActorEvent_RemoveBuff',
  TargetChanged: 'ActorEvent_TargetChanged',
  Die: 'ActorEvent_Die',
  ArmatureStart: 'ACTOR_EVENT_ASTART',
  ArmatureComplete: 'ACTOR_EVENT_ACOMPLETE',
  TeamChanged: 'ActorEvent_TeamChanged',
  LangChanged: 'ActorEvent_LangChanged',
  StatusChanged: 'ActorEvent_StatusChanged',
} as const;

declare module '../Base/AbsObject' {
  interface ObjectEvents {
    /** Damage taken, at most the hit points that were left. */
    [ActorEvent.InjuryChanged]: [injury: number];
    /** On the actor for each buff; on its buff controller once for a batch, without the buff. */
    [ActorEvent.AddBuff]: [buff?: AbsBuff];
    [ActorEvent.RemoveBuff]: [buff?: AbsBuff];
    [ActorEvent.Die]: [actor: AbsActor];
    [ActorEvent.ArmatureStart]: [entry: TrackEntry];
    /** The passes that were asked for are played. */
    [ActorEvent.ArmatureComplete]: [entry: TrackEntry];
    /** A walker sets out for a cell of another team. */
    [ActorEvent.TeamChanged]: [actor: AbsActor];
    /** A walker sets out for a cell of another land. A battle's scene repeats it, without the land, for the city. */
    [ActorEvent.LangChanged]: [actor: AbsActor, from?: number];
  }
}
