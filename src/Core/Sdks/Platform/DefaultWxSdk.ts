import { AbsWxSdk } from './AbsWxSdk';

/** The adapter that `GameSDK` uses for WeChat. */
export class DefaultWxSdk extends AbsWxSdk {}
