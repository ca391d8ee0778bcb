import { frameQueue } from '../Base/FrameQueue';
import type { Http, HttpReply, HttpRequest } from './Device';

/** Requests by `fetch`, which browsers and Node share. */
export class FetchHttp implements Http {
  request(
    request: HttpRequest,
    answer: (reply: HttpReply) => void,
    onProgress: (received: number) => void = () => {},
  ): void {
    const onReceived = (received: number) => frameQueue.post(() => onProgress(received));
    exchange(request, onReceived).then(reply => frameQueue.post(() => answer(reply)));
  }
}

async function exchange(request: HttpRequest, onReceived: (received: number) => void): Promise<HttpReply> {
  const { method, url, headers, body } = request;
  try {
    const response = await fetch(url, { method, headers, body });
    return new Reply(response.status, await readBody(response, onReceived));
  } catch {
    return new Reply(0, new Uint8Array());
  }
}

async function readBody(response: Response, onReceived: (received: number) => void): Promise<Uint8Array> {
  const chunks: Uint8Array<ArrayBuffer>[] = [];
  const reader = response.body?.getReader();
  let received = 0;
  for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
    chunks.push(part.value);
    received += part.value.length;
    onReceived(received);
  }
  return new Uint8Array(await new Blob(chunks).arrayBuffer());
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
