/*
 * Splits one ranking from GangMrg between a podium and a scrolling list. Both are redrawn
 * together, on show and whenever GangRankChange comes, so they stem from the same ranking.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { GangMrg } from '../../Manager/GangMrg';
import { AbsGangRoomPanel } from './AbsGangRoomPanel';
import { GangRankItemCom } from './Com/Rank/GangRankItemCom';
import { GangRankStageCom } from './Com/Rank/GangRankStageCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangRankPanel: GangRankPanel;
  }
}

/** The guilds by what their members have contributed this week. */
export class GangRankPanel extends AbsGangRoomPanel {
  static override readonly RES = new UIViewRes('GangRankView', 'Gang', UILayer.TopLayer);

  private readonly podium = this.node('top/layout').children.map((_, index) =>
    this.addCom(GangRankStageCom.create(this.node(`top/layout/Item${index}`))),
  );
  private readonly others = this.rows('content/scrollView/view/content/RankItem', GangRankItemCom);

  static {
    ClassUtils.register('GangRankPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.follow(GangMrg.ins, MrgEvent.GangRankChange, this.onGangRankHandler);
  }

  protected override onShow(): void {
    this.onGangRankHandler();
  }

  /**
   * Does nothing until a ranking is there. With three podium nodes, ranks 0 to 2 go to the steps
   * and the list starts at index 3; with only two guilds the third step gets undefined and the
   * list is emptied.
   */
  private onGangRankHandler(): void {
    const { rank } = GangMrg.ins;
    if (!rank) return;
    for (const [index, step] of this.podium.entries()) step.setData(rank.ranks[index]);
    this.others.fill(rank.ranks.slice(this.podium.length));
  }
}
