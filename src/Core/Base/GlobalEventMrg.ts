import { type Args, Emitter, type Listener } from '#engine/Base/Emitter';

/** The arguments of the events on the bus, by event name. Each table of event names adds its own here. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declarations beside the tables of names
export interface GlobalEvents {}

/** Listeners receive a single argument as it is, and none or several as one list. */
type Heard<A> = A extends [infer Only] ? Only : A;
type GlobalListener<Name> = { call(argument: Heard<Args<GlobalEvents, Name>>): void }['call'];

/** The global event bus, for parts of the game that do not know each other. */
export class GlobalEventMrg {
  private static readonly bus = new Emitter<Record<string, any[]>>();

  static on<Name extends string>(name: Name, callback: GlobalListener<Name>, target?: unknown): void {
    GlobalEventMrg.bus.on(name, callback as Listener, target);
  }

  static once<Name extends string>(name: Name, callback: GlobalListener<Name>, target?: unknown): void {
    GlobalEventMrg.bus.once(name, callback as Listener, target);
  }

  static off<Name extends string>(name: Name, callback: GlobalListener<Name>, target?: unknown): void {
    GlobalEventMrg.bus.off(name, callback as Listener, target);
  }

  static targetOff(target: unknown): void {
    GlobalEventMrg.bus.targetOff(target);
  }

  static emit<Name extends string>(name: Name, ...args: Args<GlobalEvents, Name>): void {
    const list: unknown[] = args;
    GlobalEventMrg.bus.emit<string>(name, list.length === 1 ? list[0] : list);
  }
}
