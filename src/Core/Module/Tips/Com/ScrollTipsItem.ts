import type { Node } from '#engine/Scene/Node';
import { RichText } from '#engine/Widgets/RichText';
import { UIComponent } from '../../../UI/UIComponent';

/** A text that scrolls through the marquee. */
export class ScrollTipsItem extends UIComponent {
  constructor(
    view: Node,
    private readonly text: string,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.removeListenerTouch();
    this.part(RichText).text = this.text;
  }
}
