import type { PetInfo } from '../../../Info/PetInfo';

/** A pet to look at, among those that can be browsed. */
export class PetInfoVo {
  constructor(
    readonly info: PetInfo,
    readonly pets: readonly PetInfo[],
  ) {}
}
