import { md5 } from './forms';

export interface EventRecord {
  name: string;
  time: number;
  data: Record<string, unknown>;
  /** The length of its message in characters. */
  size: number;
}

/** The maximum number of characters of all records. */
const MOST_KEPT = 1_000_000;

/** Receives the client's records of player actions, and answers whether clients should send them. */
export class EventLog {
  /** Whether clients should record at all. */
  isOn = true;
  /** The last ones. */
  readonly records: EventRecord[] = [];
  /** The size of all of them. */
  private kept = 0;

  constructor(private readonly clientKey: string) {}

  answer(name: string, form: Record<string, string>): object {
    return name === 'info' ? this.tellSwitch(form) : this.keep(name, form);
  }

  private tellSwitch({ gid = '', channel = '', sign }: Record<string, string>): object {
    if (sign !== md5((gid + channel + this.clientKey).toLowerCase())) return { status: 1 };
    return { status: 0, data: { log: this.isOn ? 1 : 0 } };
  }

  private keep(name: string, { ts = '', data = '', sign }: Record<string, string>): object {
    if (sign !== md5((ts + this.clientKey).toLowerCase())) return { status: 1 };
    const size = name.length + data.length;
    this.records.push({ name, time: Number(ts), data: JSON.parse(data), size });
    this.kept += size;
    while (this.kept > MOST_KEPT) this.kept -= this.records.shift()!.size;
    return { status: 0 };
  }
}
