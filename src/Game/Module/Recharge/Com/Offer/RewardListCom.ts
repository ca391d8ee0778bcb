/*
 * Fits the long list to reward steps: the cell class is given from outside, and each cell draws
 * itself from its row.
 */
import type { Node } from '#engine/Scene/Node';
import { LongListCom } from '../../../Coms/LongListCom';
import type { AbsRewardItemCom } from './AbsRewardItemCom';

/** The steps of an offer, each with its rewards. */
export class RewardListCom<Data> extends LongListCom<Data, AbsRewardItemCom<Data>> {
  protected override readonly templateName = 'Item';

  constructor(
    view: Node,
    private readonly type: { create(view: Node): AbsRewardItemCom<Data> },
  ) {
    super(view);
  }

  protected override createCell(view: Node): AbsRewardItemCom<Data> {
    // The class is stored only after the base constructor has run, so cells can't be made during
    // it.
    return this.type.create(view);
  }

  protected override showCell(cell: AbsRewardItemCom<Data>, data: Data): void {
    cell.setData(data);
  }
}
