import type { ServerEntry } from '#game/Protocol/LoginCentre';
import type { Accounts } from '../world/Accounts';
import { SERVERS } from '../world/servers';
import type { World } from '../world/World';
import { md5 } from './forms';
import { NOTICE } from './notice';

/** Admits players: checks the signed request, and answers with a token and the game servers. */
export class LoginCentre {
  constructor(
    private readonly accounts: Accounts,
    private readonly world: World,
    private readonly clientKey: string,
  ) {}

  answer(form: Record<string, string>, host: string): object {
    const { channel_id: channel = '', user_id: userId = '', sign } = form;
    const isSigned = sign === md5((channel + userId + this.clientKey).toLowerCase());
    if (!isSigned) console.warn('Refused a login: the page was built with another VELMORA_CLIENT_KEY.');
    if (!isSigned || !userId) return { status: 1 };
    const { account, token } = this.accounts.admit(channel, userId);
    const servers: ServerEntry[] = SERVERS.map(server => ({ ...server, host }));
    const own = servers.filter(({ id }) => this.world.roleOf(account, id));
    const [last] = own.toSorted((a, b) => this.lastSeen(account, b.id) - this.lastSeen(account, a.id));
    return {
      status: 0,
      data: {
        user_id: userId,
        account,
        token,
        d: this.world.clock.now(),
        server_name_list: servers.map(({ id, name }) => ({ id, name })),
        server: last ?? servers[0],
        notice: NOTICE,
        my_server_list: own,
        server_list: servers,
      },
    };
  }

  /**
   * When the account's role on a server was last played. A page that has just been closed may still count as online.
   */
  private lastSeen(account: string, serverId: number): number {
    const { rid, leftAt } = this.world.roleOf(account, serverId)!;
    return this.world.presenceOf(rid) ? this.world.clock.now() : leftAt;
  }
}
