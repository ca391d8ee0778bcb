import WebSocket from 'ws';
import { Command } from '#core/Net/Command';
import { stages } from '#engine/Base/Steps';
import { device } from '#engine/Device/Device';
import { seededRandom } from '#engine/Math/seededRandom';

/** The heartbeats with which tests wait for messages. They are not delayed. */
const BEATS: readonly number[] = [Command.HeartbeatReq, Command.HeartbeatResp];
const COMMAND_AT = 4;

interface Packet {
  due: number;
  deliver(): void;
}

/** A connection that delays everything by game time, and keeps the order. */
export class LateLine {
  /** Least and most milliseconds that a packet takes. */
  private delay = [0, 0];
  private random = seededRandom(1);
  private readonly ways: Record<'in' | 'out', Packet[]> = { in: [], out: [] };

  /** Opens the game's connections. */
  readonly open = (url: string): WebSocket => new LateSocket(url, this);

  setDelay(least: number, most: number, seed = 1): void {
    this.delay = [least, most];
    this.random = seededRandom(seed);
  }

  /** Starts the delivery when there is a game. */
  start(): void {
    stages.game.add({ step: () => this.step() });
  }

  private step(): void {
    for (const way of Object.values(this.ways)) {
      while (way.length > 0 && way[0].due <= device.nature.now()) way.shift()!.deliver();
    }
  }

  take(direction: 'in' | 'out', bytes: ArrayBuffer | Uint8Array, deliver: () => void): void {
    const way = this.ways[direction];
    const view = ArrayBuffer.isView(bytes)
      ? new DataView(bytes.buffer, bytes.byteOffset)
      : new DataView(bytes);
    const [least, most] = this.delay;
    const isFree = most === 0 && way.length === 0;
    if (isFree || BEATS.includes(view.getInt32(COMMAND_AT))) {
      deliver();
      return;
    }
    const due = device.nature.now() + least + this.random() * (most - least);
    way.push({ due: Math.max(due, way.at(-1)?.due ?? 0), deliver });
  }
}

class LateSocket extends WebSocket {
  constructor(
    url: string,
    private readonly line: LateLine,
  ) {
    super(url);
  }

  override emit(name: string, ...news: unknown[]): boolean {
    if (name !== 'message') return super.emit(name, ...news);
    this.line.take('in', news[0] as ArrayBuffer, () => super.emit(name, ...news));
    return true;
  }

  override send(bytes: Uint8Array): void {
    // A copy, since the game reuses the memory for its next packet.
    const packet = bytes.slice();
    this.line.take('out', packet, () => {
      if (this.readyState === WebSocket.OPEN) super.send(packet);
    });
  }
}
