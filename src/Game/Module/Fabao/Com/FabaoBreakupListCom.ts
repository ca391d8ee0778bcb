import { UIEvent } from '#core/UI/Event/UIEvent';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { LongListCom } from '../../Coms/LongListCom';
import type { BreakupChoice } from '../Vo/BreakupChoice';
import { FabaoBreakupItemCom } from './FabaoBreakupItemCom';

/** The pieces that can be broken up. Tells by `Selected` which one was tapped. */
export class FabaoBreakupListCom extends LongListCom<BreakupChoice, FabaoBreakupItemCom> {
  protected override createCell(view: Node): FabaoBreakupItemCom {
    const cell = FabaoBreakupItemCom.create(view);
    cell.on(TouchType.End, this.onTouchItemHandler, this);
    return cell;
  }

  protected override showCell(cell: FabaoBreakupItemCom, { info, isSelected }: BreakupChoice): void {
    cell.info = info;
    cell.selected = isSelected;
  }

  private onTouchItemHandler({ info }: FabaoBreakupItemCom): void {
    this.emit(UIEvent.Selected, info);
  }
}
