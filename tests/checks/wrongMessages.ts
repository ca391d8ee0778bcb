import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Call } from '../../server/world/Call';
import type { Feature } from '../../server/world/Feature';
import { read } from '../../server/world/read';

// Nothing here runs. The compiler checks the data of each command in client and server: if it accepted one of these
// lines, it would report an unused "@ts-expect-error".

export const wrongAnswers: Feature['commands'] = {
  // @ts-expect-error the reply has "name"
  [Command.RenameReq]: () => ({ nickname: 'Velmora' }),
  // @ts-expect-error "lv" is a number
  [Command.LevelUpgradeReq]: () => ({ lv: '2' }),
  // @ts-expect-error the answer comes as `ShopInfoResp`
  [Command.ShopBuyReq]: () => ({}),
  // @ts-expect-error the request has "head"
  [Command.HeadIconReq]: (_call, body) => ({ head: read.int(body, 'icon') }),
};

export function sendWrongly({ push }: Call): void {
  const client = GameClient.ins;
  // @ts-expect-error the push has "gid"
  push(Command.GangDisbandResp, { id: 1 });
  // @ts-expect-error the request has "name"
  client.send(Command.RenameReq, { nickname: 'Velmora' });
  // @ts-expect-error it wants a body
  client.send(Command.RenameReq);
  // @ts-expect-error it has none
  client.send(Command.MailListReq, { id: 1 });
  // @ts-expect-error the reply has "name"
  client.onNetCmd(Command.RenameResp, ({ nickname }: { nickname: string }) => nickname, null);
}
