import { DefaultSdk } from './Platform/DefaultSdk';
import { DefaultWxSdk } from './Platform/DefaultWxSdk';
import { LumaroSdk } from './Platform/LumaroSdk';
import { SdkType } from './SdkType';

/** The adapters that the game is made with. */
export const adapters = {
  [SdkType.Def]: DefaultSdk,
  [SdkType.WX]: DefaultWxSdk,
  [SdkType.Lumaro]: LumaroSdk,
};
