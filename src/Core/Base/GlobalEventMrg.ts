import { Emitter, type Listener } from '#engine/Base/Emitter';

/** The one bus on which parts of the game meet that do not know each other. */
export class GlobalEventMrg {
  private static readonly bus = new Emitter();

  static on(name: string, callback: Listener, target?: unknown): void {
    GlobalEventMrg.bus.on(name, callback, target);
  }

  static once(name: string, callback: Listener, target?: unknown): void {
    GlobalEventMrg.bus.once(name, callback, target);
  }

  static off(name: string, callback: Listener, target?: unknown): void {
    GlobalEventMrg.bus.off(name, callback, target);
  }

  static targetOff(target: unknown): void {
    GlobalEventMrg.bus.targetOff(target);
  }

  /** Listeners get a single argument as it stands, and none or several as one list. */
  static emit(name: string, ...args: unknown[]): void {
    GlobalEventMrg.bus.emit(name, args.length === 1 ? args[0] : args);
  }
}
