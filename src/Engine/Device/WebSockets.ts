import { frameQueue } from '../Base/FrameQueue';
import type { Socket, SocketListener, Sockets } from './Device';

/** Opens the platform's own socket, of which browsers and Node have the same kind. */
type OpenSocket = (url: string, certificates?: string) => WebSocket;

export class WebSockets implements Sockets {
  constructor(private readonly openSocket: OpenSocket) {}

  open(url: string, listener: SocketListener, certificates?: string): Socket {
    return new Connection(() => this.openSocket(url, certificates), listener);
  }
}

/** Tells its listener of each loss once: an error with its reason, then the close. */
class Connection implements Socket {
  private readonly socket: WebSocket | null = null;
  private failed = false;
  private ended = false;
  private closed = false;

  constructor(
    openSocket: () => WebSocket,
    private readonly listener: SocketListener,
  ) {
    try {
      this.socket = openSocket();
    } catch (error) {
      this.fail((error as Error).message);
      this.finish();
      return;
    }
    this.socket.binaryType = 'arraybuffer';
    this.socket.onopen = () => this.tell(() => listener.onOpen());
    this.socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this.tell(() => listener.onMessage(new Uint8Array(data)));
    };
    this.socket.onerror = event => this.fail((event as ErrorEvent).message);
    this.socket.onclose = ({ wasClean }) => {
      if (!wasClean) this.fail();
      this.finish();
    };
  }

  send(bytes: Uint8Array): void {
    if (this.socket?.readyState === 1) this.socket.send(bytes as Uint8Array<ArrayBuffer>);
  }

  /** Does not wait for the other side, which may be out of reach. */
  close(): void {
    this.ended = true;
    this.socket?.close();
    this.finish();
  }

  private fail(reason = 'the connection was lost'): void {
    if (this.failed) return;
    this.failed = true;
    this.tell(() => this.listener.onError(reason));
  }

  private finish(): void {
    frameQueue.post(() => {
      if (this.closed) return;
      this.closed = true;
      this.listener.onClose();
    });
  }

  private tell(news: () => void): void {
    frameQueue.post(() => {
      if (!this.ended) news();
    });
  }
}
