import { AbsObject } from '#core/Base/AbsObject';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { type MailChange, type MailInfo, MailState } from '../Protocol/Mail';
import { MrgEvent } from './Event/MrgEvent';

/** The player's mailbox. */
export class MailMrg extends AbsObject {
  private static _ins: MailMrg | null = null;

  private mails: MailInfo[] | null = null;
  private redDot: boolean | null = null;

  static get ins(): MailMrg {
    return (MailMrg._ins ??= new MailMrg());
  }

  init(): void {
    GameClient.ins.onNetCmd(Command.NewMailNotifyResp, this.onNewMail, this);
    GameClient.ins.onNetCmd(Command.MailListResp, this.onList, this);
    GameClient.ins.send(Command.MailListReq);
  }

  /** The newest first; null until the server has sent them. */
  get list(): readonly MailInfo[] | null {
    return this.mails;
  }

  get redDotState(): boolean {
    return this.redDot ?? false;
  }

  // Requests. Each listens for one reply.

  openMail({ id, st }: MailInfo): void {
    if (st !== MailState.Unread) return;
    GameClient.ins.onNetCmd(Command.OpenMailResp, this.onOpen, this);
    GameClient.ins.send(Command.OpenMailReq, { id });
  }

  /** Takes the items of a mail. */
  extract(mailId: number): void {
    GameClient.ins.onNetCmd(Command.ExtractAttachResp, this.onExtract, this);
    GameClient.ins.send(Command.ExtractAttachReq, { id: mailId });
  }

  extractAll(): void {
    GameClient.ins.onNetCmd(Command.ExtractAllhResp, this.onExtractAll, this);
    GameClient.ins.send(Command.ExtractAllhReq);
  }

  /** The server decides which mails can be deleted. */
  deleteAll(): void {
    GameClient.ins.onNetCmd(Command.DelMailResp, this.onDelete, this);
    GameClient.ins.send(Command.DelMailReq);
  }

  // Packets of the server

  private onNewMail({ mail }: Replies[Command.NewMailNotifyResp]): void {
    this.setMails([mail, ...(this.mails ?? [])]);
  }

  private onList({ l }: Replies[Command.MailListResp]): void {
    this.setMails([...l]);
  }

  private onOpen({ info }: Replies[Command.OpenMailResp]): void {
    GameClient.ins.offNetCmd(Command.OpenMailResp, this.onOpen, this);
    this.change([info]);
  }

  private onExtract({ info }: Replies[Command.ExtractAttachResp]): void {
    GameClient.ins.offNetCmd(Command.ExtractAttachResp, this.onExtract, this);
    this.change([info]);
  }

  private onExtractAll({ list, items }: Replies[Command.ExtractAllhResp]): void {
    GameClient.ins.offNetCmd(Command.ExtractAllhResp, this.onExtractAll, this);
    this.change(list);
    if (items.length > 0) UIMrg.show('GainPanel', items);
  }

  private onDelete({ ids }: Replies[Command.DelMailResp]): void {
    GameClient.ins.offNetCmd(Command.DelMailResp, this.onDelete, this);
    const left = this.mails?.filter(({ id }) => !ids.includes(id));
    if (left && left.length < this.mails!.length) this.setMails(left);
  }

  /** Ignores unknown mails. */
  private change(changes: readonly MailChange[]): void {
    let isKnown = false;
    for (const { id, st } of changes) {
      const mail = this.mails?.find(mail => mail.id === id);
      if (!mail) continue;
      mail.st = st;
      isKnown = true;
    }
    if (isKnown) this.onMailChange();
  }

  private setMails(mails: MailInfo[]): void {
    this.mails = mails;
    this.onMailChange();
  }

  private onMailChange(): void {
    this.checkRedDot();
    this.emit(MrgEvent.MailChange);
  }

  checkRedDot(): void {
    const state = (this.mails ?? []).some(
      ({ st, ah }) => st === MailState.Unread || (st === MailState.Read && ah.length > 0),
    );
    if (state === this.redDot) return;
    this.redDot = state;
    this.emit(MrgEvent.RedDotStateChange);
  }
}
