import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { ClipPlayer } from '#engine/Motion/ClipPlayer';
import { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { GuideKind } from '../../Config/Ids/GuideKind';
import type { GuideData } from '../../Config/Item/GuideData';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { DragCurveCom } from './Com/DragCurveCom';
import { GuideCoverCom } from './Com/GuideCoverCom';
import { GuideTipsCom } from './Com/GuideTipsCom';
import type { AbsGuideAction, GuideTarget } from './Guide/AbsGuideAction';
import { createGuide } from './Guide/createGuide';
import { GuideActionEvent } from './Guide/GuideActionEvent';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GuidePanel: GuidePanel;
  }
}

/** `type` of the rows of a guide that leaves every touch to the game. */
const PASSING = 2;

/** Seconds in which touches still count for the previous step, since many players tap twice. */
const UNRIPE = 0.3;
/** Seconds for which the screen stays dark while a control is awaited, and seconds after which the guide gives up. */
const PATIENCE = 1;
const LOST = 4;

/** How far the hand is to the right of the middle of its target. */
const HAND_X = 20;

/** Popups that cover the controls of guides, or that have to be answered first. */
const POPUPS = [
  UILayer.FuncLayer,
  UILayer.PopLayer,
  UILayer.TopLayer,
  UILayer.TopLayer1,
  UILayer.TopLayer2,
  UILayer.BuyVitLayer,
  UILayer.ItemInfoLayer,
];

/**
 * Leads through a guide, whose id it is shown with: darkens the screen but for the control that the player needs, and
 * shows with a hand and some words what to do.
 *
 * Nobody is ever locked in. The overlay makes way for popups, and the dark goes when a control does not come.
 */
export class GuidePanel extends UIPanel<number> {
  static override readonly RES = new UIViewRes('GuideView', 'Guide', UILayer.GuideLayer);

  private readonly cover = this.addCom(GuideCoverCom.create(this.node('mask')));
  private readonly curve = this.addCom(DragCurveCom.create(this.node('line')));
  private readonly tips = this.addCom(GuideTipsCom.create(this.node('tips')));
  private readonly hand = this.node('hand');
  /** Over everything: while it is there, no touch reaches the game. */
  private readonly hot = this.node('hot');

  private script: AbsGuideAction | null = null;
  /** What the guide points at now. */
  private control: Node | null = null;
  /** Seconds for which the current step has been shown. */
  private age = 0;
  /** Seconds for which a control has been awaited. */
  private waited = 0;
  private isDragging = false;

  static {
    ClassUtils.register('GuidePanel', this);
  }

  protected override onInit(): void {
    this.hot.on(TouchType.End, this.onTouchHotHandler, this);
  }

  protected override onShow(): void {
    this.startGuide(this.getData()!);
  }

  protected override onClose(): void {
    this.release();
    this.script?.targetOff(this);
    this.script = null;
  }

  private startGuide(id: number): void {
    const script = createGuide(id);
    this.script = script;
    this.waited = 0;
    script.on(GuideActionEvent.Complete, this.onCompleteHandler, this);
    script.on(GuideActionEvent.StepChanged, this.onStepChangedHandler, this);
    script.on(GuideActionEvent.TargetChanged, this.onTargetChangedHandler, this);
    script.start(id);
    // Only guides of this kind listen to touches on the whole screen.
    this.removeListenerTouch();
    if (this.isPassing) this.addListenerTouch();
  }

  private get isPassing(): boolean {
    return this.script?.guide?.type === PASSING;
  }

  private get kind(): number {
    return this.script?.guide?.kind ?? GuideKind.Wait;
  }

  // Events of the script

  private onCompleteHandler(id: number): void {
    PlayerMrg.ins.guideComplete(id);
    this.closeSelf();
  }

  private onStepChangedHandler(step: GuideData): void {
    this.tips.setStep(step);
    this.cover.darken(step.opacity);
  }

  private onTargetChangedHandler(target: GuideTarget): void {
    this.release();
    this.age = 0;
    const { draws } = this.script!.staging;
    if (target instanceof Node) this.take(target);
    else if (draws) this.cover.light(draws);
  }

