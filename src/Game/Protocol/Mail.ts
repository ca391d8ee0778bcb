import type { Command } from '#core/Net/Command';
import type { ItemAmount } from '../Info/ItemAmount';

export enum MailState {
  Unread = 0,
  Read = 1,
  /** Its items were taken. */
  Taken = 2,
}

export interface MailInfo {
  id: number;
  /** The row of the table "mail"; 0 for a mail with its own text. */
  sid: number;
  /** Title and text of a mail with its own text. */
  ti: string;
  ct: string;
  /** The values of the placeholders in the table's text. */
  pl: Record<string, string | number>;
  time: number;
  st: MailState;
  /** The items in it: id, count, id, count and so on. */
  ah: number[];
}

/** How a mail has changed. */
export type MailChange = Pick<MailInfo, 'id' | 'st'>;

declare module '#core/Net/Protocol' {
  interface Requests {
    [Command.MailListReq]: Nothing;
    [Command.OpenMailReq]: { id: number };
    [Command.ExtractAttachReq]: { id: number };
    [Command.ExtractAllhReq]: Nothing;
    [Command.DelMailReq]: Nothing;
  }

  interface Replies {
    [Command.NewMailNotifyResp]: { mail: MailInfo };
    [Command.MailListResp]: { l: MailInfo[] };
    [Command.OpenMailResp]: { info: MailChange };
    [Command.ExtractAttachResp]: { info: MailChange };
    [Command.ExtractAllhResp]: { list: MailChange[]; items: ItemAmount };
    [Command.DelMailResp]: { ids: number[] };
  }
}
