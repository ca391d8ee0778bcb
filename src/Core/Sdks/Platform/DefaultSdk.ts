import { deployment } from '../../deployment';
import { LogEventHelper } from '../../Net/LogEventHelper';
import { AbsSDK } from '../AbsSDK';
import { SdkType } from '../SdkType';

/** A plain web page. */
export class DefaultSdk extends AbsSDK {
  constructor(params: Record<string, string>, sdkType = SdkType.Def, platform = 0, channel = 'test-v') {
    super(params, sdkType, platform, channel);
  }

  override login(): void {
    LogEventHelper.loginStart();
    this.loginToCenter('');
  }

  override get company(): string {
    return deployment.company;
  }

  override get copyright(): string {
    return deployment.copyright;
  }
}
