import { vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import type { BodyArguments, ReplyTo, Requests } from '#core/Net/Protocol';
import { seededRandom } from '#engine/Math/seededRandom';
import { ItemType } from '#game/Config/Ids/ItemType';
import { ItemCfg } from '#game/Config/ItemCfg';
import { LoginMrg } from '#game/Manager/LoginMrg';
import type { CenterLoginData, ServerEntry } from '#game/Protocol/LoginCentre';
import { Companion } from '#kit/company/companion';
import { TestWorld, type TestWorldOptions } from '#kit/world';
import { CURRENCIES } from '../../server/world/Purse';

/** Something that a player does: its name, the state that must change, and the action. */
export type Step = readonly [
  name: string,
  look: (player: Player) => unknown,
  act: (player: Player) => unknown,
];

interface PlayerOptions extends TestWorldOptions {
  seed?: number;
}

const THINGS = [ItemType.Item, ItemType.Card, ItemType.FabaoItem];
/** News about members who join or leave the guild. */
const NEWS = /(加入|离开)了公会$/;
const PLENTY = 1_000_000;
/** Seconds without an answer after which the connection breaks. */
const BREATH = 30;

/** A rich and experienced player, who does everything that the screens allow. */
export class Player {
  /** Why the game has not done what the player wanted. */
  readonly refusals: string[] = [];

  private constructor(
    readonly world: TestWorld,
    /** Another player on the same server. */
    readonly neighbour: Companion,
  ) {}

  /** The seed determines the server's random numbers. */
  static async enter({ seed = 1, ...options }: PlayerOptions = {}): Promise<Player> {
    const world = await TestWorld.open(options);
    vi.spyOn(world.server.world, 'random').mockImplementation(seededRandom(seed));
    const player = new Player(world, await Companion.enter('neighbour'));
    vi.spyOn(GeneralTips, 'show').mockImplementation(text => {
      if (!NEWS.test(text)) player.refusals.push(text);
    });
    vi.spyOn(UIMrg, 'show').mockImplementation(() => {});
    player.comeBack();
    await player.neighbour.order('chapter 12');
    await player.order('chapter 12');
    await player.order('power 10000');
    const things = ItemCfg.ins.list.filter(({ type }) => THINGS.includes(type));
    const ids = [...Object.keys(CURRENCIES).map(Number), ...things.map(({ id }) => id)];
    await player.world.give(ids.map(id => [id, PLENTY]));
    return player;
  }

  /** Logs in whenever the game returns to the login screen, until the server accepts it. */
  private comeBack(): void {
    let server: ServerEntry | null = null;
    const enter = () => server && LoginMrg.ins.loginToGame(server);
    GlobalEventMrg.on(GlobalEvent.LOGIN_CENTER, (data: CenterLoginData) => {
      server = data.server;
      enter();
    });
    GlobalEventMrg.on(GlobalEvent.LoginSuccess, () => {
      server = null;
    });
    GameClient.ins.on(SocketEvent.refused, enter);
  }

  /** Does one thing after the other, whether they succeed or not. */
  async play(steps: readonly Step[]): Promise<void> {
    for (const [, , act] of steps) {
      await act(this);
      await this.world.settle();
    }
  }

  ask<C extends keyof Requests>(command: C, ...body: BodyArguments<C>): Promise<ReplyTo<C> | undefined> {
    return this.world.ask(command, ...body);
  }

  /** Sends a test command, which a storm may refuse like any other request. */
  order(cmd: string): Promise<void> {
    return this.world.ask(Command.GMReq, { cmd });
  }

  /** Does nothing for a while. */
  async wait(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= BREATH) {
      await this.world.settle();
      this.world.game.run(Math.min(left, BREATH));
    }
    await this.world.settle();
  }
}
