import { UIGlancePanel } from '#core/UI/UIGlancePanel';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { ArenaOutputInfoVo } from './Vo/ArenaOutputInfoVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaOutputInfoPanel: ArenaOutputInfoPanel;
  }
}

/** Kept free at the sides of the window, and at its foot. */
const SIDE = 10;
const FOOT = 200;

/** Explains, beside a place of the ladder, how its wages are calculated. */
export class ArenaOutputInfoPanel extends UIGlancePanel<ArenaOutputInfoVo> {
  static override readonly RES = new UIViewRes('ArenaOutputInfoView', 'Arena', UILayer.TopLayer);

  static {
    ClassUtils.register('ArenaOutputInfoPanel', this);
  }

  protected override onShow(): void {
    const { target, output, incomePer } = this.getData()!;
    this.part(Label, 'root/layout/item0/txtValue').text = say('{n}仙玉/小时', { n: output });
    this.part(Label, 'root/layout/item1/txtValue').text = `${incomePer}%`;
    const root = this.node('root');
    const { width, height } = this.view;
    const { x, y: middle } = this.view.toLocal(target.toWorld());
    const y = middle - target.height / 2;
    const most = (width - root.width) / 2 - SIDE;
    const isLow = y - root.height < FOOT - height / 2;
    root.setPosition(MathUtils.clamp(x, -most, most), isLow ? middle + target.height / 2 + root.height : y);
  }
}
