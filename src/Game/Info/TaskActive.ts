import { AbsObject } from '#core/Base/AbsObject';

/** The points that a list of tasks has brought, and the chests taken for them. */
export class TaskActive extends AbsObject {
  active = 0;
  awardIds: readonly number[] = [];

  constructor(readonly type: number) {
    super();
  }
}
