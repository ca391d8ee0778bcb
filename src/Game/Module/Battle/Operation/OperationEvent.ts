/** What a side of the battle tells the battle screen. */
export const OperationEvent = {
  Inited: 'OperationEvent_Inited',
  Ready: 'OperationEvent_Ready',
  Save: 'OperationEvent_Save',
  StartBattle: 'OperationEvent_StartBattle',
  StopBattle: 'OperationEvent_StopBattle',
  ActorGone: 'OperationEvent_ActorGone',
  /** The board has changed, so monsters may walk elsewhere. */
  DrawPath: 'OperationEvent_DrawPath',
  BossInjury: 'OperationEvent_BossInjury',
} as const;

declare module '#core/Base/AbsObject' {
  interface ObjectEvents {
    /** Dealt to the bosses of this battle so far. */
    [OperationEvent.BossInjury]: [total: number];
  }
}
