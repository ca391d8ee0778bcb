import { SoundMrg } from '#core/Manager/SoundMrg';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { ActionOpenCfg } from '../../../Config/ActionOpenCfg';
import type { FeatureId } from '../../../Config/Ids/FeatureId';

/** The question mark that tells rules: those of a feature, or its own, line by line. */
export class RulesCom extends UIComponent {
  constructor(
    view: Node,
    private readonly title: string,
    private readonly rules: FeatureId | readonly string[],
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchDetailsHandler, this);
  }

  private onTouchDetailsHandler(): void {
    SoundMrg.click();
    const { rules } = this;
    const text =
      typeof rules === 'number' ? ActionOpenCfg.ins.getDesc(rules) : rules.map(rule => say(rule)).join('\n');
    RuleTips.show(this.view, say(this.title), text);
  }
}
