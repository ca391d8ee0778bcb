import WebSocket from 'ws';
import { deployment } from '#core/deployment';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { BodyArguments, Replies, ReplyTo, Requests } from '#core/Net/Protocol';
import { stages } from '#engine/Base/Steps';
import type { ItemId } from '#game/Config/Ids/ItemId';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagMrg } from '#game/Manager/BagMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { GameServer } from '../server/GameServer';
import type { Settings } from '../server/settings';
import { loadTables } from '../server/tables';
import type { Role } from '../server/world/Role';
import { MemoryStore } from '../server/world/Store';
import type { Headless } from './headless';
import { openOnline, TestClient } from './TestClient';
import { giveOrder } from './visit/giveOrder';

const RESOURCES = 'build/resources';
const SETTINGS: Settings = {
  host: '127.0.0.1',
  port: 0,
  clientKey: deployment.clientKey,
  origins: [],
  hasOrders: true,
  dataFolder: '',
  pageFolder: null,
  resourceFolder: RESOURCES,
};
/** Seconds of game time between two ticks of the server. */
const TICK = 1;
/** Seconds between two looks of the managers at the day. */
const DAY_CHECK = 10;

export interface TestWorldOptions {
  /** Opens the game's connections; for tests in which they fail. */
  openSocket?: (url: string) => WebSocket;
  /** The player's account. */
  uid?: string;
  /** A world whose server data this one continues. */
  past?: TestWorld;
}

/**
 * The whole game in one process: the real client, without a screen and logged in, and the real server, with a common
 * clock. A test calls the managers like screens do, waits for both sides with `settle`, and compares them.
 */
export class TestWorld extends TestClient {
  readonly store = new MemoryStore();
  readonly server: GameServer;
  private sinceTick = 0;
  private ticks = 0;

  private constructor(game: Headless, past?: TestWorld) {
    super(game);
    if (past) {
      game.now = past.game.now;
      this.store.write(Object.fromEntries(past.store.names().map(name => [name, past.store.read(name)])));
    }
    // The server also has to start with the game's time.
    const { now } = Date;
    Date.now = () => game.now;
    this.server = new GameServer(SETTINGS, this.store);
    Date.now = now;
    this.server.world.clock.source = () => game.now;
    // The server's ticks follow game time, not the duration of the test.
    this.server.stopClock();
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
  static async open({
    openSocket = url => new WebSocket(url),
    uid = 'tester',
    past,
  }: TestWorldOptions = {}): Promise<TestWorld> {
    loadTables(RESOURCES);
    const game = openOnline(uid, openSocket);
    const world = new TestWorld(game, past);
    await world.start();
    await world.logIn();
    await world.settle();
    return world;
  }

  private async start(): Promise<void> {
    const address = (await this.server.start()).replace(/\/$/, '');
    Object.assign(deployment, { serverHosts: [address], logUrl: `${address}/api/` });
  }

  /** The player as the server knows it. */
  get role(): Role {
    return this.server.world.findRole(PlayerMrg.ins.rid)!;
  }

  /** The second player, where there is one. */
  get neighbour(): Role {
    return this.server.world.allRoles.find(role => role !== this.role)!;
  }

  /** Waits until all messages have been received, including the answers to requests that followed from answers. */
  async settle(): Promise<void> {
    for (;;) {
      const { ticks } = this;
      const stamp = await this.beat();
      const hasAsked = (await this.beat()) !== stamp + 1;
      if (!hasAsked && this.ticks === ticks) return;
    }
  }

  /** Sends a request without a manager, and returns the reply if there is one. */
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

  /** Sends a test command. */
  order(cmd: string): Promise<void> {
    return giveOrder(cmd, () => this.settle());
  }

  /** Has the player's next request refused. What the game asks by itself, as on a new day, goes before. */
  async refuseNext(): Promise<void> {
    this.game.run(DAY_CHECK);
    await this.settle();
    this.server.world.switches.refusals = 1;
  }

  /** Puts items into the player's bag, without a reward to show. */
  async give(items: ItemAmount): Promise<void> {
    this.server.world.happen(this.role, ({ purse }) => purse.grant(items, { quiet: true }));
    await this.settle();
  }

  /** Gives or takes items until the player has exactly this many. */
  async own(item: ItemId, count: number): Promise<void> {
    const change = count - BagMrg.ins.getCount(item);
    this.server.world.happen(this.role, ({ purse }) => {
      if (change < 0) purse.spend([[item, -change]]);
      else purse.grant([[item, change]], { quiet: true });
    });
    await this.settle();
  }

  /** Lets a number of milliseconds pass on both sides. */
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
