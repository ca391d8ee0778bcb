/*
 * Turns a touch on a pet's skill button into a cast at the point of release. The constructor hooks
 * the bar's touch events: a start keeps the button in `current`, moves pass the finger's position
 * on to it, and an end or cancel checks the drop, casts through the side's scene and clears
 * `current`.
 */
import { ActorStatus } from '#core/Actor/ActorStatus';
import type { UIComponent } from '#core/UI/UIComponent';
import type { Vec2 } from '#engine/Math/Vec2';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import type { PetSkillItemCom } from '../Com/PetSkillItemCom';
import type { PetSkillsCom } from '../Com/PetSkillsCom';
import type { SelfOpr } from './SelfOpr';

/** Casts a pet's skill where the player drops its picture on the field. */
export class PetSkillDrag {
  private current: PetSkillItemCom | null = null;

  constructor(
    private readonly side: SelfOpr,
    private readonly bar: PetSkillsCom,
  ) {
    bar.on(TouchType.Start, this.onStart, this);
    bar.on(TouchType.Move, this.onMove, this);
    bar.on(TouchType.End, this.onEnd, this);
    bar.on(TouchType.Cancel, this.onEnd, this);
  }

  cancel(): void {
    this.current?.stopDrag();
    this.current = null;
  }

  private onStart(button: UIComponent, { location }: SceneTouch): void {
    this.cancel();
    this.current = button as PetSkillItemCom;
    this.current.startDrag();
    this.current.onDrag(location);
  }

  private onMove(_button: UIComponent, { location }: SceneTouch): void {
    this.current?.onDrag(location);
  }

  private onEnd(_button: UIComponent, { location }: SceneTouch): void {
    const { current, side } = this;
    // A drop inside the box of the bar's parent casts nothing, so letting go there takes the skill
    // back.
    if (current && side.isBattling && !this.bar.view.parent!.worldBox().contains(location)) {
      this.cast(current, location);
    }
    this.cancel();
  }

  private cast({ pet, info }: PetSkillItemCom, point: Vec2): void {
    const { scene } = this.side;
    const target = scene.entity.toLocal(point);
    // A pet in the middle of an attack keeps its facing; otherwise it turns towards the target's
    // side.
    if (!pet.hasStatus(ActorStatus.Attack)) pet.isFlip = target.x > pet.entity.x;
    scene.cast(info, pet, null, null, target);
  }
}
