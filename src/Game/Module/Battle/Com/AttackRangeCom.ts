import { UIComponent } from '#core/UI/UIComponent';
import { Graphics } from '#engine/Draw/Graphics';
import { Color } from '#engine/Math/Color';

/** A circle that shows how far a tower or a skill reaches. */
export class AttackRangeCom extends UIComponent {
  private readonly graphics = this.getComponent(Graphics) ?? this.view.addComponent(Graphics);

  protected override onInit(): void {
    this.removeListenerTouch();
    this.setLineSize(5);
    this.setLineColor(Color.fromHex('#FB3B00'));
    this.setFillColor(Color.fromHex('#FB3B0060'));
  }

  // These count from the next circle on

  setLineSize(width: number): void {
    this.graphics.lineWidth = width;
  }

  setLineColor(color: Color): void {
    this.graphics.strokeColor = color;
  }

  setFillColor(color: Color): void {
    this.graphics.fillColor = color;
  }

  setRange(radius: number): void {
    this.graphics.clear();
    this.graphics.circle(0, 0, radius);
    this.graphics.fill();
    this.graphics.stroke();
  }
}
