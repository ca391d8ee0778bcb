/** The question whether the king is revived. */
export class ReviveVo {
  constructor(
    readonly callback: (isRevived: boolean) => void,
    readonly target: unknown,
  ) {}
}
