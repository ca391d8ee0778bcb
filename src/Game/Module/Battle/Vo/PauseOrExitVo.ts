/** The question whether the player leaves the battle (true) or goes on. */
export class PauseOrExitVo {
  constructor(
    readonly callback: (isLeaving: boolean) => void,
    readonly target: unknown,
  ) {}
}
