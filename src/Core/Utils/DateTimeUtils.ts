import { LangCfg } from '../Config/LangCfg';
import { TimeMrg } from '../Manager/TimeMrg';
import { StrUtils } from './StrUtils';
import { say } from './say';

/** The texts for spans of time; the language decides their order and words. */
const Text = {
  DaysToSeconds: 1035,
  Minutes: 1036,
  Hours: 1037,
  Days: 1038,
  DaysToMinutes: 1041,
} as const;

/** Times are milliseconds since the epoch, spans are milliseconds, calendar fields are the device's. */
export class DateTimeUtils {
  static readonly Second2Millisecond = 1000;
  static readonly Minute2Millisecond = 60_000;
  static readonly Hour2Millisecond = 3_600_000;
  static readonly Day2Millisecond = 86_400_000;

  // Spans

  /** A remaining time as "mm:ss"; as "hh:mm:ss" in mode 3; from days to seconds in words in mode 4. */
  static formatCountdown(span: number, mode = 2): string {
    const total = Math.round(Math.max(0, span) / 1000);
    const seconds = total % 60;
    const minutes = Math.floor(total / 60);
    const hours = Math.floor(minutes / 60);
    if (mode === 3) return [hours, minutes % 60, seconds].map(twoDigits).join(':');
    if (mode !== 4) return [minutes, seconds].map(twoDigits).join(':');
    const days = Math.floor(hours / 24);
    return LangCfg.ins.getContent(Text.DaysToSeconds, {
      d: twoDigits(days),
      h: twoDigits(hours % 24),
      m: twoDigits(minutes % 60),
      s: twoDigits(seconds),
    });
  }

  /** How long ago something was, in its largest unit. */
  static convert1(span: number): string {
    const minutes = span / DateTimeUtils.Minute2Millisecond;
    if (minutes < 60) return LangCfg.ins.getContent(Text.Minutes, { n: Math.max(1, Math.floor(minutes)) });
    if (minutes < 1440) return LangCfg.ins.getContent(Text.Hours, { n: Math.floor(minutes / 60) });
    return LangCfg.ins.getContent(Text.Days, { n: Math.floor(minutes / 1440) });
  }

  /** Days, hours, minutes and seconds in words. */
  static convert2(span: number): string {
    const { d, h, rest } = daysAndHours(span);
    const m = Math.floor(rest / 60);
    return LangCfg.ins.getContent(Text.DaysToSeconds, { d, h, m, s: Math.floor(rest - m * 60) });
  }

  /** Days, hours and minutes in words. */
  static convert3(span: number): string {
    const { d, h, rest } = daysAndHours(span);
    return LangCfg.ins.getContent(Text.DaysToMinutes, { d, h, m: Math.round(rest / 60) });
  }

  // Stamps

  /** Date and time: with Chinese units, with slashes in style 1, with slashes and units in style 2. */
  static formatTime(time: number, style = 0): string {
    const [year, month, day, hour, minute, second] = fields(time);
    if (style === 1) return `${year}/${month}/${day} ${hour}:${minute}:${second}`;
    if (style === 2)
      return say('{date}天{hour}时{minute}分', { date: `${year}/${month}/${day}`, hour, minute });
    return say('{year}年{month}月{day}日 {time}', { year, month, day, time: `${hour}:${minute}:${second}` });
  }

  /** Date and time to the minute. */
  static getYMD(time: number): string {
    const [year, month, day, hour, minute] = fields(time);
    return `${year}/${month}/${day} ${hour}:${minute}`;
  }

  // Days

  /** The next midnight. Days on which clocks change are shorter or longer than others. */
  static getNextDayZero(time: number): number {
    return new Date(time).setHours(24, 0, 0, 0);
  }

  /** Whether a time is on the server's current day; 0 stands for never. */
  static isCurrentDay(time: number): boolean {
    return time !== 0 && dayStart(time) === dayStart(TimeMrg.serverTime);
  }

  /** Whether a time is on an earlier day than the server's current one. */
  static checkLastDay(time: number): boolean {
    return dayStart(time) < dayStart(TimeMrg.serverTime);
  }
}

/** Whole days and hours of a span, and the rest in seconds with their fraction. */
function daysAndHours(span: number) {
  const seconds = span / 1000;
  const d = Math.floor(seconds / 86_400);
  const h = Math.floor((seconds - d * 86_400) / 3600);
  return { d, h, rest: seconds - d * 86_400 - h * 3600 };
}

function dayStart(time: number): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

/** Year, month, day, hour, minute and second, each with two digits at least. */
function fields(time: number): string[] {
  const date = new Date(time);
  return [
    date.getFullYear(),
    date.getMonth() + 1,
    date.getDate(),
    date.getHours(),
    date.getMinutes(),
    date.getSeconds(),
  ].map(twoDigits);
}

function twoDigits(value: number): string {
  return StrUtils.toString(value, 10, 2);
}
