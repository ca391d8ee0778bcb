import type { Node } from '#engine/Scene/Node';
import type { ItemData } from '../../../Config/Item/ItemData';

/** The callback for the kind of equipment that the player picks, and the button at which the choice opens. */
export class FabaoFilterVo {
  constructor(
    private readonly listener: (row: ItemData | null) => void,
    private readonly target: unknown,
    readonly button: Node,
  ) {}

  /** Takes the first piece of a kind; null for all kinds. */
  callback(row: ItemData | null): void {
    this.listener.call(this.target, row);
  }
}
