import { vi } from 'vitest';
import WebSocket from 'ws';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { LangCfg } from '#core/Config/LangCfg';
import { deployment } from '#core/deployment';
import { LanguageEnum } from '#core/LanguageEnum';
import { DataMrg } from '#core/Manager/DataMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { BodyArguments, Replies, ReplyTo, Requests } from '#core/Net/Protocol';
import { adapters } from '#core/Sdks/adapters';
import { GameSDK } from '#core/Sdks/GameSDK';
import { stages } from '#engine/Base/Steps';
import { installDevice } from '#engine/Device/Device';
import { FetchHttp } from '#engine/Device/FetchHttp';
import { WebSockets } from '#engine/Device/WebSockets';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { platformPlayer } from '#game/Manager/platformPlayer';
import { SettingMrg } from '#game/Manager/SettingMrg';
import type { CenterLoginData } from '#game/Protocol/LoginCentre';
import { GameServer } from '../../server/GameServer';
import type { Settings } from '../../server/settings';
import { loadTables } from '../../server/tables';
import type { Role } from '../../server/world/Role';
import { MemoryStore } from '../../server/world/Store';
import type { Headless } from './headless';
import { openScreen } from './screen';

const RESOURCES = 'build/resources';
const SETTINGS: Settings = {
  host: '127.0.0.1',
  port: 0,
  clientKey: deployment.clientKey,
  dataFolder: '',
  pageFolder: null,
  resourceFolder: RESOURCES,
};
/** Real milliseconds after which something that was awaited will not come any more. */
const PATIENCE = 5_000;
/** Seconds of the game between two looks of the server at what there is to do. */
const TICK = 1;

export interface TestWorldOptions {
  /** Opens the game's connections, for those that are to fail. */
  openSocket?: (url: string) => WebSocket;
}

/**
 * The whole game in one process: the real client, without a head and logged in, and the real server, on one
 * clock. A test calls the managers as screens do, lets both sides `settle`, and compares them.
 */
export class TestWorld {
  readonly store = new MemoryStore();
  readonly server: GameServer;
  private sinceTick = 0;
  private ticks = 0;

  private constructor(readonly game: Headless) {
    // The world begins in the game's time, too.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(game.now);
    this.server = new GameServer(SETTINGS, this.store);
    clock.mockRestore();
    this.server.world.clock.source = () => game.now;
    // The server's seconds are the game's, not those that the test happens to take.
    clearInterval(this.server['ticking']);
    stages.game.add({ step: dt => this.tick(dt) });
  }

  private tick(dt: number): void {
    this.sinceTick += dt;
    if (this.sinceTick < TICK) return;
    this.sinceTick -= TICK;
    this.ticks++;
    this.server.world.tick();
  }

  /** A new player who has just logged in. */
  static async open({ openSocket = url => new WebSocket(url) }: TestWorldOptions = {}): Promise<TestWorld> {
    loadTables(RESOURCES);
    const { game } = openScreen({ query: { uid: 'tester' } });
    installDevice({
      http: new FetchHttp(),
      sockets: new WebSockets(url => openSocket(url) as unknown as globalThis.WebSocket),
    });
    const world = new TestWorld(game);
    await world.start();
    await world.logIn();
    return world;
  }

  private async start(): Promise<void> {
    const address = (await this.server.start()).replace(/\/$/, '');
    Object.assign(deployment, { serverHosts: [address], logUrl: `${address}/api/` });
    LangCfg.init(() => LangCfg.setLang(LanguageEnum.Chinese));
    this.game.step(2);
    GameSDK.adapters = adapters;
    GameSDK.player = platformPlayer;
    GameSDK.init();
    for (const manager of [PlayerMrg.ins, SettingMrg.ins, ChatMrg.ins]) DataMrg.register(manager);
  }

  private async logIn(): Promise<void> {
    let isIn = false;
    GlobalEventMrg.once(GlobalEvent.LoginSuccess, () => {
      isIn = true;
    });
    LoginMrg.ins.login();
    GlobalEventMrg.once(GlobalEvent.LOGIN_CENTER, (data: CenterLoginData) =>
      LoginMrg.ins.loginToGame(data.server),
    );
    await this.until(() => isIn, 'the login');
    await this.settle();
  }

  /** The player as the server knows it. */
  get role(): Role {
    return this.server.world.findRole(PlayerMrg.ins.rid)!;
  }

  /** Goes on, frame by frame, until something has come about. */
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

  /** Waits until every request has been answered, those too that answers have led to, and all news are heard. */
  async settle(): Promise<void> {
    for (;;) {
      const { ticks } = this;
      const stamp = await this.beat();
      const hasAsked = (await this.beat()) !== stamp + 1;
      if (!hasAsked && this.ticks === ticks) return;
    }
  }

  /** What was sent before a heartbeat is answered before it. Returns its stamp. */
  private async beat(): Promise<number> {
    const answered = new Set<number>();
    const hear = (_body: unknown, stamp: number) => answered.add(stamp);
    await this.until(() => GameClient.ins.connected, 'the connection');
    GameClient.ins.onNetCmd(Command.HeartbeatResp, hear, this);
    const stamp = GameClient.ins.send(Command.HeartbeatReq);
    await this.until(() => answered.has(stamp) || !GameClient.ins.connected, 'an answer');
    GameClient.ins.offNetCmd(Command.HeartbeatResp, hear, this);
    return answered.has(stamp) ? stamp : this.beat();
  }

  /** Sends a request as screens do that keep no manager busy, and gives its reply if there is one. */
  async ask<C extends keyof Requests>(
    command: C,
    ...body: BodyArguments<C>
  ): Promise<ReplyTo<C> | undefined> {
    let reply: ReplyTo<C> | undefined;
    const hear = (answer: unknown) => {
      reply = answer as ReplyTo<C>;
    };
    GameClient.ins.onNetCmd(command as keyof Replies, hear, this);
    GameClient.ins.send(command, ...body);
    await this.settle();
    GameClient.ins.offNetCmd(command as keyof Replies, hear, this);
    return reply;
  }

  /** Types an order for trying things out. */
  async order(cmd: string): Promise<void> {
    await this.ask(Command.GMReq, { cmd });
  }

  /** Puts items into the player's bag, without a reward to show. */
  async give(items: ItemAmount): Promise<void> {
    this.server.world.happen(this.role, ({ purse }) => purse.grant(items, { quiet: true }));
    await this.settle();
  }

  /** Lets so many milliseconds go by, for both sides at once. */
  async pass(time: number): Promise<void> {
    this.game.now += time;
    this.game.run(TICK);
    await this.settle();
  }

  /** Breaks the connection and waits until the client is back in the game. */
  async reconnect(): Promise<void> {
    let isBack = false;
    const hear = () => {
      isBack = true;
    };
    GameClient.ins.onNetCmd(Command.LoginResp, hear, this);
    this.server.world.presenceOf(this.role.rid)?.drop();
    await this.until(() => isBack, 'the next login');
    GameClient.ins.offNetCmd(Command.LoginResp, hear, this);
    await this.settle();
  }

  async close(): Promise<void> {
    GameClient.ins.close();
    await this.server.stop();
  }
}
