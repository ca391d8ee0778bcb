import { Logger } from '../Base/Logger';
import { ZlipPacket } from './ZlipPacket';

/** The archive "Config/data": the texts of all tables, and the documents that their cells name. */
export class ConfigData {
  private static packet: ZlipPacket | null = null;

  static get isReady(): boolean {
    return ConfigData.packet !== null;
  }

  /** Opens the archive once. Returns false if the bytes are damaged, so that they can be loaded again. */
  static init(bytes: Uint8Array): boolean {
    if (ConfigData.packet) return true;
    try {
      ConfigData.packet = new ZlipPacket(bytes);
      return true;
    } catch (error) {
      Logger.error('Config', error);
      return false;
    }
  }

  /** The text of this name; "" if the archive lacks it, null if there is no archive yet. */
  static readString(name: string): string | null {
    return ConfigData.packet?.readString(name) ?? null;
  }
}
