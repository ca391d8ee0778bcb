/*
 * Pins down the results of the small helpers for random numbers, numbers, angles, texts, Base64,
 * dates and form posts. Most tests are tables of inputs and exact outputs, including the edges
 * where a helper rounds, cuts or falls back. Where chance, time, language texts or the network
 * matter, the headless device or a mock supplies them, so the results can be foretold.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { ArrayUtils } from '#core/Utils/ArrayUtils';
import { Base64 } from '#core/Utils/Base64';
import { DateTimeUtils } from '#core/Utils/DateTimeUtils';
import { MathUtils } from '#core/Utils/MathUtils';
import { NetUtils } from '#core/Utils/NetUtils';
import { StrUtils } from '#core/Utils/StrUtils';
import { type Headless, installHeadless } from '#kit/headless';

let device: Headless;

beforeEach(() => {
  device = installHeadless();
});

/** The frequency of each result in per cent, for evenly distributed random numbers. */
function shares(draw: () => unknown): Record<string, number> {
  const counts: Record<string, number> = {};
  const total = 12_000;
  for (let i = 0; i < total; i++) {
    // Replaces chance by the middles of 12,000 equal steps from 0 to 1. The shares are exact only
    // for helpers that draw one number per result.
    device.random = () => (i + 0.5) / total;
    const result = String(draw());
    counts[result] = (counts[result] ?? 0) + 100 / total;
  }
  return Object.fromEntries(Object.entries(counts).map(([key, share]) => [key, Math.round(share)]));
}

test('random numbers give the ends of their range half the chance', () => {
  // This is what rounding gives: 1 + 2r becomes 1 for r below 0.25, 3 from 0.75 on, and 2 for the
  // half between.
  expect(shares(() => MathUtils.randomInt(1, 3))).toEqual({ 1: 25, 2: 50, 3: 25 });
  // A single argument is the upper end, and the range starts at 0.
  expect(shares(() => MathUtils.randomInt(2))).toEqual({ 0: 25, 1: 50, 2: 25 });
  expect(shares(() => MathUtils.randomInt(-2.5, -0.5))).toEqual({ '-2': 50, '-1': 50 });
  expect(shares(() => MathUtils.randomAverage(['a', 'b', 'c']))).toEqual({ a: 25, b: 50, c: 25 });
  // Not 25 and 75: the shares fit a whole number drawn from 1 to 4, where the 1 at the end has
  // half the chance of an inner number, one sixth.
  expect(shares(() => MathUtils.weightsRandom([1, 3]))).toEqual({ 0: 17, 1: 83 });
  expect(shares(() => MathUtils.weightsRandom([0, 3]))).toEqual({ 1: 100 });
  // Without any weight the first index is returned, as it is for an empty list.
  expect(shares(() => MathUtils.weightsRandom([0, 0]))).toEqual({ 0: 100 });
  expect([MathUtils.randomAverage([]), MathUtils.weightsRandom([])]).toEqual([null, 0]);
});

test('shuffling gives every order the same chance', () => {
  const counts: Record<string, number> = {};
  for (let i = 0; i < 6000; i++) {
    const order = MathUtils.shiffRand([1, 2, 3]).join('');
    counts[order] = (counts[order] ?? 0) + 1;
  }
  expect(Object.values(counts)).toHaveLength(6);
  // Each of the 6 orders is expected 1000 times with a standard deviation of about 29, so 120
  // leaves room for chance but not for a lopsided shuffle.
  for (const count of Object.values(counts)) expect(Math.abs(count - 1000)).toBeLessThan(120);

  const list = [1, 2, 3, 4];
  // Asking for the whole list returns the same array and no copy, so a caller that changes the
  // result changes the source.
  expect(MathUtils.getRandomList(list, 4)).toBe(list);
  expect(new Set(MathUtils.getRandomList(list, 3)).size).toBe(3);
  expect(list).toEqual([1, 2, 3, 4]);
});

test.each([
  [999, 0, '999'],
  [1234, 0, '1K'],
  [1299, 1, '1.2K'],
  [2_500_000, 1, '2.5M'],
  [999_999, 1, '999.9K'],
  [1e15, 0, '1Q'],
  [-5000, 0, '-5000'],
])('%d is written short with %d decimals', (value, decimals, text) => {
  // Decimals are cut off and not rounded: 999,999 stays "999.9K" and does not become "1000K".
  // Negative numbers are written in full.
  expect(MathUtils.convertToUnits(value, decimals)).toBe(text);
});

