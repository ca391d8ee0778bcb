import type { AbsActor } from '../Actor/AbsActor';

export const SceneEvent = {
  /** A frame of the scene is done. */
  InitComplete: 'SCE_EVENT_INITCOMPLETE',
  AddActor: 'SCE_EVENT_ADDACTOR',
  RemoveActor: 'SCE_EVENT_REMOVEACTOR',
} as const;

declare module '../Base/AbsObject' {
  interface ObjectEvents {
    [SceneEvent.AddActor]: [actor: AbsActor];
    /** Emitted twice for the monsters of a battle. */
    [SceneEvent.RemoveActor]: [actor: AbsActor];
  }
}
