/** Something to show, and whom to tell when it was seen. */
export class GainVo<Data = unknown> {
  constructor(
    readonly data: Data,
    readonly callback: () => void,
    readonly target: unknown,
  ) {}
}
