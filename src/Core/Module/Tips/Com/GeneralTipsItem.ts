import { tween } from '#engine/Motion/Tween';
import { RichText } from '#engine/Widgets/RichText';
import { UIComponent } from '../../../UI/UIComponent';

/** The part of the band that is dark enough to read on. */
const ROOM = 570;

/** A toast: it rises into view, stays for a second, and rises out of view. */
export class GeneralTipsItem extends UIComponent {
  protected override onInit(): void {
    this.removeListenerTouch();
    this.rise();
  }

  setTips(text: string): void {
    const txtTips = this.part(RichText, 'root/txtTips');
    txtTips.text = `<b>${text}</b>`;
    const { node } = txtTips;
    node.scale = Math.min(1, ROOM / node.width);
  }

  /** Started only once: while a dialog hides the toasts they pause, and then they go on. */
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
