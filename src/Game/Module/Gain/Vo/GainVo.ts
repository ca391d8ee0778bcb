/** Something to show, with a callback for when it was seen. */
export class GainVo<Data = unknown> {
  constructor(
    readonly data: Data,
    readonly callback: () => void,
    readonly target: unknown,
  ) {}
}
