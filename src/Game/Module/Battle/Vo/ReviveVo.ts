/** The one who asks whether the king gets up again. */
export class ReviveVo {
  constructor(
    readonly callback: (isRevived: boolean) => void,
    readonly target: unknown,
  ) {}
}
