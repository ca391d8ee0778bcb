import { SoundMrg } from '#core/Manager/SoundMrg';
import { tween } from '#engine/Motion/Tween';
import { type Node, NodeEvent } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Alignment } from '#engine/Widgets/Alignment';
import { Button } from '#engine/Widgets/Button';
import { ButtonCom } from '../../Coms/Button/ButtonCom';

/** Seconds in which the bar folds or unfolds. */
const FOLD_TIME = 0.2;
const FOLDED_HEIGHT = 55;
/** Left free beneath the unfolded bar, which reaches down to its parent's middle. */
const MARGIN = 15;

/** A bar of icons that the player can fold away. Folded, it still shows whether something waits in it. */
export class SidebarIconCom extends ButtonCom {
  private readonly scrollView = this.node('scrollView');
  private readonly btnExpand = this.part(Button, 'btnExpand');
  private readonly btnShrink = this.part(Button, 'btnShrink');

  protected override onInit(): void {
    super.onInit();
    this.removeListenerTouch();
    this.btnExpand.node.on(TouchType.End, this.onTouchExpandHandler, this);
    this.btnShrink.node.on(TouchType.End, this.onTouchShrinkHandler, this);
  }

  protected override onShow(): void {
    this.view.parent!.on(NodeEvent.SizeChanged, this.fit, this);
    this.fit();
  }

  protected override onClose(): void {
    this.view.parent!.off(NodeEvent.SizeChanged, this.fit, this);
  }

  /** The window may have changed its height. */
  private fit(): void {
    this.getComponent(Alignment)?.updateAlignment();
    this.setExpand(this.isExpand());
  }

  private get fullHeight(): number {
    return Math.abs(this.view.y) - MARGIN;
  }

  /** The icons' parent. */
  get content(): Node {
    return this.node('scrollView/view/content');
  }

  isExpand(): boolean {
    return this.btnShrink.interactable;
  }

  private setExpand(isExpand: boolean): void {
    const { bar, list, opacity } = this.look(isExpand);
    this.view.height = bar;
    this.scrollView.height = list;
    this.scrollView.opacity = opacity;
    this.btnShrink.node.opacity = opacity;
    this.btnExpand.node.opacity = 255 - opacity;
    this.btnShrink.interactable = isExpand;
    this.btnExpand.interactable = !isExpand;
    // They lie over each other, so the hidden one must not take the touch.
    this.btnShrink.node.active = isExpand;
    this.btnExpand.node.active = !isExpand;
  }

  private look(isExpand: boolean) {
    const { fullHeight } = this;
    if (isExpand) return { bar: fullHeight, list: fullHeight, opacity: 255 };
    return { bar: FOLDED_HEIGHT, list: 0, opacity: 0 };
  }

  private onTouchExpandHandler(): void {
    if (this.btnExpand.interactable) this.fold(true);
  }

  private onTouchShrinkHandler(): void {
    if (this.btnShrink.interactable) this.fold(false);
  }

  private fold(isExpand: boolean): void {
    SoundMrg.click();
    this.btnShrink.node.active = true;
    this.btnExpand.node.active = true;
    const { bar, list, opacity } = this.look(isExpand);
    tween(this.scrollView).to(FOLD_TIME, { height: list, opacity }).start();
    tween(this.btnShrink.node).to(FOLD_TIME, { opacity }).start();
    tween(this.btnExpand.node)
      .to(FOLD_TIME, { opacity: 255 - opacity })
      .start();
    tween(this.view)
      .to(FOLD_TIME, { height: bar })
      .call(() => this.setExpand(isExpand))
      .start();
  }
}
