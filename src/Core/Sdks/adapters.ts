import { DefaultSdk } from './Platform/DefaultSdk';
import { DefaultWxSdk } from './Platform/DefaultWxSdk';
import { LumaroSdk } from './Platform/LumaroSdk';
import { SdkType } from './SdkType';

/** The adapters that are part of the game. */
export const adapters = {
  [SdkType.Def]: DefaultSdk,
  [SdkType.WX]: DefaultWxSdk,
  [SdkType.Lumaro]: LumaroSdk,
};
