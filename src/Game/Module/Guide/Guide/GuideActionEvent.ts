import type { GuideData } from '../../../Config/Item/GuideData';
import type { GuideTarget } from './AbsGuideAction';

/** What a guide tells of its course. */
export const GuideActionEvent = {
  /** The last step is left. */
  Complete: 'GAEVENT_COMPLETE',
  StepChanged: 'GAEVENT_STEP_CHANGED',
  TargetChanged: 'GAEVENT_TARGET_CHANGED',
} as const;

declare module '#core/Base/AbsObject' {
  interface ObjectEvents {
    [GuideActionEvent.Complete]: [guide: number];
    [GuideActionEvent.StepChanged]: [step: GuideData];
    [GuideActionEvent.TargetChanged]: [target: GuideTarget];
  }
}
