import { device } from '#engine/Device/Device';
import { formatCmdName } from './Event/NetPacketData';

/** The log's line about a packet. Tokens are hidden, so that nobody can log in with them. */
export function trafficLine(isSent: boolean, cmd: number, stamp: number, body: unknown): string {
  const time = new Date(device.nature.now());
  const clock = [time.getHours(), time.getMinutes(), time.getSeconds()].map(value => pad(value, 2)).join(':');
  const direction = isSent ? '>>>前端：' : '<<<后台：';
  const text = JSON.stringify(body ?? {}, (key, value) => (key === 'token' ? '***' : value));
  return `${clock}.${pad(time.getMilliseconds(), 3)} ${direction}${formatCmdName(cmd)} stamp:${stamp} body:${text}`;
}

function pad(value: number, length: number): string {
  return String(value).padStart(length, '0');
}
