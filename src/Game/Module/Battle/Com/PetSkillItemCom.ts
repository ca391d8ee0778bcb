/*
 * Keeps a skill's button in step with its cooldown and lets its picture be dragged over the
 * screen. Assigning `info` fills in the button and resets its state; from then on `onUpdate`
 * compares the skill's cooldown with `isCooling` and switches overlay, countdown, glow and touch
 * only when the two differ. A drag runs through `startDrag`, `onDrag` and `stopDrag`, which move
 * `dragItem` to the UI root and back into the view.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import type { SceneTouch } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { PetActor } from '../../../Actor/PetActor';
import type { SkillInfo } from '../../../Info/SkillInfo';
import { AttackRangeCom } from './AttackRangeCom';

/** Seconds in which the glow of a ready skill comes and goes. */
const GLOW_TIME = 0.2;

/** A skill of a pet. While it is ready its picture can be dragged onto the field. */
export class PetSkillItemCom extends UIComponent {
  /**
   * Unset until `info` is assigned; `onUpdate` reads it without a check, so `info` has to come
   * before the first update.
   */
  private skill!: SkillInfo;
  private isCooling = false;
  /**
   * Lets `onReady` emit `Changed` at most once for each assigned skill: a new cooldown does not
   * set it back, only `info` does.
   */
  private wasReady = false;
  private isDraging = false;
  private readonly dragItem = this.node('dragItem');
  private readonly imgCooling = this.node('imgCooling');
  private readonly imgAureole = this.node('imgAureole');
  private readonly txtTime = this.part(Label, 'txtTime');
  private readonly scope = this.addCom(AttackRangeCom.create(this.node('dragItem/scopeNode')));

  constructor(
    view: Node,
    readonly pet: PetActor,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.scope.active = false;
    this.orderParts();
  }

  get info(): SkillInfo {
    return this.skill;
  }

  set info(skill: SkillInfo) {
    const { name, range, icon } = skill.data!;
    this.skill = skill;
    this.wasReady = !skill.isCooldowning;
    this.part(Label, 'name/txtName').text = name;
    this.scope.setRange(range);
    ResMrg.loadSprite(this.part(Sprite, 'dragItem/imgIcon'), `Atlas/Skill/${icon}`);
    // From false, a cooling skill differs at its first update and gets the cooldown look, while a
    // ready one skips the switch and the glow's entrance.
    this.isCooling = false;
    this.imgAureole.active = this.wasReady;
    this.update(0);
  }

  // Its cooldown

  protected override onUpdate(): void {
    const { isCooldowning, coolTime, data } = this.skill;
    if (isCooldowning !== this.isCooling) {
      this.isCooling = isCooldowning;
      this.imgCooling.active = isCooldowning;
      this.txtTime.node.active = isCooldowning;
      this.enabled = !isCooldowning;
      if (isCooldowning) this.fadeGlow();
      else this.onReady();
    }
    if (!isCooldowning) return;
    // With `coolTime` 2.3 and `cd` 10 the overlay fills 0.23 and the countdown gets 3000; rounding
    // up keeps it from reaching zero early.
    this.part(Sprite, 'imgCooling').fillRange = Math.min(1, coolTime / data!.cd);
    this.txtTime.text = DateTimeUtils.formatCountdown(Math.ceil(coolTime) * 1000);
  }

  private onReady(): void {
    const { imgAureole } = this;
    // A fade still running would end by hiding the glow that is switched on here.
    stopTweens(imgAureole);
    imgAureole.active = true;
    imgAureole.scale = 2;
    imgAureole.opacity = 0;
    tween(imgAureole).to(GLOW_TIME, { scale: 1, opacity: 255 }, { easing: 'quadIn' }).start();
    if (this.wasReady) return;
    this.wasReady = true;
    this.emit(UIEvent.Changed, this);
  }

  private fadeGlow(): void {
    const { imgAureole } = this;
    stopTweens(imgAureole);
    tween(imgAureole)
      .to(GLOW_TIME, { scale: 2, opacity: 0 }, { easing: 'quadOut' })
      .call(() => {
        imgAureole.active = false;
      })
      .start();
  }

  // Dragging it onto the field

  /** What cools down cannot be touched. */
  protected override onTouchEvenHandler(touch: SceneTouch): void {
    if (this.enabled) super.onTouchEvenHandler(touch);
  }

  startDrag(): void {
    this.isDraging = true;
    if (this.isHome) {
      // The world point is taken before the move, since the same local position would mean another
      // spot under the root.
      const place = this.dragItem.toWorld();
      UIMrg.root.addChild(this.dragItem);
      this.dragItem.position = UIMrg.root.toLocal(place);
      this.dragItem.zIndex = Node.MAX_Z;
    }
    this.scope.active = true;
  }

  /** Follows the finger, at a point of the world. */
  onDrag(point: Vec2): void {
    if (this.isDraging) this.dragItem.position = UIMrg.root.toLocal(point);
  }

  stopDrag(): void {
    // `PetSkillsCom` calls this on each of its buttons; those that are not being dragged leave
    // here, without the click sound.
    if (!this.isDraging) return;
    this.isDraging = false;
    if (!this.isHome) {
      this.view.addChild(this.dragItem);
      // `startDrag` raised `dragItem` to the highest `zIndex`; left there, it would cover the
      // cooldown parts.
      this.orderParts();
    }
    this.dragItem.setPosition(0, 0);
    this.scope.active = false;
    SoundMrg.click();
  }

  private get isHome(): boolean {
    return this.dragItem.parent === this.view;
  }

  /** The picture lies on its socket, beneath all that tells of the cooldown. */
  private orderParts(): void {
    const parts = [this.dragItem, this.imgCooling, this.imgAureole, this.txtTime.node, this.node('name')];
    for (const [index, part] of parts.entries()) part.zIndex = index + 1;
  }

  protected override onDestroy(): void {
    // It may be in the player's fingers.
    this.dragItem.destroy();
    super.onDestroy();
  }
}
