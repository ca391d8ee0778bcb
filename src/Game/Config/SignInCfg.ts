import { AbsConfig } from '#core/Config/AbsConfig';
import { SignInData } from './Item/SignInData';

/** The seven days of the sign-in. */
export class SignInCfg extends AbsConfig<SignInData> {
  static get ins(): SignInCfg {
    return SignInCfg.only(SignInCfg, SignInData);
  }
}
