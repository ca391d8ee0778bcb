import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { replyTo } from '#core/Net/replyTo';
import { UIComponent } from '#core/UI/UIComponent';
import type { ArenaState } from '../../../Protocol/Arena';
import { fillPlaces } from '../Vo/emptyPlace';
import { ArenaRankItemCom } from './ArenaRankItemCom';
import { ArenaSelfRankItemCom } from './ArenaSelfRankItemCom';

const LEAST_ROWS = 10;

/** The ladder from its top, asked for at each opening, and the player's own place below it. */
export class ArenaRankCom extends UIComponent {
  private readonly list = this.rows('scrollView/view/content/Item', ArenaRankItemCom);
  private readonly self = this.addCom(ArenaSelfRankItemCom.create(this.node('self')));

  protected override onInit(): void {
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.ask);
    this.follow(GameClient.ins, replyTo(Command.ArenaRankResp), this.onRank);
  }

  protected override onShow(): void {
    this.ask();
  }

  /** Repeated after a lost connection, since the answer may have been lost, too. */
  private ask(): void {
    GameClient.ins.send(Command.ArenaRankReq);
  }

  protected override onClose(): void {
    this.list.fill([]);
  }

  setData(state: ArenaState): void {
    this.self.setData(state);
  }

  private onRank({ l }: Replies[Command.ArenaRankResp]): void {
    this.list.fill(fillPlaces(l, LEAST_ROWS));
  }
}
