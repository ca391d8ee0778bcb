import { tween } from '#engine/Motion/Tween';
import { RichText } from '#engine/Widgets/RichText';
import { UIComponent } from '../../../UI/UIComponent';

/** One toast: it rises in, stays a second, rises on and is gone. */
export class GeneralTipsItem extends UIComponent {
  protected override onInit(): void {
    this.removeListenerTouch();
    this.rise();
  }

  setTips(text: string): void {
    this.part(RichText, 'root/txtTips').text = `<b>${text}</b>`;
  }

  /** Begun once: while a dialog hides the toasts, they stand still, and then go on. */
  private rise(): void {
    const root = this.node('root');
    root.scaleY = 1;
    root.opacity = 0;
    root.y = -50;
    tween(root)
      .to(0.2, { opacity: 255, y: 0 })
      .delay(1)
      .to(0.2, { opacity: 0, y: 50 })
      .call(() => this.removeByParent())
      .start();
  }
}