test('angles, heights and curves', () => {
  // At most one turn is added or taken away, so -400 ends at -40 and not in the range from 0 to
  // 360.
  expect([-30, 370, -400].map(MathUtils.absAngle)).toEqual([330, 10, -40]);
  expect([270, -190, 540, 90].map(MathUtils.signAngle)).toEqual([-90, 170, 180, 90]);
  // The higher the object stands, the lower its index, down to -32768 at the least.
  expect([10.2, 1e9].map(MathUtils.getZIndex)).toEqual([-10, -32768]);
  expect(MathUtils.equalFloat(0.1 + 0.2, 0.3)).toBe(true);
  const points = [
    { x: 0, y: 0 },
    { x: 10, y: 40 },
    { x: 20, y: 0 },
  ];
  // Two steps give three points. The middle one lies at half of the curve: x = 0.5 · 10 + 0.25 ·
  // 20 = 10 and y = 0.5 · 40 = 20.
  expect(MathUtils.bezier2(points, 2)).toEqual([points[0], { x: 10, y: 20 }, points[2]]);
  expect(MathUtils.bezier2(points, 0)).toEqual([points[0]]);
  expect(ArrayUtils.convert2Array([1, 2, 3, 4, 5], 4)).toEqual([[1, 2, 3, 4], [5]]);
});

test('texts are filled, measured and cut', () => {
  expect(StrUtils.toString(255, 16, 4)).toBe('00ff');
  // The order of the keys is kept and nothing is escaped.
  expect(StrUtils.formatHttpParams({ b: 1, a: '{"x":"y"}' })).toBe('b=1&a={"x":"y"}');
  // Filled one after another, each once, and as it stands.
  expect(StrUtils.replaceByParam('{n} of {n}, {0}', { n: '$&', 0: '{n}' })).toBe('$& of {n}, {n}');
  // Text that was filled in is not searched again: the "{n}" that came as a name stays, and the
  // one of the template is filled.
  expect(StrUtils.replaceByParam('{by}请出了{n}', { by: '{n}', n: '老王' })).toBe('{n}请出了老王');
  expect(StrUtils.replaceByParam('{0}{1}{0}', ['a', 2])).toBe('a2{0}');
  // By characters it is 4. Otherwise a Chinese character counts 1 and a Latin letter one half,
  // which makes 3.
  expect([StrUtils.getLength('守城ab'), StrUtils.getLength('守城ab', false)]).toEqual([4, 3]);
});

test.each([
  ['abc守', 2, false, 'abc'],
  ['守城ab', 3, false, '守城ab'],
  ['守城ab', 3, true, '守城a'],
  ['守城ab', 0, true, '守城ab'],
  ['a😀b', 2, true, 'a'],
  ['a😀b', 3, true, 'a😀'],
])('%s cut to %d (by characters: %s) is %s', (text, limit, byChars, cut) => {
  // Counted by width, "abc" is 1.5 and the next character would make 2.5, over the limit of 2. A
  // limit of 0 means no limit. An emoji counts as two characters and is kept whole or dropped.
  expect(StrUtils.cutString(text, limit, byChars)).toBe(cut);
});

test.each([
  ['a\\nb', 'a\nb'],
  ['\\na\\n\\nb', 'a\nb'],
  ['a\\n', 'a\n'],
  ['', ''],
])('%s has its line breaks written out', (text, lines) => {
  // A break at the start is dropped and several in a row become one, while a break at the end
  // stays.
  expect(StrUtils.replaceNewLine(text)).toBe(lines);
});

test.each(['', 'a', 'ab', 'abc', '守城 é😀', '\ud800{"half":1}'])('"%s" survives Base64', text => {
  const encoded = Base64.encode(text);
  expect(encoded).toMatch(/^([\w+/]{4})*([\w+/]{2}==|[\w+/]{3}=)?$/);
  // The encoded text is broken up after every four characters, so the decoder has to skip line
  // breaks and spaces. The half surrogate among the samples must come back unchanged as well,
  // which ordinary UTF-8 would not allow.
  expect(Base64.decode(encoded.replace(/(....)/g, '$1\r\n '))).toBe(text);
});

test('Base64 is the common one for plain text, and refuses nonsense quietly', () => {
  expect(Base64.encode('守é~')).toBe(Buffer.from('守é~').toString('base64'));
  // Five characters cannot be valid Base64; the answer is an empty text and no error.
  expect(Base64.decode('abcde')).toBe('');
});

