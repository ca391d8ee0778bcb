/*
 * Fits the shared roster panel to pets, with a section each for the deployed, the owned and the
 * missing ones. The base class works with the sections and the swap face made here, and changes to
 * the line-up go through PetMrg. A PetStateChange from there refreshes the panel.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import type { Node } from '#engine/Scene/Node';
import type { PetInfo } from '../../Info/PetInfo';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PetMrg } from '../../Manager/PetMrg';
import { AbsRosterPanel, type RosterSections } from '../Coms/Roster/AbsRosterPanel';
import { PetFaceCom } from './Com/PetFaceCom';
import { PetType1 } from './Com/PetType1';
import { PetType2 } from './Com/PetType2';
import { PetType3 } from './Com/PetType3';
import { PetInfoVo } from './Vo/PetInfoVo';
import { PetMenuVo } from './Vo/PetMenuVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PetPanel: PetPanel;
  }
}

/** All pets, and which of them go into battle. */
export class PetPanel extends AbsRosterPanel<PetInfo> {
  protected override readonly nobodyWaits = '没有可上阵的灵兽';

  static override readonly RES = new UIViewRes('PetView', 'Pet', UILayer.BackLayer);

  static {
    ClassUtils.register('PetPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.followSettled(PetMrg.ins, MrgEvent.PetStateChange, this.refresh);
  }

  protected override createSections(deployed: Node, owned: Node, missing: Node): RosterSections<PetInfo> {
    return {
      deployed: PetType1.create(deployed),
      owned: PetType2.create(owned),
      missing: PetType3.create(missing),
    };
  }

  protected override createSwapFace(): PetFaceCom {
    return PetFaceCom.create(this.node('swapNode/pet'));
  }

  protected override execute(up: PetInfo | null, down: PetInfo | null): boolean {
    return PetMrg.ins.execute(up, down);
  }

  protected override canWin(pet: PetInfo): boolean {
    // Only the level check is asked here, not the stage check that the info panel uses for a stage
    // step.
    return pet.checkLevelRedDot();
  }

  protected override open(view: Node, pet: PetInfo, pets: readonly PetInfo[]): void {
    // An active pet gets a menu, which needs the cell's node to open at. One that is not active
    // has nothing to choose from and goes straight to its details. Both ways pass on the list for
    // browsing.
    if (pet.isActive) UIMrg.show('PetMenuPanel', new PetMenuVo(view, pet, pets));
    else UIMrg.show('PetInfoPanel', new PetInfoVo(pet, pets));
  }
}
