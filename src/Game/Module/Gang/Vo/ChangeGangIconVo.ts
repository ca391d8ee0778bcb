export enum GangIconChoice {
  /** For a guild that is to be founded. */
  Founding = 1,
  /** For the player's guild. */
  Own = 2,
}

/** The guild for which a flag is chosen, and the callback for the choice. */
export interface ChangeGangIconVo {
  readonly type: GangIconChoice;
  readonly callback: ((icon: number) => void) | null;
  readonly target: unknown;
  /** The flag in use, where that isn't the one of the player's guild. */
  readonly icon?: number;
}
