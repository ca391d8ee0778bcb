import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { cloneNode } from '#engine/Scene/Prefab';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import type { PetActor } from '../../../Actor/PetActor';
import { PetSkillItemCom } from './PetSkillItemCom';

/** The skills of the player's pets, which are cast by hand. Touches of their buttons are passed on. */
export class PetSkillsCom extends UIComponent {
  /** The button that was ready first in this battle. */
  ChangedCom: PetSkillItemCom | null = null;

  protected override onInit(): void {
    this.removeListenerTouch();
    this.node('SkillItem').active = false;
  }

  addPet(pet: PetActor): void {
    for (const skill of pet.extraSkills) {
      const button = PetSkillItemCom.create(cloneNode(this.node('SkillItem')), pet);
      button.info = skill;
      for (const type of Object.values(TouchType)) button.on(type, this.passOn, this);
      button.on(UIEvent.Changed, this.onReady, this);
      this.addCom(button);
    }
  }

  stopDrag(): void {
    for (const button of this.coms as readonly UIComponent[] as readonly PetSkillItemCom[]) button.stopDrag();
  }

  private passOn(button: UIComponent, touch: SceneTouch): void {
    this.emit(touch.type, button, touch);
  }

  private onReady(button: unknown): void {
    if (this.ChangedCom) return;
    this.ChangedCom = button as PetSkillItemCom;
    this.emit(UIEvent.Changed, button);
  }
}
