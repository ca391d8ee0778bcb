import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { md5 } from 'js-md5';
import { expect, vi } from 'vitest';
import WebSocket, { type ClientOptions } from 'ws';
import { Command } from '#core/Net/Command';
import { readAnswer } from '#kit/company/readAnswer';
import { GameServer } from '../../server/GameServer';
import { type Packet, writePacket } from '../../server/net/frame';
import type { Settings } from '../../server/settings';
import { loadTables } from '../../server/tables';
import type { Role } from '../../server/world/Role';

export const KEY = 'a key of its own';
/** Milliseconds to wait for an answer, even on a busy machine. */
export const PATIENCE = 10_000;

/** A local server with its files, which can be stopped and started again. */
export class TestServer {
  readonly folder = mkdtempSync(join(tmpdir(), 'server-'));
  readonly dataFolder = join(this.folder, 'data');
  address = '';
  game!: GameServer;

  get world() {
    return this.game.world;
  }

  async start(changes: Partial<Settings> = {}): Promise<void> {
    loadTables('build/resources');
    this.game = new GameServer({
      host: '127.0.0.1',
      port: 0,
      clientKey: KEY,
      origins: [],
      hasOrders: true,
      dataFolder: this.dataFolder,
      pageFolder: join(this.folder, 'page'),
      resourceFolder: 'build/resources',
      ...changes,
    });
    this.address = await this.game.start();
  }

  stop(): Promise<void> {
    return this.game.stop();
  }

  async restart(): Promise<void> {
    await this.stop();
    await this.start();
  }

  async close(): Promise<void> {
    await this.stop();
    rmSync(this.folder, { recursive: true });
  }

  /** Asks the login centre, with the given key. */
  async admit(user: string, key = KEY, headers = {}): Promise<any> {
    const sign = md5(`test-v${user}${key}`.toLowerCase());
    const body = `channel_id=test-v&user_id=${user}&sdk_token=&sign=${sign}`;
    const reply = await fetch(`${this.address}api/login`, { method: 'POST', headers, body });
    return reply.json();
  }

  async connect(options: ClientOptions = {}): Promise<Line> {
    const socket = new WebSocket(`${this.address.replace('http', 'ws')}game`, options);
    await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
    return new Line(socket, this);
  }

  /** A player who has just logged in. */
  async enter(user: string): Promise<Line> {
    const line = await this.connect();
    await line.logIn(user);
    return line;
  }
}

/** A connection without a game. */
export class Line {
  readonly heard: Packet[] = [];
  private rid = 0;
  private stamp = 1;

  constructor(
    readonly socket: WebSocket,
    private readonly server: TestServer,
  ) {
    socket.on('message', (bytes: Buffer) => this.heard.push(readAnswer(bytes)));
  }

  /** The player as the server knows it. */
  get role(): Role {
    return this.server.world.findRole(this.rid)!;
  }

  say(cmd: Command, body: object = {}, stamp = 1): void {
    this.socket.send(writePacket({ cmd, stamp, body }));
  }

  async next(cmd: Command): Promise<any> {
    await vi.waitFor(() => expect(this.heard.map(packet => packet.cmd)).toContain(cmd), PATIENCE);
    return this.heard.splice(0).find(packet => packet.cmd === cmd)!.body;
  }

  /** Sends a request and returns its reply; undefined if a heartbeat is answered before it. */
  async ask(cmd: Command, body: object = {}): Promise<any> {
    const stamp = ++this.stamp;
    this.heard.length = 0;
    this.say(cmd, body, stamp);
    this.say(Command.HeartbeatReq, {}, -stamp);
    const isAnswered = () => expect(this.heard.some(packet => packet.stamp === -stamp)).toBe(true);
    await vi.waitFor(isAnswered, { timeout: PATIENCE, interval: 1 });
    return this.heard.find(packet => packet.cmd === cmd && packet.stamp === stamp)?.body;
  }

  async logIn(user: string, changes: object = {}): Promise<any> {
    const { account, token } = (await this.server.admit(user)).data;
    this.say(Command.LoginReq, { account, token, server_id: 1, ...changes });
    const reply = await this.next(Command.LoginResp);
    this.rid = reply.rid;
    return reply;
  }
}
