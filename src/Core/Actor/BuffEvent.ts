import type { AbsBuff } from './AbsBuff';

export const BuffEvent = {
  Start: 'BuffEvent_Star',
  Stop: 'BuffEvent_Stop',
} as const;

declare module '../Base/AbsObject' {
  interface ObjectEvents {
    [BuffEvent.Start]: [buff: AbsBuff];
    [BuffEvent.Stop]: [buff: AbsBuff];
  }
}
