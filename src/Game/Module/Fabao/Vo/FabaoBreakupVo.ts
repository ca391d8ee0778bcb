import type { FabaoInfo } from '../../../Info/FabaoInfo';

/** The equipment that is offered for breaking up, and the kind to which the bag was narrowed. */
export class FabaoBreakupVo {
  constructor(
    readonly items: readonly FabaoInfo[],
    readonly type = 0,
    readonly kind = 0,
  ) {}
}
