import { LoginMrg } from '../../../../Manager/LoginMrg';
import type { FriendEntry } from '../../../../Protocol/Friend';
import { AbsPersonCom } from '../../../Coms/Person/AbsPersonCom';

/** Somebody in the lists of friends, with the server over the name. */
export abstract class AbsFriendCom extends AbsPersonCom<FriendEntry> {
  protected override nameOf({ name, si }: FriendEntry): string {
    const server = LoginMrg.ins.getServerName(si);
    return server ? `(${server})\n${name}` : name;
  }
}
