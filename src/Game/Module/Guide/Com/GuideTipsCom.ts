import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import type { Vec2 } from '#engine/Math/Vec2';
import { glide } from '#engine/Motion/glide';
import type { Node } from '#engine/Scene/Node';
import { Stage } from '#engine/Scene/Stage';
import { RichText } from '#engine/Widgets/RichText';
import { GuideKind } from '../../../Config/Ids/GuideKind';
import type { GuideData } from '../../../Config/Item/GuideData';

/** Around the words. */
const PADDING = 30;
/** Between the bubble and what it speaks of: room for its tail. */
const GAP = 36;
/** The distance of the bubble from the edges of the window. */
const MARGIN = 12;
/** The herald looks over the upper edge of the bubble, at this distance from the right one. */
const HERALD = { height: 84, right: 90 };
/** The tail's middle beyond the bubble's edge, and its least distance from the bubble's corners. */
const TAIL = { reach: 8, corner: 46 };
const FADE_TIME = 0.2;

/** Where the bubble stands from the middle of its target, by `site` of the step's row, and how its tail is turned. */
const SITES = [
  { x: 0, y: 1, turn: 0 },
  { x: 0, y: 1, turn: 0 },
  { x: 0, y: -1, turn: 180 },
  { x: -1, y: 0, turn: 90 },
  { x: 1, y: 0, turn: -90 },
] as const;

/** What the king's herald says of a step, in a bubble. */
export class GuideTipsCom extends UIComponent {
  private readonly text = this.part(RichText, 'msg/txtLabel');
  private readonly msg = this.node('msg');
  private readonly herald = this.node('icons');
  private readonly tail = this.node('tail');
  private readonly arrows = this.node('arrows');
  private step: GuideData | null = null;

  protected override onInit(): void {
    this.removeListenerTouch();
  }

  protected override onLang(): void {
    this.text.text = `<b>${this.step?.tips ?? ''}</b>`;
    const { width, height } = this.text.node;
    for (const node of [this.view, this.msg]) node.setSize(width + 2 * PADDING, height + 2 * PADDING);
    this.arrows.setPosition(this.view.width / 2 - 36, 4 - this.view.height / 2);
    this.herald.setPosition(this.view.width / 2 - HERALD.right, (this.view.height + HERALD.height) / 2);
  }

  /** The bubble is hidden until it gets a place. */
  setStep(step: GuideData): void {
    this.step = step;
    this.active = false;
    this.arrows.active = step.kind === GuideKind.Look;
    this.onLang();
  }

  /** Over a place of the window. */
  standOver(place: Vec2): void {
    this.moveTo(place.x, place.y + this.view.height / 2);
    this.tail.active = false;
    this.herald.active = true;
  }

  /** On one side of what it speaks of: a node, with its middle at a place. */
  standBeside(place: Vec2, { width, height }: Node, site: number): void {
    const { view, tail } = this;
    const side = SITES[site];
    this.moveTo(
      place.x + side.x * ((width + view.width) / 2 + GAP),
      place.y + side.y * ((height + view.height) / 2 + GAP),
    );
    tail.active = true;
    tail.rotation = side.turn;
    tail.setPosition(
      tailOn(side.x, view.width, place.x - view.x),
      tailOn(side.y, view.height, place.y - view.y),
    );
    // There is no room for the herald if the bubble is below its target.
    this.herald.active = side.y >= 0;
  }

  /** The whole bubble stays in the window. */
  private moveTo(x: number, y: number): void {
    const { view } = this;
    const { width, height } = view.parent!;
    const right = (width - view.width) / 2 - MARGIN;
    const top = (height - view.height) / 2 - MARGIN;
    const free = top - HERALD.height - Stage.inset;
    view.setPosition(MathUtils.clamp(x, -right, right), MathUtils.clamp(y, -top, free));
    if (this.active || !this.step?.tips) return;
    this.active = true;
    view.opacity = 0;
    glide(view, FADE_TIME, { opacity: 255 });
  }
}

/** Where the tail stands along one axis: at the edge towards the target, or beside it as far as the bubble reaches. */
function tailOn(side: number, length: number, target: number): number {
  const most = length / 2 - TAIL.corner;
  return side === 0 ? MathUtils.clamp(target, -most, most) : -side * (length / 2 + TAIL.reach);
}
