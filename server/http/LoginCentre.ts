import type { Accounts } from '../world/Accounts';
import type { Clock } from '../world/Clock';
import { md5 } from './forms';

export interface ServerEntry {
  id: number;
  name: string;
  /** 1 maintenance, 2 full, 3 smooth, 4 and 5 further states, 6 hidden, 7 new. */
  status: number;
  host: string;
}

/** The game servers that players may see. All of them are this one process. */
const SERVERS: readonly Omit<ServerEntry, 'host'>[] = [
  { id: 1, name: '黎明之城', status: 3 },
  { id: 2, name: '风暴之崖', status: 3 },
  { id: 3, name: '霜月要塞', status: 1 },
  { id: 4, name: '金穗平原', status: 2 },
  { id: 5, name: '翡翠林海', status: 4 },
  { id: 6, name: '余烬荒原', status: 5 },
  { id: 7, name: '无名之地', status: 6 },
  { id: 8, name: '星落港湾', status: 7 },
];

const NOTICE = {
  id: 1,
  content: [
    '欢迎来到 Velmora！',
    '怪物正沿着小路逼近王城。把英雄放在路旁，合并他们，守住城门！',
    '每次登录，国王都会在邮箱里为您留下一份薄礼。',
  ].join('\n'),
};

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
