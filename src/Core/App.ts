import { deployment } from './deployment';
import { SdkType } from './Sdks/SdkType';
import { MathUtils } from './Utils/MathUtils';

/** The settings of this build. */
export class App {
  /** The prefix of all keys that the game stores on the device. */
  static readonly NAME = 'velmora-iap';

  static readonly LOGIN_URL = '/api/login';
  static readonly PROXY_URL = '/server/proxy';
  static readonly INFO_URL = '/server/info';
  static readonly COMPOUNDCOUNT_URL = '/server/compoundCount';

  /** Multiplied into the time scale of every actor's skeletal animation. */
  static readonly AnimSpeedScale = 1;
  /** Seconds between checks for changes to the local save. */
  static readonly SAVE_TIME = 2;

  static readonly DEBUG: boolean = false;
  static readonly NET_LOG: boolean = true;
  static readonly SYNC_LOG: boolean = false;
  static readonly OPEN_GUIDE: boolean = true;
  /** The platform to use if the page names none. */
  static readonly SDK = SdkType.Def;

  static get SERVER_HOSTS(): readonly string[] {
    return deployment.serverHosts;
  }

  static get CLIENT_KEY(): string {
    return deployment.clientKey;
  }

  static getLoginUrl(): string {
    return urlOf(App.LOGIN_URL);
  }

  static getProxyUrl(): string {
    return urlOf(App.PROXY_URL);
  }

  static getInfoUrl(): string {
    return urlOf(App.INFO_URL);
  }

  static getCompoundCountUrl(): string {
    return urlOf(App.COMPOUNDCOUNT_URL);
  }
}

/** Picks a random host for each request. */
function urlOf(path: string): string {
  return MathUtils.randomAverage(App.SERVER_HOSTS) + path;
}
