/*
 * Draws a pet's name, picture, level and arrow for the rows of the roster. Subclasses change a
 * part of it: one replaces drawGrowth, another only isGrown.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { PetInfo } from '../../../Info/PetInfo';
import { RosterFaceCom } from '../../Coms/Roster/RosterFaceCom';

/** A pet of the player's, with an arrow while it can grow. */
export class PetFaceCom extends RosterFaceCom<PetInfo> {
  protected override drawLook({ name, icon }: PetInfo): void {
    this.part(Label, 'txtName').text = name;
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'imgIcon'), 'Atlas/Cards/AutoAtlas', icon);
  }

  protected override drawGrowth(pet: PetInfo): void {
    const isGrown = this.isGrown(pet);
    this.part(Label, 'txtLevel').text = isGrown ? say('满级') : say('{n}级', { n: pet.level });
    // Either a level or a stage that is due lights the arrow, but never on a pet that counts as
    // grown.
    this.node('upArrow').active = !isGrown && (pet.checkLevelRedDot() || pet.checkStageRedDot());
  }

  /**
   * WaitingPetFaceCom narrows this to the level alone, which changes both the text and the arrow.
   */
  protected isGrown(pet: PetInfo): boolean {
    return pet.isMax;
  }
}
