import WebSocket from 'ws';

/** The connection to the server, which can break at any time. */
export class Line {
  /** Packets that still get through, in either direction. */
  private left = Number.POSITIVE_INFINITY;
  /** How often it has broken. */
  breaks = 0;

  readonly open = (url: string): WebSocket => new Wire(url, this);

  /**
   * Lets a number of packets through. The next one is lost with the connection; after that, the connection is stable
   * again.
   */
  breakAfter(packets: number): void {
    this.left = packets;
  }

  mend(): void {
    this.left = Number.POSITIVE_INFINITY;
  }

  /** Whether a packet gets through. */
  carry(): boolean {
    if (this.left-- > 0) return true;
    this.mend();
    this.breaks++;
    return false;
  }
}

class Wire extends WebSocket {
  constructor(
    url: string,
    private readonly line: Line,
  ) {
    super(url);
  }

  override send(data: Uint8Array): void {
    if (this.line.carry()) super.send(data);
    else this.terminate();
  }

  override emit(event: string, ...args: unknown[]): boolean {
    if (event !== 'message' || this.line.carry()) return super.emit(event, ...args);
    this.terminate();
    return false;
  }
}
