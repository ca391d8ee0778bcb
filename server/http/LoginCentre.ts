import type { ServerEntry } from '#game/Protocol/LoginCentre';
import type { Accounts } from '../world/Accounts';
import type { Clock } from '../world/Clock';
import { SERVERS } from '../world/servers';
import { md5 } from './forms';
import { NOTICE } from './notice';

/** Lets players in: checks the signed request, gives a token and names the game servers. */
export class LoginCentre {
  constructor(
    private readonly accounts: Accounts,
    private readonly clock: Clock,
    private readonly clientKey: string,
    /** The servers on which an account has a role. */
    private readonly playedOn: (account: string) => number[],
  ) {}

  answer(form: Record<string, string>, host: string): object {
    const { channel_id: channel = '', user_id: userId = '', sign } = form;
    const isSigned = sign === md5((channel + userId + this.clientKey).toLowerCase());
    if (!isSigned || !userId) return { status: 1 };
    const { account, token } = this.accounts.admit(channel, userId);
    const servers: ServerEntry[] = SERVERS.map(server => ({ ...server, host }));
    const played = this.playedOn(account);
    const own = servers.filter(server => played.includes(server.id));
    return {
      status: 0,
      data: {
        user_id: userId,
        account,
        token,
        d: this.clock.now(),
        server_name_list: servers.map(({ id, name }) => ({ id, name })),
        server: own.at(-1) ?? servers[0],
        notice: NOTICE,
        my_server_list: own,
        server_list: servers,
      },
    };
  }
}
