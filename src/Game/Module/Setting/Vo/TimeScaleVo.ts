/** The speed that was won by a video, null without one. */
export type TimeScaleOutcome = 2 | null;

/** A request for faster battles, with a callback for the result. */
export class TimeScaleVo {
  constructor(
    readonly callBack: (outcome: TimeScaleOutcome) => void,
    readonly target: unknown,
  ) {}
}
