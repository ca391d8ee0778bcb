import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { replyTo } from '#core/Net/replyTo';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ChapterId } from '../../Config/Ids/ChapterId';
import { SceneMrg } from '../../Manager/SceneMrg';
import { ArenaMatchingItemCom } from './Com/ArenaMatchingItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaMatchingPanel: ArenaMatchingPanel;
  }
}

/** The rivals that the server proposes. It is shown with the player's grade. */
export class ArenaMatchingPanel extends UIPanel<number> {
  static override readonly RES = new UIViewRes('ArenaMatchingView', 'Arena', UILayer.TopLayer);

  private readonly rivals = this.node('root/layout').children.map((place, index) =>
    this.addCom(ArenaMatchingItemCom.create(place, index)),
  );

  static {
    ClassUtils.register('ArenaMatchingPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/bottom/btnExit');
    this.onClick('root/bottom/btnRefresh', this.match);
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.match);
    this.follow(GameClient.ins, replyTo(Command.ArenaMatchResp), this.onMatch);
    this.follow(GameClient.ins, replyTo(Command.ArenaSelectRivalResp), this.onRival);
  }

  protected override onShow(): void {
    SceneMrg.ins.prepare(ChapterCfg.ins.getData(ChapterId.Arena)!);
    this.match();
  }

  private match(): void {
    GameClient.ins.send(Command.ArenaMatchReq);
  }

  private onMatch({ l }: Replies[Command.ArenaMatchResp]): void {
    for (const [index, rival] of this.rivals.entries()) {
      if (l[index]) rival.setData(l[index], this.getData()!);
    }
  }

  private onRival(reply: Replies[Command.ArenaSelectRivalResp]): void {
    UIMrg.show('ArenaConfirmPanel', reply);
  }
}
