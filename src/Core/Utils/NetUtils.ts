import { device } from '#engine/Device/Device';
import { Logger } from '../Base/Logger';
import { StrUtils } from './StrUtils';
import { say } from './say';

/** The parsed reply, or null for an empty one; a failed request has an `errMsg` and no `status`. */
export type ReplyCallback = (reply: any) => void;

export class NetUtils {
  /** Sends a form and passes on the JSON reply. There is no time-out and no second attempt. */
  static POST(
    url: string,
    params: Readonly<Record<string, unknown>>,
    callback: ReplyCallback | null = null,
    target: unknown = null,
  ): void {
    const request = {
      method: 'POST',
      url,
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: StrUtils.formatHttpParams(params),
    } as const;
    device.http.request(request, ({ status, text }) => callback?.call(target, readReply(status, text)));
  }
}

function readReply(status: number, text: string): unknown {
  if (status < 200 || status > 399) return failure(status);
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    return failure(`${status}, no JSON`);
  }
}

function failure(reason: number | string) {
  Logger.debug(`请求失败-${reason}`);
  return { errCode: 0, errMsg: say('网络异常，请稍后再试') };
}
