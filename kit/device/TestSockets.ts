import type { Socket, SocketListener, Sockets } from '#engine/Device/Device';
import { WebSockets } from '#engine/Device/WebSockets';

/** The other end of a socket that the game has opened. */
export class TestSocket {
  binaryType = '';
  readyState = 0;
  readonly sent: Uint8Array[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null = null;
  onerror: ((event: { message: string }) => void) | null = null;
  onclose: ((event: { wasClean: boolean }) => void) | null = null;
  /** Hears what the game sends. */
  onReceive: (bytes: Uint8Array) => void = () => {};

  constructor(
    readonly url: string,
    readonly certificates?: string,
  ) {}

  get isOpen(): boolean {
    return this.readyState === 1;
  }

  accept(): void {
    this.readyState = 1;
    this.onopen?.();
  }

  tell(bytes: Uint8Array): void {
    this.onmessage?.({ data: new Uint8Array(bytes).buffer });
  }

  /** The connection breaks, or cannot be opened. */
  lose(message = 'connection lost'): void {
    this.readyState = 3;
    this.onerror?.({ message });
    this.onclose?.({ wasClean: false });
  }

  /** The server closes the connection. */
  hangUp(): void {
    this.readyState = 3;
    this.onclose?.({ wasClean: true });
  }

  /** The game's side. */
  send(bytes: Uint8Array): void {
    this.sent.push(bytes.slice());
    this.onReceive(bytes.slice());
  }

  close(): void {
    this.readyState = 3;
  }
}

/** Sockets that are connected to the test. */
export class TestSockets implements Sockets {
  readonly opened: TestSocket[] = [];
  /** Called for each new socket, like a server that accepts everybody. */
  server: ((socket: TestSocket) => void) | null = null;
  private readonly sockets = new WebSockets((url, certificates) => {
    const socket = new TestSocket(url, certificates);
    this.opened.push(socket);
    return socket as unknown as WebSocket;
  });

  open(url: string, listener: SocketListener, certificates?: string): Socket {
    const socket = this.sockets.open(url, listener, certificates);
    this.server?.(this.last);
    return socket;
  }

  get last(): TestSocket {
    const socket = this.opened.at(-1);
    if (!socket) throw new Error('no socket has been opened');
    return socket;
  }
}
