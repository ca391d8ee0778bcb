import type { TrackEntry } from '#engine/Motion/Skeleton';
import type { AbsActor } from './AbsActor';
import type { AbsBuff } from './AbsBuff';

/** The events of actors. Changes of hit points and camp are in `InfoEvent`. */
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
    /** Emitted by the actor for each buff, and by its buff controller once for each batch, without the buff. */
    [ActorEvent.AddBuff]: [buff?: AbsBuff];
    [ActorEvent.RemoveBuff]: [buff?: AbsBuff];
    [ActorEvent.Die]: [actor: AbsActor];
    [ActorEvent.ArmatureStart]: [entry: TrackEntry];
    /** The requested number of passes has been played. */
    [ActorEvent.ArmatureComplete]: [entry: TrackEntry];
    /** A walker heads for a cell of another team. */
    [ActorEvent.TeamChanged]: [actor: AbsActor];
    /**
     * A walker heads for a cell of another land type. The battle's scene emits it too, without `from`, when a monster
     * enters the city.
     */
    [ActorEvent.LangChanged]: [actor: AbsActor, from?: number];
  }
}
