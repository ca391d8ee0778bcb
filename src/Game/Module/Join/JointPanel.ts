import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { NodeEvent } from '#engine/Scene/Node';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { DailyTokenCom } from './Com/DailyTokenCom';
import { JointItemCom } from './Com/JointItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    JointPanel: JointPanel;
  }
}

/** Free space before the first card, and once more behind the last one. */
const MARGIN = 10;

/** The chapters for two players, each a card, and the token of the day that opens them. */
export class JointPanel extends UIPanel {
  static override readonly RES = new UIViewRes('JointView', 'Joint', UILayer.PopLayer);
  /** Between two cards. */
  static readonly SPACING = 20;

  private readonly scroll = this.part(ScrollView, 'scrollView');
  private readonly list = this.rows('scrollView/view/content/ItemCom', JointItemCom);

  static {
    ClassUtils.register('JointPanel', this);
  }

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.addCom(DailyTokenCom.create(this.node('shangdiantu/btnToken')));
    this.list.fill(ChapterCfg.ins.teams);
    this.list.place(JointPanel.SPACING, MARGIN);
    this.scroll.node.on(ScrollView.Scrolling, this.hideFarCards, this);
    this.node('scrollView/view').on(NodeEvent.SizeChanged, this.hideFarCards, this);
    this.closeBy('bottom/btnExit');
  }

  protected override onShow(): void {
    this.scrollToLastOpen();
    this.hideFarCards();
  }

  private scrollToLastOpen(): void {
    const index = this.list.items.findLastIndex(({ isOpen }) => isOpen);
    const hidden = this.node('scrollView/view/content').height - this.scroll.node.height;
    if (index < 0 || hidden <= 0) return;
    const above = index * (this.list.items[index].view.height + JointPanel.SPACING);
    this.scroll.scrollToVertical(1 - above / hidden);
  }

  private hideFarCards(): void {
    this.list.hideFar(this.scroll.node);
  }
}
