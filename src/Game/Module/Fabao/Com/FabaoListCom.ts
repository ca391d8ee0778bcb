import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import type { FabaoInfo } from '../../../Info/FabaoInfo';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { LongListCom } from '../../Coms/LongListCom';
import { FabaoBagItemCom } from './FabaoBagItemCom';

/** The equipment in the bag. A tap tells about a piece. */
export class FabaoListCom extends LongListCom<FabaoInfo, FabaoBagItemCom> {
  protected override createCell(view: Node): FabaoBagItemCom {
    const cell = FabaoBagItemCom.create(view);
    cell.on(TouchType.End, this.onTouchItemHandler, this);
    return cell;
  }

  protected override showCell(cell: FabaoBagItemCom, info: FabaoInfo): void {
    cell.info = info;
    if (HeroMrg.ins.isBetterFabao(info)) cell.showArrow();
    else cell.hideArrow();
  }

  private onTouchItemHandler({ info }: FabaoBagItemCom): void {
    SoundMrg.click();
    UIMrg.show('FabaoInfoPanel', info);
  }
}
