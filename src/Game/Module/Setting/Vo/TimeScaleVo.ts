/** The speed that was won by a video, null without one. */
export type TimeScaleOutcome = 2 | null;

/** The one who asks for faster battles, and wants to hear what came of it. */
export class TimeScaleVo {
  constructor(
    readonly callBack: (outcome: TimeScaleOutcome) => void,
    readonly target: unknown,
  ) {}
}
