import { UIComponent } from '#core/UI/UIComponent';
import type { Vec2 } from '#engine/Math/Vec2';
import { glide } from '#engine/Motion/glide';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Mask } from '#engine/Widgets/Mask';

/** Seconds in which the hole opens and the darkness changes. */
const TIME = 0.2;
const ELLIPSE = 2;

/**
 * The darkness over the screen, with a hole through which a control is seen and touched. What is touched elsewhere
 * stays without an answer.
 */
export class GuideCoverCom extends UIComponent {
  private readonly mask = this.part(Mask);
  private readonly black = this.node('black');

  protected override onInit(): void {
    this.removeListenerTouch();
    this.black.opacity = 0;
    this.black.on(TouchType.Start, this.onTouchEmptyHandler, this);
  }

  darken(opacity: number): void {
    glide(this.black, TIME, { opacity });
  }

  /** Opens the hole over a node of that size. */
  open(shape: number, width: number, height: number): void {
    this.shut();
    this.mask.shape = shape === ELLIPSE ? 'ellipse' : 'rect';
    glide(this.view, TIME, { width, height });
  }

  /** Lights what lies within some corners of the world. */
  light(corners: readonly Vec2[]): void {
    this.shut();
    this.mask.shape = 'polygon';
    this.mask.points = corners.flatMap(corner => {
      const { x, y } = this.view.toLocal(corner);
      return [x, y];
    });
  }

  shut(): void {
    glide(this.view, 0, { width: 0, height: 0 });
    this.view.setPosition(0, 0);
    this.mask.shape = 'rect';
  }

  private onTouchEmptyHandler(): void {}
}
