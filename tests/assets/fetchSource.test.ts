import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FetchSource } from '#engine/Assets/FetchSource';

const SECOND = 1000;

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const lost = () => Promise.reject(new TypeError('Failed to fetch'));
const answer = (status: number) => async () => new Response(null, { status });
/** Nothing more comes until the request is given up. */
const silence = (signal: AbortSignal) =>
  new Promise<never>((_done, fail) => signal.addEventListener('abort', () => fail(signal.reason)));
const half = async (signal: AbortSignal) => {
  const start = (body: ReadableStreamDefaultController) => body.enqueue(new TextEncoder().encode('he'));
  return new Response(new ReadableStream({ start, pull: () => silence(signal) }));
};

test.each<[string, number, (signal: AbortSignal) => Promise<Response>, string | null]>([
  ['is gone for some seconds', 12 * SECOND, lost, 'here'],
  ['stays away', 600 * SECOND, lost, null],
  ['answers that there is no such file', 12 * SECOND, answer(404), null],
  ['is silent', 12 * SECOND, silence, 'here'],
  ['falls silent halfway', 12 * SECOND, half, 'here'],
  ['restarts', 12 * SECOND, answer(502), 'here'],
])('a file is waited for while the server %s', async (_what, time, reply, expected) => {
  const back = Date.now() + time;
  vi.stubGlobal('fetch', async (_address: string, { signal }: RequestInit) =>
    Date.now() < back ? reply(signal!) : new Response('here'),
  );
  const text = new Promise(done => {
    new FetchSource('/').read('a.text', (_error, bytes) => done(bytes && new TextDecoder().decode(bytes)));
  });
  await vi.advanceTimersByTimeAsync(60 * SECOND);
  expect(await text).toBe(expected);
});
