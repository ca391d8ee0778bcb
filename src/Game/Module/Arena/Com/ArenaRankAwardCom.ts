import { TimeMrg } from '#core/Manager/TimeMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { Label } from '#engine/Widgets/Label';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ArenaRankCfg } from '../../../Config/ArenaRankCfg';
import type { ArenaState } from '../../../Protocol/Arena';
import { TabsCom } from '../../Coms/Button/TabsCom';
import { ARENA_TABS } from '../Vo/arenaTabs';
import { itemsOf, RankAwardKind } from '../Vo/RankAwardVo';
import { ArenaRankAwardItemCom } from './ArenaRankAwardItemCom';
import { ArenaSelfRankAwardItemCom } from './ArenaSelfRankAwardItemCom';

/** Seconds until a new list has its height. */
const SETTLE_TIME = 0.02;

/** The rewards for ranks, of the day and of the season, and the time until they come. */
export class ArenaRankAwardCom extends UIComponent {
  private kind = RankAwardKind.Day;
  private state: ArenaState | null = null;

  private readonly list = this.rows('scrollView/view/content/Item', ArenaRankAwardItemCom);
  private readonly self = this.addCom(ArenaSelfRankAwardItemCom.create(this.node('self')));
  private readonly tabs = this.addCom(TabsCom.create(this.node('tabs'), 'ArenaRankAwardCom', ARENA_TABS));

  protected override onInit(): void {
    this.tabs.on(UIEvent.Selected, this.onTabHandler, this);
    this.tabs.selectFirst();
  }

  setData(state: ArenaState): void {
    this.state = state;
    this.showSelf();
  }

  protected override onUpdate(): void {
    if (!this.state) return;
    const now = TimeMrg.serverTime;
    this.part(Label, 'time/txtTime').text =
      this.kind === RankAwardKind.Day
        ? DateTimeUtils.formatCountdown(DateTimeUtils.getNextDayZero(now) - now, 3)
        : DateTimeUtils.convert2(Math.max(0, this.state.et - now));
  }

  private onTabHandler(kind: RankAwardKind): void {
    this.kind = kind;
    const bands = ArenaRankCfg.ins.list.map(row => ({ kind, row }));
    this.list.fill(bands.filter(band => itemsOf(band).length > 0));
    this.showSelf();
    this.delayCall(SETTLE_TIME, this.scrollToTop);
  }

  private showSelf(): void {
    if (!this.state) return;
    const { rank } = this.state;
    const row = ArenaRankCfg.ins.list.find(({ rank: [first, last] }) => first <= rank && rank <= last);
    this.self.setData(row ? { kind: this.kind, row } : null);
  }

  private scrollToTop(): void {
    this.part(ScrollView, 'scrollView').scrollToTop();
  }
}
