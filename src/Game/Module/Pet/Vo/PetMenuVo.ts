import type { Node } from '#engine/Scene/Node';
import type { PetInfo } from '../../../Info/PetInfo';

/** A pet whose menu opens at its cell, among the pets that can be browsed from there. */
export class PetMenuVo {
  constructor(
    readonly view: Node,
    readonly info: PetInfo,
    readonly pets: readonly PetInfo[],
  ) {}
}
