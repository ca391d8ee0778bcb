import { ComUtils } from '#core/Utils/ComUtils';
import type { Node } from '#engine/Scene/Node';

/** The parts of a unit's model that mean something in a battle. A model may lack any of them. */
export interface UnitParts {
  /** The part that turns to its target. */
  hero: Node | null;
  /** Darkens a tower that stands idle. */
  mask: Node | null;
  /** Marks a tower that bars the monsters' way. */
  kulutou: Node | null;
  /** Marks a tower that has the card and level of the item being dragged. */
  remind: Node | null;
  /** Where numbers and bars are shown. */
  hang: Node | null;
  /** Where shots aim. */
  hit: Node | null;
  /** Where shots begin. */
  muzzle: Node | null;
}

export function unitParts(model: Node): UnitParts {
  return {
    hero: model.find('hero'),
    mask: model.find('mask'),
    kulutou: model.find('kulutou'),
    remind: model.find('remind'),
    hang: ComUtils.findNode('ATTACHED_NODE:hang', model),
    hit: ComUtils.findNode('ATTACHED_NODE:hit', model),
    muzzle: ComUtils.findNode('ATTACHED_NODE:weapon', model) ?? ComUtils.findNode('weapon', model),
  };
}
