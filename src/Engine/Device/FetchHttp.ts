import { frameQueue } from '../Base/FrameQueue';
import type { Http, HttpReply, HttpRequest } from './Device';

/** Seconds of silence after which a request is given up. A login may take its server some time. */
const LONGEST_SILENCE = 60;

/** How many pieces of answers have arrived. As long as some do, the others may only be waiting on a slow line. */
let arrivals = 0;

/** Requests by `fetch`, which browsers and Node share. */
export class FetchHttp implements Http {
  request(
    { url, ...options }: HttpRequest,
    answer: (reply: HttpReply) => void,
    onProgress: (received: number) => void = () => {},
  ): void {
    const onReceived = (received: number) => frameQueue.post(() => onProgress(received));
    exchange(url, options, LONGEST_SILENCE, onReceived).then(reply => frameQueue.post(() => answer(reply)));
  }
}

/**
 * The status of the reply is 0 if the line was lost, or if it has been silent for so many seconds: then nothing may ever
 * come.
 */
export async function exchange(
  url: string,
  options: RequestInit,
  patience: number,
  onReceived: (received: number) => void = () => {},
): Promise<HttpReply> {
  const line = new AbortController();
  let heard = arrivals;
  const watch = setInterval(() => {
    if (arrivals === heard) line.abort();
    heard = arrivals;
  }, patience * 1000);
  try {
    const response = await fetch(url, { ...options, signal: line.signal });
    return new Reply(response.status, await readBody(response, onReceived));
  } catch {
    return new Reply(0, new Uint8Array());
  } finally {
    clearInterval(watch);
  }
}

async function readBody(response: Response, onReceived: (received: number) => void): Promise<Uint8Array> {
  const chunks: Uint8Array<ArrayBuffer>[] = [];
  const reader = response.body?.getReader();
  let received = 0;
  for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
    arrivals++;
    chunks.push(part.value);
    received += part.value.length;
    onReceived(received);
  }
  // By hand, since a Blob would take a detour through another process of the browser.
  const bytes = new Uint8Array(received);
  let at = 0;
  for (const chunk of chunks) {
    bytes.set(chunk, at);
    at += chunk.length;
  }
  return bytes;
}

class Reply implements HttpReply {
  constructor(
    readonly status: number,
    readonly bytes: Uint8Array,
  ) {}

  get text(): string {
    return new TextDecoder().decode(this.bytes);
  }
}
