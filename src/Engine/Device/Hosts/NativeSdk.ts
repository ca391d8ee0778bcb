/** The static methods of the app's wrapper around its publisher's SDK. */
export type NativeMethod = 'initSdk' | 'login' | 'pay' | 'switchAccount' | 'report' | 'showAd';

/**
 * The way from the game into the app. A method takes one text or nothing and returns nothing; the app answers
 * later, through the object that the game exposes to it.
 */
export interface NativeSdk {
  call(method: NativeMethod, text?: string): void;
}
