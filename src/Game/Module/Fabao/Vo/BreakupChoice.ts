import type { FabaoInfo } from '../../../Info/FabaoInfo';

/** A piece that can be broken up, and whether it is to be. */
export interface BreakupChoice {
  readonly info: FabaoInfo;
  isSelected: boolean;
}
