import { Logger } from '../Base/Logger';
import { ZlipPacket } from './ZlipPacket';

/** The archive "Config/data": the texts of all tables, and the documents that their cells name. */
export class ConfigData {
  private static packet: ZlipPacket | null = null;

  static get isReady(): boolean {
    return ConfigData.packet !== null;
  }

  /** Opens the archive, once; false when the bytes are damaged, so that it can be loaded anew. */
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

  /** The text of that name, "" when the archive lacks it, null while there is no archive. */
  static readString(name: string): string | null {
    return ConfigData.packet?.readString(name) ?? null;
  }
}
