import { Command } from '#core/Net/Command';
import { TEST_CHANNELS } from '#game/Protocol/Login';
import { DAY, HOUR, MINUTE } from '../world/Clock';
import type { Feature } from '../world/Feature';
import { refuse } from '../world/Refusal';
import { read } from '../world/read';

/** How far the clock may be ahead of that of the machine. */
const FURTHEST = 3650 * DAY;

const SPANS: Record<string, number> = { s: 1000, m: MINUTE, h: HOUR, d: DAY };

/**
 * Test commands, which are typed into the game's console. Each feature has its own; these are the ones for the
 * connection and the clock.
 */
export const test: Feature = {
  commands: {
    [Command.GMReq](call, body) {
      const [name, ...words] = read.text(body, 'cmd').trim().split(/\s+/);
      const { role, world } = call;
      if (!world.switches.hasOrders || !TEST_CHANNELS.includes(role.channel)) refuse('无权使用GM指令');
      const orders = new Map(world.features.flatMap(({ orders = {} }) => Object.entries(orders)));
      const order = orders.get(name);
      if (!order) return refuse(`可用指令：${[...orders.keys()].join(' ')}`);
      order(call, words);
      return undefined;
    },
  },

  orders: {
    /** Disconnects the player with a message, like a second login. */
    kick: (call, words) =>
      call.push(Command.ForceCloseResp, { langId: 0, msg: words.join(' ') || '您已被移出游戏' }),

    /** Closes the connection with a notice; the client connects again. */
    close: call => call.push(Command.ServerCloseResp, {}),

    /** Breaks the connection without a notice. */
    drop: ({ world, role }) => world.presenceOf(role.rid)?.drop(),

    /** Leaves heartbeats unanswered until the command is used again. */
    silent({ world: { switches } }) {
      switches.silent = !switches.silent;
    },

    /** Delays everything by a number of milliseconds. */
    delay({ world: { switches } }, [time]) {
      switches.delay = read.word(time, 0, MINUTE);
    },

    /** Refuses a number of requests. */
    refuse({ world: { switches } }, [count = '1']) {
      switches.refusals = read.word(count, 0, 1000);
    },

    /** Moves the server's clock: "clock 3h", "clock 2d", or "clock midnight" for half a minute before it. */
    clock({ world: { clock }, now }, [span = '']) {
      const [, count, unit] = /^(\d+)([smhd])$/.exec(span) ?? [];
      const by = unit ? Number(count) * SPANS[unit] : clock.midnight() - 30_000 - now;
      if (!unit && span !== 'midnight') refuse('clock 3h');
      if (now + by > clock.source() + FURTHEST) refuse('clock 3650d');
      clock.move(by);
    },
  },
};
