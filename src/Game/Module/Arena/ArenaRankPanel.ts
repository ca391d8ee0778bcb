import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { TabsCom } from '../Coms/Button/TabsCom';
import { AbsArenaPopup } from './AbsArenaPopup';
import { ArenaRankAwardCom } from './Com/ArenaRankAwardCom';
import { ArenaRankCom } from './Com/ArenaRankCom';
import { ARENA_TABS } from './Vo/arenaTabs';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaRankPanel: ArenaRankPanel;
  }
}

const TITLES = ['竞技排行榜', '竞技奖励榜'];

/** The ladder, and what its ranks are rewarded with. */
export class ArenaRankPanel extends AbsArenaPopup {
  static override readonly RES = new UIViewRes('ArenaRankView', 'Arena', UILayer.TopLayer);

  private readonly ranking = this.addCom(ArenaRankCom.create(this.node('root/rank')));
  private readonly awards = this.addCom(ArenaRankAwardCom.create(this.node('root/award')));

  static {
    ClassUtils.register('ArenaRankPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    const tabs = this.addCom(TabsCom.create(this.node('root/layout'), 'ArenaRankPanel', ARENA_TABS));
    this.addHotRect(tabs);
    tabs.on(UIEvent.Selected, this.onTabHandler, this);
    this.onTabHandler(0);
    tabs.selectFirst();
  }

  protected override refresh(): void {
    const state = this.getData()!;
    this.ranking.setData(state);
    this.awards.setData(state);
  }

  private onTabHandler(index: number): void {
    this.ranking.active = index === 0;
    this.awards.active = index === 1;
    this.part(Label, 'root/title/txtTitle').text = say(TITLES[index]);
  }
}
