import { SoundMrg } from '#core/Manager/SoundMrg';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { TouchType } from '#engine/Touch/SceneTouch';
import { ActionOpenCfg } from '../../../Config/ActionOpenCfg';
import type { FeatureId } from '../../../Config/Ids/FeatureId';

/** The question mark that tells the rules of a feature. */
export class RulesCom extends UIComponent {
  constructor(
    view: Node,
    private readonly title: string,
    private readonly feature: FeatureId,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchDetailsHandler, this);
  }

  private onTouchDetailsHandler(): void {
    SoundMrg.click();
    RuleTips.show(this.view, say(this.title), ActionOpenCfg.ins.getDesc(this.feature));
  }
}
