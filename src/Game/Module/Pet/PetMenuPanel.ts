/*
 * Fits the shared roster menu to pets. Moves in and out of the line-up go to PetMrg, whose answer
 * is handed back to the base class, and a look at the details opens PetInfoPanel.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { PetInfo } from '../../Info/PetInfo';
import { PetMrg } from '../../Manager/PetMrg';
import { AbsRosterMenu } from '../Coms/Roster/AbsRosterMenu';
import { PetInfoVo } from './Vo/PetInfoVo';
import type { PetMenuVo } from './Vo/PetMenuVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PetMenuPanel: PetMenuPanel;
  }
}

/** What the player can do with a pet. */
export class PetMenuPanel extends AbsRosterMenu<PetInfo, PetMenuVo> {
  static override readonly RES = new UIViewRes('PetMenuView', 'Pet', UILayer.PopLayer);
  protected override readonly roster = 'PetPanel';

  static {
    ClassUtils.register('PetMenuPanel', this);
  }

  protected override execute(up: PetInfo | null, down: PetInfo | null): boolean {
    return PetMrg.ins.execute(up, down);
  }

  protected override isOwned({ isActive }: PetInfo): boolean {
    return isActive;
  }

  protected override showInfo({ info, pets }: PetMenuVo): void {
    // The whole list goes along with the pet, because the info panel looks for the pet's place in
    // it and lets the player browse from there.
    UIMrg.show('PetInfoPanel', new PetInfoVo(info, pets));
  }
}
