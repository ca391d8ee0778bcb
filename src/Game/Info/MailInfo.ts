export enum MailState {
  Unread = 0,
  Read = 1,
  /** Its items were taken. */
  Taken = 2,
}

export interface MailInfo {
  id: number;
  /** The letter of the table mail; 0 for one that is written out. */
  sid: number;
  /** Title and text of one that is written out. */
  ti: string;
  ct: string;
  /** What the placeholders of the table's letter stand for. */
  pl: Record<string, string | number>;
  time: number;
  st: MailState;
  /** The items in it: id, count, id, count and so on. */
  ah: number[];
}
