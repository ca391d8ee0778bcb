import { frameQueue } from '#engine/Base/FrameQueue';
import type { Http, HttpReply, HttpRequest } from '#engine/Device/Device';

/** A request that waits for the test's reply. */
export class TestRequest {
  isAnswered = false;

  constructor(
    readonly request: HttpRequest,
    private readonly answer: (reply: HttpReply) => void,
  ) {}

  get url(): string {
    return this.request.url;
  }

  /** The pairs of a form. */
  get form(): Record<string, string> {
    const pairs = (this.request.body ?? '').split('&').map(pair => pair.split(/=(.*)/s));
    return Object.fromEntries(pairs.map(([key, value = '']) => [key, value]));
  }

  /** Objects are sent as JSON. Status 0 stands for a failed connection. */
  reply(content: string | object | Uint8Array = '', status = 200): void {
    if (this.isAnswered) throw new Error(`${this.url} has been answered`);
    this.isAnswered = true;
    const bytes = content instanceof Uint8Array ? content : encode(content);
    frameQueue.post(() => this.answer({ status, bytes, text: new TextDecoder().decode(bytes) }));
  }

  fail(): void {
    this.reply('', 0);
  }
}

/** A network in which the test answers: each request individually, or all of them by `server`. */
export class TestHttp implements Http {
  readonly requests: TestRequest[] = [];
  server: ((request: TestRequest) => void) | null = null;

  request(request: HttpRequest, answer: (reply: HttpReply) => void): void {
    const made = new TestRequest(request, answer);
    this.requests.push(made);
    this.server?.(made);
  }

  /** The last request to an address with this ending. */
  last(ending = ''): TestRequest {
    const found = this.requests.findLast(request => request.url.endsWith(ending));
    if (!found) throw new Error(`nobody has asked for ${ending}`);
    return found;
  }
}

function encode(content: string | object): Uint8Array {
  return new TextEncoder().encode(typeof content === 'string' ? content : JSON.stringify(content));
}
