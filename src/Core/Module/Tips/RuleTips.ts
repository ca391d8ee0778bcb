import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { UIMrg } from '../../Manager/UIMrg';
import { UIGlancePanel } from '../../UI/UIGlancePanel';
import { UILayer } from '../../UI/UILayer';
import { UIViewRes } from '../../UI/UIViewRes';
import { ClassUtils } from '../../Utils/ClassUtils';
import { say } from '../../Utils/say';
import { RuleVo } from './RuleVo';

/** The distance between a control and its rules. */
const GAP = 10;

declare module '../../Manager/UIMrg' {
  interface Panels {
    RuleTips: RuleTips;
  }
}

/** Shows the rules of a feature below the button that was pressed; any touch closes it. */
export class RuleTips extends UIGlancePanel<RuleVo> {
  static override readonly RES = new UIViewRes('RuleTipsView', 'Tips', UILayer.RuleLayer);

  private readonly root = this.node('root');
  private readonly alignment = this.part(Alignment, 'root');
  private readonly txtTitle = this.part(Label, 'root/txtTitle');
  private readonly txtTips = this.part(RichText, 'root/txtTips');

  static {
    ClassUtils.register('RuleTips', this);
  }

  static show(target: Node | null, title: string, tips: string): void {
    UIMrg.show(RuleTips, RuleVo.set(target, title, tips));
  }

  protected override onInit(): void {
    this.root.scale = 0;
  }

  protected override onShow(): void {
    const vo = this.getData();
    if (!vo) return;
    tween(this.root).to(0.2, { scale: 1 }).start();
    this.txtTitle.text = vo.title || say('规则');
    this.txtTips.text = `<b>${vo.tips}</b>`;
    this.place(vo.target);
  }

  protected override onClose(): void {
    stopTweens(this.root);
    this.root.scale = 0;
  }

  private place(target: Node | null): void {
    this.alignment.enabled = target === null;
    if (target) {
      const origin = this.view.toLocal(target.toWorld());
      this.root.y = origin.y - (target.height * target.scaleY) / 2 - GAP;
    } else {
      Object.assign(this.alignment, { centerX: 0, centerY: 0 });
      this.alignment.updateAlignment();
    }
  }
}
