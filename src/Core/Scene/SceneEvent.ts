import type { AbsActor } from '../Actor/AbsActor';

export const SceneEvent = {
  /** A frame of the scene is done. */
  InitComplete: 'SCE_EVENT_INITCOMPLETE',
  Enter: 'SCE_EVENT_ENTER',
  Exit: 'SCE_EVENT_EXIT',
  Start: 'SCE_EVENT_START',
  End: 'SCE_EVENT_END',
  StartLoad: 'SCE_EVENT_STARTLOAD',
  Loading: 'SCE_EVENT_LOADING',
  LoadErr: 'SCE_EVENT_LOADERR',
  EndLoad: 'SCE_EVENT_ENDLOAD',
  AddActor: 'SCE_EVENT_ADDACTOR',
  RemoveActor: 'SCE_EVENT_REMOVEACTOR',
  ToxicChanged: 'SCE_EVENT_TOXICCHANGED',
  ExtraSplitActor: 'SCE_EVENT_EXTRASPLITACTOR',
} as const;

declare module '../Base/AbsObject' {
  interface ObjectEvents {
    [SceneEvent.AddActor]: [actor: AbsActor];
    /** Monsters of a battle are announced twice. */
    [SceneEvent.RemoveActor]: [actor: AbsActor];
  }
}
