import { expect, vi } from 'vitest';
import { ChatChannel, Command } from '#core/Net/Command';
import { seededRandom } from '#engine/Math/seededRandom';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { features } from '../../server/features';
import type { Handler } from '../../server/world/Feature';
import { refuse } from '../../server/world/Refusal';
import { expectAgreement, expectSaved } from './agreement';
import { Line } from './Line';
import { packetsHeardTwice } from './listeners';
import { Player } from './Player';
import { steps } from './steps';
import { lookAtGuild } from './steps/guild';

const STEPS = 150;
const HOUR = 60 * 60 * 1000;
/** Seconds after midnight in which the client has asked for all that is new. */
const MORNING = 75;

/** The connection breaks, the player sleeps for long, and requests are refused one out of this many times. */
const CUT = 4;
const SLEEP = 25;
const REFUSAL = 8;

/** Requests have the ids of their replies, which lend them their names here. */
const QUESTIONS = /(Info|List|Member|Record)Resp$/;
/** The client does not wait for an answer to these, and the server has no reason to refuse them. */
const GRANTED = [Command.FbMaxRoundReq, Command.TeamLeaveReq];

/**
 * A stress test: random actions in random order, with broken connections, refused requests and passing days. Client and
 * server must agree after each step. `log` receives a description of everything that happens.
 */
export async function storm(seed: number, log: string[]): Promise<void> {
  // Separate generators, so that additional calls of one do not change the others.
  const [draw, drawRefusal, drawBar] = [1, 2, 3].map(stream => dice(seed * 10 + stream));
  const line = new Line();
  let isStormy = false;
  refuseSome(() => isStormy && drawRefusal(REFUSAL) === 0);
  const player = await Player.enter({ seed, openSocket: line.open });
  const { world } = player;
  const { clock, switches } = world.server.world;
  const faults = vi.spyOn(console, 'error');

  // Logins are sometimes refused, too.
  const isAway = () => !world.server.world.presenceOf(PlayerMrg.ins.rid);
  vi.spyOn(switches, 'takeRefusal').mockImplementation(() => isStormy && isAway() && drawBar(REFUSAL) === 0);

  for (let count = 0; count < STEPS; count++) {
    const day = clock.day();
    const [name, , act] = steps[draw(steps.length)];
    const cut = draw(CUT) === 0 ? draw(8) : null;
    log.push(cut === null ? name : `${name}, cut after ${cut} packets`);

    isStormy = true;
    if (cut !== null) line.breakAfter(cut);
    await act(player);
    await world.settle();
    if (draw(SLEEP) === 0) await world.pass((1 + draw(60)) * HOUR);
    line.mend();
    isStormy = false;

    if (clock.day() !== day) await player.wait(MORNING);
    lookAtGuild();
    await world.settle();
    expectAgreement(world);
  }

  expectSaved(world);
  expect(packetsHeardTwice()).toEqual([]);
  const said = ChatMrg.ins.getMsgByChannel(ChatChannel.World)?.map(({ msg }) => msg) ?? [];
  expect(said).toEqual([...new Set(said)]);
  expect([line.breaks > 10, player.refusals.length > 10]).toEqual([true, true]);
  expect([world.game.takeErrors(), faults.mock.calls]).toEqual([[], []]);
  await world.close();
}

/** Draws whole numbers below the given one. */
function dice(seed: number): (below: number) => number {
  const random = seededRandom(seed);
  return below => Math.floor(random() * below);
}

/**
 * Makes the server refuse requests. Those for data are always answered, since otherwise the two sides could not agree.
 */
function refuseSome(isRefused: () => boolean): void {
  for (const { commands = {} } of features) {
    for (const [id, handler] of Object.entries<Handler>(commands)) {
      const cmd = Number(id) as Command;
      if (QUESTIONS.test(Command[cmd]) || GRANTED.includes(cmd)) continue;
      (commands as Partial<Record<Command, Handler>>)[cmd] = (call, body) =>
        isRefused() ? refuse('storm') : handler(call, body);
    }
  }
}
