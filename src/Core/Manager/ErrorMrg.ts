import { device } from '#engine/Device/Device';
import { TimeMrg } from './TimeMrg';

const PAUSE = 60_000;
const MAX_LENGTH = 500;

/** Reports unhandled script errors, each message at most once a minute. */
export class ErrorMrg {
  /** When each message may be reported again, in the server's time. */
  private static readonly pauses = new Map<string, number>();
  private static report: (text: string) => void = () => {};

  static init(report: (text: string) => void): void {
    ErrorMrg.report = report;
    device.page.onUncaughtError((message, stack) => ErrorMrg.logErr(message, stack));
  }

  static logErr(message: string, stack: string): void {
    const now = TimeMrg.serverTime;
    if ((ErrorMrg.pauses.get(message) ?? 0) > now) return;
    // Messages can contain ids, so the map would grow for ever.
    for (const [known, end] of ErrorMrg.pauses) if (end <= now) ErrorMrg.pauses.delete(known);
    ErrorMrg.pauses.set(message, now + PAUSE);

    const text = `${message}\n${stack}`;
    ErrorMrg.report(text.length > MAX_LENGTH ? `${text.slice(0, MAX_LENGTH)}...` : text);
  }
}
