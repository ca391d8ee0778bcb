/*
 * Shows the guild's log in a popup. Opening the panel asks GangMrg for the log, and GangLogChange
 * then fills the rows from what the manager holds.
 */
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { GangLogItemCom } from './Com/GangLogItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangLogPanel: GangLogPanel;
  }
}

/** What has happened in the guild, the newest first. */
export class GangLogPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangLogView', 'Gang', UILayer.TopLayer1);

  private readonly entries = this.rows('root/list/view/content/Item', GangLogItemCom);

  static {
    ClassUtils.register('GangLogPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
    this.follow(GangMrg.ins, MrgEvent.GangLogChange, this.refresh);
    // A login that is answered while the panel listens asks again, since the log may have grown in
    // the meantime.
    this.follow(GameClient.ins, replyTo(Command.LoginResp), this.ask);
  }

  protected override onShow(): void {
    this.ask();
  }

  private ask(): void {
    GangMrg.ins.upLog();
  }

  private refresh(): void {
    // The rows keep the order of `logs`, as nothing is sorted here. A missing log gives an empty
    // list.
    this.entries.fill(GangMrg.ins.logs ?? []);
  }
}
