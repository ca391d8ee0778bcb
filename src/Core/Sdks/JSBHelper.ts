/*
 * Sends each request to the phone app as a named call on the native host, with at most one text
 * argument. No method returns an answer; those for login and videos arrive through the `apk...`
 * callbacks of `GameSDK`.
 */
import { device } from '#engine/Device/Device';
import { App } from '../App';
import { SdkType } from './SdkType';

/** Calls the publisher's SDK in the phone app. Elsewhere nothing happens. */
export class JSBHelper {
  static init(): void {
    device.hosts.native?.call('initSdk', JSON.stringify({ debug: App.DEBUG, sdk: SdkType.Lumaro }));
  }

  static login(): void {
    device.hosts.native?.call('login');
  }

  static pay(order: string): void {
    device.hosts.native?.call('pay', order);
  }

  static switchAccount(): void {
    device.hosts.native?.call('switchAccount');
  }

  static report(role: string): void {
    device.hosts.native?.call('report', role);
  }

  static showAd(): void {
    device.hosts.native?.call('showAd');
  }
}
