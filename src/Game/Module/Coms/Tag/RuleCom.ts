/*
 * Keeps a bubble at scale zero until it is activated, then grows it within 0.2 seconds;
 * deactivating takes it back to zero with no time given. A touch that starts inside the view
 * closes it at once, any other one when it ends.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { glide } from '#engine/Motion/glide';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';

/** A bubble with rules, which grows when it is activated and vanishes with any touch. */
export class RuleCom extends UIComponent {
  private readonly rule = this.node('rule');

  protected override onInit(): void {
    this.rule.scale = 0;
  }

  setTitle(text: string): void {
    this.part(Label, 'rule/txtTitle').text = text;
  }

  setRule(text: string): void {
    this.part(RichText, 'rule/txtRule').text = `<b>${text}</b>`;
  }

  protected override onActive(value: boolean): void {
    glide(this.rule, value ? 0.2 : 0, { scale: value ? 1 : 0 });
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.Start) {
      const isInside = this.view.worldBox().contains(event.location);
      // Decided anew at each start: off for a touch inside the view, on for one outside.
      ComUtils.setSwallowTouches(this.view, !isInside);
      if (isInside) this.active = false;
    } else if (event.type === TouchType.End) {
      this.active = false;
    }
  }
}
