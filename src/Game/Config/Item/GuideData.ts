import { tableRow } from '#core/Config/TableRow';

/** A step of the tutorial. Rows with one id are one guide; guide 0 is the hint that a path is blocked. */
export class GuideData extends tableRow('guide', {
  id: 'int',
  /** 1 darkens the screen, 2 only points. */
  type: 'int',
  step: 'int',
  /** Of the opening: 0 1 rectangle, 2 ellipse. */
  shape: 'int',
  /** The text stands 0 where the step says, 1 above, 2 below, 3 left, 4 right. */
  site: 'int',
  /** Passed by 0 the step itself, 1 any touch, 2 a touch of the target, 3 a drag, 4 the step, with a hand. */
  kind: 'int',
  /** Of the dark layer, 0 to 255. */
  opacity: 'int',
  extData: 'string?',
  tips: 'text',
  stateId: 'int?',
  stateName: 'string?',
}) {}
