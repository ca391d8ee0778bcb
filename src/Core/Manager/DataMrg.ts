import { md5 } from 'js-md5';
import { runSafely } from '#engine/Base/reportError';
import { device } from '#engine/Device/Device';
import { App } from '../App';
import { GlobalEvent } from '../Base/GlobalEvent';
import { GlobalEventMrg } from '../Base/GlobalEventMrg';
import { Logger } from '../Base/Logger';
import { ClassUtils } from '../Utils/ClassUtils';
import { DateTimeUtils } from '../Utils/DateTimeUtils';
import { MathUtils } from '../Utils/MathUtils';
import { TimeMrg } from './TimeMrg';

/** A manager with a part of its state on the device. Its registered class name is the part's key. */
export interface SaveableManager {
  /** Takes over its part of a save; without one it starts from its defaults. */
  setData(data?: any): void;
  /** Plain values only. */
  getData(): unknown;
  newDay(): void;
}

/** The parts of the managers, and the server's time of the save in milliseconds. */
type SavedParts = { time?: number } & Record<string, unknown>;

/** A save as it is stored: the parts under the version of their form, or nothing yet. */
export type LocalSaveBlob = Record<string, SavedParts | undefined>;

/** Keeps the save of the player who is logged in. The platform facade introduces itself as this. */
export interface SaveStore {
  readonly sdkType: number;
  /** False when the device refused. */
  saveData(save: LocalSaveBlob): boolean;
}

const NOTICE_ID = `${App.NAME}_game_notice_id`;
const LOG_EVENT = `${App.NAME}_game_log_event`;
const LOG_ACCOUNT = `${App.NAME}_game_log_account`;

/** The part of the player's state that lives on the device only. */
export class DataMrg {
  static readonly versions = 'v1.01';
  static store: SaveStore | null = null;

  private static readonly managers = new Map<string, SaveableManager>();
  private static isSaving = false;
  private static isCleared = false;
  private static savedDigest = '';

  static register(manager: SaveableManager): void {
    const name = ClassUtils.getClassName(manager);
    if (!DataMrg.managers.has(name)) DataMrg.managers.set(name, manager);
  }

  /** Hands a save to the managers, and from then on saves what changes. */
  static init(save: LocalSaveBlob | null): void {
    Logger.log('========== DataMrg.init');
    const parts = save?.[DataMrg.versions] ?? {};
    DataMrg.tellManagers((manager, name) => manager.setData(parts[name]));
    DataMrg.isSaving = true;
    TimeMrg.timer.add(DataMrg.save, DataMrg, App.SAVE_TIME);
    GlobalEventMrg.on(GlobalEvent.NewDay, DataMrg.onNewDay, DataMrg);
    if (parts.time && DateTimeUtils.checkLastDay(parts.time)) DataMrg.onNewDay();
  }

  /**
   * Writes what has changed since the last time. Besides the timer, whoever is about to read another save
   * calls it first, so that the last changes reach the save that they belong to.
   */
  static save(): void {
    if (!DataMrg.isSaving || DataMrg.isCleared) return;
    const parts: SavedParts = {};
    for (const [name, manager] of DataMrg.managers) parts[name] = manager.getData();
    const digest = md5(JSON.stringify(parts));
    if (digest === DataMrg.savedDigest) return;
    parts.time = TimeMrg.serverTime;
    const refused = DataMrg.store?.saveData({ [DataMrg.versions]: parts }) === false;
    if (!refused) DataMrg.savedDigest = digest;
  }

  /** Empties the save and leaves it so for the rest of the run. */
  static clear(): void {
    DataMrg.isCleared = true;
    DataMrg.store?.saveData({});
  }

  /** The notice that the player has seen last, 0 for none. */
  static getNoticeId(): number {
    return Number.parseInt(device.storage.get(NOTICE_ID) ?? '', 10) || 0;
  }

  static setNoticeId(id: number): void {
    device.storage.set(NOTICE_ID, String(id));
  }

  /** Whether the event log is on, as its service said last. */
  static isLogEvent(): boolean {
    return (device.storage.get(LOG_EVENT) || 'true') === 'true';
  }

  static setLogEvent(isOn: boolean): void {
    device.storage.set(LOG_EVENT, String(isOn));
  }

  /** Stands for the device in the event log while the player has no account. */
  static getAccountIdentify(): string {
    const known = device.storage.get(LOG_ACCOUNT);
    if (known) return known;
    const type = DataMrg.store?.sdkType ?? App.SDK;
    const chance = MathUtils.randomInt(10000, 99999);
    const made = md5(`${App.NAME}_${type}_${device.nature.now()}_${chance}`);
    device.storage.set(LOG_ACCOUNT, made);
    return made;
  }

  private static onNewDay(): void {
    if (!DataMrg.isCleared) DataMrg.tellManagers(manager => manager.newDay());
  }

  /** One manager that stumbles over its old data must not keep the others from theirs. */
  private static tellManagers(tell: (manager: SaveableManager, name: string) => void): void {
    for (const [name, manager] of DataMrg.managers) runSafely(() => tell(manager, name));
  }
}