  private take(control: Node): void {
    const { guide, staging } = this.script!;
    this.control = control;
    for (const type of Object.values(TouchType)) control.on(type, this.onTouchTargetHandler, this);
    this.cover.open(
      guide!.shape,
      control.width + staging.augmentWidth,
      control.height + staging.augmentHeight,
    );
    this.curve.restart();
    this.hand.getComponent(ClipPlayer)!.play(guide!.kind === GuideKind.Tap ? 'GuideHand' : 'GuideHandStop');
  }

  private release(): void {
    const { control } = this;
    this.control = null;
    this.isDragging = false;
    this.cover.shut();
    for (const type of Object.values(TouchType)) control?.off(type, this.onTouchTargetHandler, this);
  }

  // Touches

  next(): void {
    this.script?.next();
    // The next step finds its control before another touch can come.
    this.onUpdate(0);
  }

  private onTouchHotHandler(): void {
    if (this.kind === GuideKind.Look && this.age > UNRIPE) this.next();
  }

  private onTouchTargetHandler({ type }: SceneTouch): void {
    const isOver = type === TouchType.End || type === TouchType.Cancel;
    if (this.kind === GuideKind.Drag) {
      // A tower is taken by the cell beneath it. What lies beneath a pet's skill would scroll the field.
      if (!this.isPassing) ComUtils.setSwallowTouches(this.control!, isOver);
      this.isDragging = !isOver;
      this.curve.restart();
    } else if (this.kind === GuideKind.Tap && type === TouchType.End) {
      this.next();
    }
  }

  /** Of a guide that leaves them to the game. */
  protected override onTouchEvenHandler({ type }: SceneTouch): void {
    if (type === TouchType.Start) ComUtils.setSwallowTouches(this.view, false);
    else if (type !== TouchType.Move) this.next();
  }

  // Every frame

  protected override onUpdate(dt: number): void {
    const { script } = this;
    script?.update(dt);
    if (!this.script?.isValid) return;
    if (this.control && !UIMrg.root.isAncestorOf(this.control)) this.script.setTarget(this.script);
    this.view.active = !this.script.staging.hide && !this.isCovered;
    if (this.view.active) this.draw(dt);
  }

  private get isCovered(): boolean {
    const { control } = this;
    return UIMrg.panelsOn(POPUPS).some(({ view }) => !control || !view.isAncestorOf(control));
  }

  private draw(dt: number): void {
    const { script, control, kind } = this;
    const isAwaited = script!.target !== null && !control?.live;
    this.age += dt;
    if (!isAwaited) this.waited = 0;
    const isDark = !this.isPassing && this.waited < PATIENCE;
    const isOpen = control !== null && kind >= GuideKind.Tap && this.age > UNRIPE;
    this.cover.active = isDark;
    this.hot.active = isDark && !isOpen;
    this.curve.active = control !== null && kind === GuideKind.Drag;
    this.hand.active = control !== null && kind >= GuideKind.Tap && !this.isDragging;
    if (control) this.stayWith(control, dt);
    if (isAwaited) this.wait(dt);
    else this.speak();
  }

  private wait(dt: number): void {
    this.waited += dt;
    if (this.waited < LOST) return;
    this.waited = PATIENCE;
    this.script!.onLost();
  }

  /** Controls can move, and so can the goals of drags. */
  private stayWith(control: Node, dt: number): void {
    const { to, toOffset } = this.script!.staging;
    const place = this.placeOf(control);
    this.cover.view.position = place;
    this.hand.position = { x: place.x + HAND_X, y: place.y };
    if (this.kind !== GuideKind.Drag || !to) return;
    this.curve.draw(place, this.placeOf(to.view, toOffset));
    this.hand.position = this.curve.run(dt);
  }

  private speak(): void {
    const { control, tips } = this;
    const { staging, guide } = this.script!;
    if (control && guide!.site > 0) tips.standBeside(this.placeOf(control), control, guide!.site);
    else tips.standOver(staging.location);
  }

  private placeOf(node: Node, point?: Vec2): Vec2 {
    return this.view.toLocal(node.toWorld(point));
  }
}
