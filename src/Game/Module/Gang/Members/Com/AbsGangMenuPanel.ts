import { UIGlancePanel } from '#core/UI/UIGlancePanel';
import type { Vec2 } from '#engine/Math/Vec2';
import { type Node, NodeEvent } from '#engine/Scene/Node';

/** Seconds between two buttons. */
const STEP = 0.05;
const GAP = 10;
/** Between the menu and the screen's edge. */
const MARGIN = 12;

/** A menu that unrolls from where the player has touched, button by button. Any touch closes it. */
export abstract class AbsGangMenuPanel<Data> extends UIGlancePanel<Data> {
  protected readonly root = this.node('root');
  private readonly background = this.node('root/background');
  private readonly buttons = this.node('root/buttons').children;
  /** Where the buttons stand, from above. */
  private readonly slots = this.buttons.map(({ y }) => y);
  private shown: readonly Node[] = [];
  private time = 0;

  /** Shows the buttons of these names, its upper edge at a place of the view. */
  protected unroll(names: readonly string[], { x, y }: Readonly<{ x: number; y: number }>): void {
    this.shown = names.map(name => this.node(`root/buttons/${name}`));
    this.time = 0;
    for (const button of this.buttons) button.active = false;
    for (const [index, button] of this.shown.entries()) button.y = this.slots[index];
    this.root.height = this.fullHeight;
    this.root.setPosition(x, y);
    this.keepInside();
    this.view.on(NodeEvent.SizeChanged, this.keepInside, this);
    this.onUpdate(0);
  }

  private keepInside(): void {
    const { root, view } = this;
    root.setPosition(
      within(root.x, view.width, root.width / 2, root.width / 2),
      within(root.y, view.height, root.height, 0),
    );
  }

  protected override letsThrough(point: Vec2): boolean {
    return !this.root.worldBox().contains(point);
  }

  protected override onUpdate(dt: number): void {
    const duration = STEP * this.shown.length;
    if (this.time >= duration && dt > 0) return;
    this.time = Math.min(this.time + dt, duration);
    this.background.height = this.fullHeight * (this.time / duration);
    for (const [index, button] of this.shown.entries()) button.active = this.time >= STEP * index;
  }

  private get fullHeight(): number {
    return GAP + (this.buttons[0].height + GAP) * this.shown.length;
  }
}

/** Moves a place so that what reaches below and above it stays on the screen, whose middle is 0. */
function within(place: number, length: number, below: number, above: number): number {
  const edge = length / 2 - MARGIN;
  return Math.max(below - edge, Math.min(place, edge - above));
}
