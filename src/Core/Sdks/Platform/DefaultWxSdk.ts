import { AbsWxSdk } from './AbsWxSdk';

/** The adapter that the facade makes for WeChat. */
export class DefaultWxSdk extends AbsWxSdk {}
