import { AbsConfig } from '#core/Config/AbsConfig';
import { PrivilegeData } from './Item/PrivilegeData';

/** The privileges that can be bought. */
export class PrivilegeCfg extends AbsConfig<PrivilegeData> {
  static get ins(): PrivilegeCfg {
    return PrivilegeCfg.only(PrivilegeCfg, PrivilegeData);
  }
}
