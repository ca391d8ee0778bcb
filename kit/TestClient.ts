import WebSocket from 'ws';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { installDevice } from '#engine/Device/Device';
import { FetchHttp } from '#engine/Device/FetchHttp';
import { WebSockets } from '#engine/Device/WebSockets';
import type { Headless } from './headless';
import { hear } from './hear';
import { openScreen } from './screen';
import { enterGame } from './visit/enterGame';

/** Real milliseconds after which waiting fails. */
const PATIENCE = 5_000;

/** A headless game with real connections. */
export function openOnline(uid: string, openSocket = (url: string) => new WebSocket(url)): Headless {
  const { game } = openScreen({ query: { uid } });
  installDevice({
    http: new FetchHttp(),
    sockets: new WebSockets(url => openSocket(url) as unknown as globalThis.WebSocket),
  });
  return game;
}

/** The real client without a screen, connected to a server in this process or another one. */
export class TestClient {
  constructor(readonly game: Headless) {}

  async logIn(): Promise<void> {
    let isIn = false;
    enterGame(() => {
      isIn = true;
    });
    await this.until(() => isIn, 'the login');
  }

  /** Runs frames until a condition holds. */
  async until(isDone: () => boolean, what = 'it'): Promise<void> {
    const start = Date.now();
    while (!isDone()) {
      if (Date.now() - start > PATIENCE) {
        throw new Error([`${what} does not come`, ...this.game.takeErrors()].join('\n'));
      }
      await new Promise(setImmediate);
      this.game.step();
    }
  }

  hear(): Promise<void> {
    return hear();
  }

  /** Waits for a heartbeat, which is answered after everything that was sent before it. Returns its stamp. */
  protected async beat(): Promise<number> {
    const answered = new Set<number>();
    const hear = (_body: unknown, stamp: number) => answered.add(stamp);
    await this.until(() => GameClient.ins.connected, 'the connection');
    GameClient.ins.onNetCmd(Command.HeartbeatResp, hear, this);
    const stamp = GameClient.ins.send(Command.HeartbeatReq);
    await this.until(() => answered.has(stamp) || !GameClient.ins.connected, 'an answer');
    GameClient.ins.offNetCmd(Command.HeartbeatResp, hear, this);
    return answered.has(stamp) ? stamp : this.beat();
  }
}
