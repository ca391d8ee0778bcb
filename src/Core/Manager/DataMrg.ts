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

/** A manager that keeps part of its state on the device, under its registered class name. */
export interface SaveableManager {
  /** Restores its part of a save; without one it starts from its defaults. */
  setData(data?: any): void;
  /** Plain values only. */
  getData(): unknown;
  newDay(): void;
}

/** The managers' parts, and when they were saved, in the server's milliseconds. */
type SavedParts = { time?: number } & Record<string, unknown>;

/** A save as it is stored: the parts under the version of their format, or nothing yet. */
export type LocalSaveBlob = Record<string, SavedParts | undefined>;

/** Stores the save of the player who is logged in. `GameSDK` sets itself as the store. */
export interface SaveStore {
  readonly sdkType: number;
  /** Returns false if the device refused. */
  saveData(save: LocalSaveBlob): boolean;
}

const NOTICE_ID = `${App.NAME}_game_notice_id`;
const LOG_EVENT = `${App.NAME}_game_log_event`;
const LOG_ACCOUNT = `${App.NAME}_game_log_account`;

/** Saves and restores the state that is kept only on the device. */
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

  /** Restores a save into the managers, and from then on saves their changes. */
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
   * Saves what has changed since the last call. Called by a timer, and before another save is read, so that the last
   * changes reach the save that they belong to.
   */
  static save(): void {
    if (!DataMrg.isSaving || DataMrg.isCleared) return;
    const parts: SavedParts = {};
    for (const [name, manager] of DataMrg.managers) parts[name] = manager.getData();
    const digest = md5(JSON.stringify(parts));
    if (digest === DataMrg.savedDigest) return;
    parts.time = TimeMrg.serverTime;
    const refused = DataMrg.store?.saveData({ [DataMrg.versions]: parts }) === false;
    DataMrg.savedDigest = refused ? '' : digest;
  }

  /** Empties the save, and stops saving until the game is restarted. */
  static clear(): void {
    DataMrg.isCleared = true;
    DataMrg.store?.saveData({});
  }

  /** The last notice that the player has seen; 0 for none. */
  static getNoticeId(): number {
    return Number.parseInt(device.storage.get(NOTICE_ID) ?? '', 10) || 0;
  }

  static setNoticeId(id: number): void {
    device.storage.set(NOTICE_ID, String(id));
  }

  /** Whether the event log is on, as last reported by its service. */
  static isLogEvent(): boolean {
    return (device.storage.get(LOG_EVENT) || 'true') === 'true';
  }

  static setLogEvent(isOn: boolean): void {
    device.storage.set(LOG_EVENT, String(isOn));
  }

  /** Identifies the device in the event log while the player has no account. */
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

  /** If one manager fails on its old data, the others must still get theirs. */
  private static tellManagers(tell: (manager: SaveableManager, name: string) => void): void {
    for (const [name, manager] of DataMrg.managers) runSafely(() => tell(manager, name));
  }
}
