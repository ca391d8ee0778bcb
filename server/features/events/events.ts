import { Command } from '#core/Net/Command';
import { ActivityCfg } from '#game/Config/ActivityCfg';
import { ActivityType } from '#game/Config/Ids/ActivityType';
import type { ActivityEntry } from '#game/Protocol/Activity';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { World } from '../../world/World';

declare module '../../world/World' {
  interface Common {
    /** Kinds of events that were closed early. */
    closedEvents: ActivityType[];
  }
}

export interface TimedEvent {
  isOpen: boolean;
  /** The number of earlier events of its kind. */
  run: number;
  /** The number of its current day, from 1. */
  day: number;
  end: number;
}

/** How many days each event lasts. The next of its kind follows at once. */
const DAYS: Readonly<Record<ActivityType, number>> = {
  [ActivityType.BattlePass]: 42,
  [ActivityType.WeekSignin]: 7,
  [ActivityType.Carnival]: 28,
};

/** Opens and closes the timed events. */
export const events: Feature = {
  common: {
    closedEvents: () => [],
  },

  login: (_role, world) => ({ activity: openEntries(world) }),

  tellNewDay: tellEvents,

  orders: {
    /** Closes the events of a kind, or opens them again. */
    event({ world }, [kind]) {
      const type = Number(kind) as ActivityType;
      if (!(type in DAYS)) refuse('event 1|2|3');
      const { common } = world;
      const isClosed = common.closedEvents.includes(type);
      common.closedEvents = isClosed
        ? common.closedEvents.filter(closed => closed !== type)
        : [...common.closedEvents, type];
      for (const { role } of world.present) world.happen(role, tellEvents);
    },
  },
};

/** The state of the current event of a kind. */
export function eventOf(type: ActivityType, { clock, common }: World): TimedEvent {
  const age = Math.max(0, clock.day() - clock.day(common.openedAt));
  const day = (age % DAYS[type]) + 1;
  return {
    isOpen: !common.closedEvents.includes(type),
    run: Math.floor(age / DAYS[type]),
    day,
    end: clock.midnight(clock.now(), DAYS[type] - day + 1),
  };
}

function openEntries(world: World): ActivityEntry[] {
  return ActivityCfg.ins.list.flatMap(({ id, type }) => {
    const { isOpen, end } = eventOf(type, world);
    return isOpen ? [{ id, et: end }] : [];
  });
}

function tellEvents(call: Call): void {
  const open = openEntries(call.world);
  const closed = ActivityCfg.ins.list.filter(({ id }) => !open.some(entry => entry.id === id));
  call.push(Command.ActivityInfoChangeResp, { sl: open, el: closed.map(({ id }) => id) });
}
