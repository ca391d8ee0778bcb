import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { replyTo } from '#core/Net/replyTo';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { GangBossRankItemCom } from './Com/GangBossRankItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangBossRankPanel: GangBossRankPanel;
  }
}

const LIST = 'root/rank/scrollView';

/** The guild's hunters by the harm that they have done to the boss today. */
export class GangBossRankPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangBossRankView', 'Gang', UILayer.TopLayer1);

  private readonly hunters = this.rows(`${LIST}/view/content/Item`, GangBossRankItemCom);
  private readonly self = this.addCom(GangBossRankItemCom.create(this.node('root/rank/self')));

  static {
    ClassUtils.register('GangBossRankPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(GameClient.ins, replyTo(Command.GangBossRankResp), this.onRank);
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.ask);
    // Also told when a new day begins, which forgets all harm.
    this.follow(GangMrg.ins, MrgEvent.GangInfoChange, this.ask);
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
  }

  protected override onShow(): void {
    this.ask();
  }

  private ask(): void {
    GameClient.ins.send(Command.GangBossRankReq);
  }

  private onRank({ ranks }: Replies[Command.GangBossRankResp]): void {
    this.hunters.fill(ranks);
    this.self.setData(ranks.find(({ rid }) => rid === PlayerMrg.ins.rid));
    this.node('root/rank/empty').active = ranks.length === 0;
  }
}
