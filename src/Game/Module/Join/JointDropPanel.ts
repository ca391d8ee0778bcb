import { LangCfg } from '#core/Config/LangCfg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import type { ChapterData } from '../../Config/Item/ChapterData';
import { JointDropItemCom } from './Com/JointDropItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    JointDropPanel: JointDropPanel;
  }
}

const CHANCES = 202113;

/** How often a chapter for two drops equipment of each quality. */
export class JointDropPanel extends UIPopupPanel<ChapterData> {
  static override readonly RES = new UIViewRes('JointDropView', 'Joint', UILayer.TopLayer);

  private readonly list = this.rows('root/scroll/view/content/Item', JointDropItemCom);

  static {
    ClassUtils.register('JointDropPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
  }

  protected override onLang(): void {
    this.part(Label, 'root/title/txtTitle').text = LangCfg.ins.getContent(CHANCES);
  }

  protected override onShow(): void {
    this.list.fill(this.getData()?.proportion ?? []);
  }
}
