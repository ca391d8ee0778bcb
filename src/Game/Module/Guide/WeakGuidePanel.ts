import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { ClipPlayer } from '#engine/Motion/ClipPlayer';
import { glide } from '#engine/Motion/glide';
import { stopTweens, tween } from '#engine/Motion/Tween';
import { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { GuideKind } from '../../Config/Ids/GuideKind';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { GuideTipsCom } from './Com/GuideTipsCom';
import type { AbsGuideAction, GuideTarget } from './Guide/AbsGuideAction';
import { createGuide } from './Guide/createGuide';
import { GuideActionEvent } from './Guide/GuideActionEvent';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    WeakGuidePanel: WeakGuidePanel;
  }
}

/** Seconds without a touch until the hint comes. */
const IDLE = 2;
const FADE_TIME = 0.5;
/** The hand's speed while it shows a drag, in pixels a second, and the seconds for which it then rests. */
const SPEED = 300;
const REST = 0.8;
/** Where it drags to when the guide names no goal. */
const UP = { x: 0, y: 200 };

/**
 * Points at a control whenever the player has not touched the screen for a while. It takes no touch from the game, and
 * is shown with a guide's id; whoever closes it has had the hint.
 */
export class WeakGuidePanel extends UIPanel<number> {
  static override readonly RES = new UIViewRes('WeakGuideView', 'Guide', UILayer.WeakGuideLayer);

  private readonly hand = this.node('hand');
  private readonly tips = this.addCom(GuideTipsCom.create(this.node('tips')));
  private script: AbsGuideAction | null = null;
  private idle = 0;
  private isTouched = false;
  /** What the hand points at. */
  private control: Node | null = null;

  static {
    ClassUtils.register('WeakGuidePanel', this);
  }

  protected override onDataChanged(id: number | null): void {
    this.drop();
    this.script = createGuide(id!);
    this.script.start(id!);
    this.script.on(GuideActionEvent.TargetChanged, this.onTargetChangedHandler, this);
    this.script.on(GuideActionEvent.Complete, this.closeSelf, this);
    this.isTouched = false;
    this.resetDelayTime();
  }

  protected override onClose(): void {
    if (this.script?.guide) PlayerMrg.ins.guideComplete(this.script.guide.id);
    this.drop();
  }

  private drop(): void {
    this.script?.targetOff(this);
    this.script = null;
  }

  private onTargetChangedHandler(target: GuideTarget): void {
    if (!target) this.resetDelayTime();
  }

  protected override onTouchEvenHandler({ type }: SceneTouch): void {
    ComUtils.setSwallowTouches(this.view, false);
    this.isTouched = type === TouchType.Start || type === TouchType.Move;
    this.resetDelayTime();
  }

  private resetDelayTime(): void {
    this.idle = IDLE;
    this.control = null;
    this.hand.active = false;
    this.tips.active = false;
  }

  protected override onUpdate(dt: number): void {
    const { script } = this;
    if (this.isTouched || !script?.isValid) return;
    script.update(dt);
    this.idle -= dt;
    const { target } = script;
    if (this.idle <= 0 && target instanceof Node && target !== this.control) this.pointAt(target);
  }

  private pointAt(control: Node): void {
    const { guide, staging } = this.script!;
    const { hand, view, tips } = this;
    this.control = control;
    const place = view.toLocal(control.toWorld());
    tips.setStep(guide!);
    tips.standBeside(place, control, guide!.site);
    stopTweens(hand);
    hand.active = true;
    hand.position = place;
    hand.opacity = 0;
    if (guide!.kind === GuideKind.Point) {
      const goal = staging.to
        ? view.toLocal(staging.to.view.toWorld())
        : { x: place.x + UP.x, y: place.y + UP.y };
      this.dragTo(goal);
    } else {
      hand.getComponent(ClipPlayer)!.play('GuideHand');
      glide(hand, FADE_TIME, { opacity: 255 });
    }
  }

  /** Repeated until something else is shown. */
  private dragTo({ x, y }: Vec2): void {
    const { hand } = this;
    const start = hand.position;
    const clips = hand.getComponent(ClipPlayer)!;
    clips.play('GuideHandStop');
    tween(hand)
      .to(Math.hypot(x - start.x, y - start.y) / SPEED, { x, y, opacity: 255 })
      .call(() => clips.play('GuideHandClick'))
      .delay(REST)
      .call(() => {
        hand.position = start;
        clips.play('GuideHandStop');
      })
      .repeat()
      .start();
  }
}
