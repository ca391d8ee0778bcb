/*
 * Lets the player page through the levels of one kind of recruit and see the chances at each.
 * Showing it with a new LotteryInfo loads the levels of that type and starts at the player's; the
 * arrows then move through the same list. All paging goes through browse, which fills the rows and
 * sets the arrows.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { LotteryData } from '../../Config/Item/LotteryData';
import { LotteryCfg } from '../../Config/LotteryCfg';
import type { LotteryInfo } from '../../Protocol/Store';
import { BoxProbabilityItemCom } from './Com/Recruit/BoxProbabilityItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BoxProbabilityPanel: BoxProbabilityPanel;
  }
}

/** What a recruit yields and how likely, at each of its levels. It opens at the player's own. */
export class BoxProbabilityPanel extends UIPopupPanel<LotteryInfo> {
  static override readonly RES = new UIViewRes('BoxProbabilityView', 'Store', UILayer.PopLayer);

  private readonly chances = this.rows('root/scroll/view/content/Item', BoxProbabilityItemCom);
  private info: LotteryInfo | null = null;
  private levels: readonly LotteryData[] = [];
  /**
   * A position in levels, from 0, and not the level itself.
   */
  private index = 0;

  static {
    ClassUtils.register('BoxProbabilityPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.onClick('root/layout/btnLeft', () => this.browse(this.index - 1));
    this.onClick('root/layout/btnRight', () => this.browse(this.index + 1));
  }

  /** Without a draw in between, the player finds the level that was looked at last. */
  protected override onShow(): void {
    const info = this.getData()!;
    // Compares the object and not its content, so a new LotteryInfo starts over even with equal
    // values.
    if (info === this.info) return;
    this.info = info;
    this.levels = LotteryCfg.ins.getDatasByType(info.lt) ?? [];
    // Searches by level, as positions and levels may differ: with levels 1, 2, 3 and lv 3 the
    // index is 2.
    this.browse(this.levels.findIndex(({ level }) => level === info.lv));
  }

  private browse(index: number): void {
    const row = this.levels[index];
    // Outside the list, including the -1 of a failed search, nothing changes and index stays
    // valid.
    if (!row) return;
    this.index = index;
    this.chances.fill(row.des);
    this.part(Label, 'root/layout/level/txtLevel').text = say('{n}级', { n: row.level });
    // At the first level the left arrow goes, at the last the right one; a single level shows
    // neither.
    this.node('root/layout/btnLeft').active = index > 0;
    this.node('root/layout/btnRight').active = index < this.levels.length - 1;
  }
}
