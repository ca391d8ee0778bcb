import { device } from '#engine/Device/Device';
import { CoreConfig } from './Base/CoreConfig';
import { CameraMrg } from './Manager/CameraMrg';
import { TimeMrg } from './Manager/TimeMrg';
import { UIMrg } from './Manager/UIMrg';

/** Starts the framework and updates it every frame. */
export class Core {
  static init(debug: boolean, netLog: boolean, syncLog: boolean): void {
    // The device's clock serves until the first server time arrives.
    TimeMrg.upServerTime(device.nature.now());
    CoreConfig.DEBUG = debug;
    CoreConfig.NETLOG = netLog;
    CoreConfig.SYNCLOG = syncLog;
  }

  static update(dt: number): void {
    TimeMrg.update(dt);
    CameraMrg.update(dt);
    UIMrg.update(dt);
  }
}
