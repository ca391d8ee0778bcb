/*
 * Draws one straight piece of a path with a single sprite whose texture is repeated and shifted,
 * so its arrows run while the node stays put.
 */
import { UIComponent } from '#core/UI/UIComponent';
import type { Vec2 } from '#engine/Math/Vec2';
import type { Node } from '#engine/Scene/Node';
import { Sprite } from '#engine/Widgets/Sprite';

/** Length of one arrow. */
const LENGTH = 16;

/** A straight row of arrows. */
export class PathLineItemCom extends UIComponent {
  private sprite: Sprite | null = null;

  constructor(
    view: Node,
    readonly team: number,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    this.sprite = this.getComponent(Sprite);
  }

  /**
   * A length of 80 gives 5 for both scale and tiling, so the arrows repeat instead of stretching.
   */
  setWidth(length: number): void {
    this.view.scaleX = length / LENGTH;
    if (this.sprite) this.sprite.tilingX = length / LENGTH;
  }

  setUV({ x, y }: Vec2): void {
    if (!this.sprite) return;
    this.sprite.offsetX = x;
    this.sprite.offsetY = y;
  }
}