test('spans of time', () => {
  // Stands in for the language table and writes out the id and the values, so the results show
  // which text was chosen and in what order its values came.
  const texts = { getContent: (id: number, params: object) => `${id} ${Object.values(params).join(' ')}` };
  vi.spyOn(LangCfg, 'ins', 'get').mockReturnValue(texts as never);
  const [second, minute, hour, day] = [1000, 60_000, 3_600_000, 86_400_000];
  const written = (format: (span: number) => string, ...spans: number[]) => spans.map(format);

  const short = (span: number) => DateTimeUtils.formatCountdown(span);
  // Spans are rounded to whole seconds, so 499 ms give 0 and 500 ms give 1. Negative ones count as
  // zero, and minutes run on past 59 as there is no place for hours.
  expect(written(short, 65 * second, 100 * minute, -5, 499, 500)).toEqual([
    '01:05',
    '100:00',
    '00:00',
    '00:00',
    '00:01',
  ]);
  const long = (span: number) => DateTimeUtils.formatCountdown(span, 3);
  expect(written(long, hour + 2 * minute + 3 * second, 26 * hour)).toEqual(['01:02:03', '26:00:00']);
  expect(DateTimeUtils.formatCountdown(day + hour + minute + second, 4)).toBe('1035 01 01 01 01');

  const ago = [-5, 30 * second, hour - second, 2 * hour, 3 * day];
  // The unit grows with the span and the number is rounded down: 59 min 59 s are 59 minutes. Less
  // than a minute, or a time in the future, is written as 1 minute.
  expect(written(DateTimeUtils.convert1, ...ago)).toEqual([
    '1036 1',
    '1036 1',
    '1036 59',
    '1037 2',
    '1038 3',
  ]);
  expect(DateTimeUtils.convert2(-second)).toBe('1035 -1 23 59 59');
  expect(DateTimeUtils.convert3(hour - 30 * second)).toBe('1041 0 0 60');
  vi.restoreAllMocks();
});

test('stamps and days', () => {
  // Months count from 0 in Date, so 2 is March.
  const time = new Date(2024, 2, 5, 7, 8, 9).getTime();
  expect([0, 1, 2].map(style => DateTimeUtils.formatTime(time, style))).toEqual([
    '2024年03月05日 07:08:09',
    '2024/03/05 07:08:09',
    '2024/03/05天07时08分',
  ]);
  expect(DateTimeUtils.getYMD(time)).toBe('2024/03/05 07:08');
  const midnight = new Date(2024, 2, 5).getTime();
  // Midnight itself already belongs to the new day, so the next one is a whole day away.
  expect(DateTimeUtils.getNextDayZero(midnight)).toBe(midnight + 86_400_000);

  TimeMrg.upServerTime(time);
  // The second value is true for any earlier day, not just for yesterday: seven days back counts
  // too.
  const today = (days: number) => [
    DateTimeUtils.isCurrentDay(time + days * 86_400_000),
    DateTimeUtils.checkLastDay(time + days * 86_400_000),
  ];
  expect([-7, -1, 0, 1].map(today)).toEqual([
    [false, true],
    [false, true],
    [true, false],
    [false, false],
  ]);
  expect(DateTimeUtils.isCurrentDay(0)).toBe(false);
});

test.each([
  ['an ordinary day', [2024, 4, 1, 12], [2024, 4, 2]],
  ['the last hour of a day on which clocks go back', [2024, 9, 27, 23, 30], [2024, 9, 28]],
  ['the first of a day on which they go forward', [2024, 2, 31, 0, 30], [2024, 3, 1]],
] as [string, [number, number, number, number], [number, number, number]][])(
  'the next midnight on %s',
  (_, time, midnight) => {
    // Set before the dates are made, as they are read in this zone. On the day with 25 hours, 24
    // hours after its start is only 23:00, before the given 23:30; the day with 23 hours would end
    // an hour too late.
    vi.stubEnv('TZ', 'Europe/Berlin');
    expect(DateTimeUtils.getNextDayZero(new Date(...time).getTime())).toBe(new Date(...midnight).getTime());
    vi.unstubAllEnvs();
  },
);

test('a form post answers with the parsed reply, nothing, or the failure', () => {
  const failure = { errCode: 0, errMsg: '网络异常，请稍后再试' };
  // Content, status and what the listener should get. An empty reply with a good status is null.
  // Text that is not JSON, an error status even with valid JSON, and status 0 all give the same
  // failure.
  const replies: [string, number, unknown][] = [
    ['{"status":0}', 200, { status: 0 }],
    ['', 204, null],
    ['<html>', 200, failure],
    ['{"status":0}', 500, failure],
    ['', 0, failure],
  ];
  for (const [content, status, expected] of replies) {
    const heard: unknown[] = [];
    NetUtils.POST('/api/login', { id: 5, name: 'a b' }, heard.push, heard);
    const request = device.http.last('/api/login');
    expect(request.request).toMatchObject({ method: 'POST', body: 'id=5&name=a b' });
    request.reply(content, status);
    // The answer is handed on in the next frame and not from within the reply.
    expect(heard).toEqual([]);
    device.step();
    expect(heard).toEqual([expected]);
  }
});
