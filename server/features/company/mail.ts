import { Command } from '#core/Net/Command';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { type MailInfo, MailState } from '#game/Protocol/Mail';
import type { Feature } from '../../world/Feature';
import type { Letter } from '../../world/Letter';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';

declare module '../../world/Role' {
  interface Role {
    /** The newest first. */
    mails: MailInfo[];
    nextMailId: number;
  }
}

/** The maximum number of mails. Beyond it, the oldest is deleted, and those that were read and emptied go first. */
const MOST = 100;

const WELCOME = 1;
const POCKET_MONEY: ItemAmount = [
  [1, 5000],
  [2, 300],
  [36, 2],
];
const SMALL_CHANGE: ItemAmount = [[1, 500]];

/** The mailbox. */
export const mail: Feature = {
  parts: {
    nextMailId: () => 1,
    mails(role, { clock }) {
      role.mails = [];
      const params = { name: role.profile.name };
      post(role, { mailId: WELCOME, params, items: POCKET_MONEY }, clock.now());
      return role.mails;
    },
  },

  newDay(role, world) {
    world.write(role, {
      title: '管家的薄礼',
      text: '昨晚数了数国库，多出几枚硬币。您今天也来上班了，拿去喝杯热的。',
      items: SMALL_CHANGE,
    });
  },

  deliver(role, letter, world) {
    const { length } = role.mails;
    const mail = post(role, letter, world.clock.now());
    const presence = world.presenceOf(role.rid);
    // An old mail may have been deleted for it.
    if (role.mails.length > length) presence?.send(Command.NewMailNotifyResp, { mail });
    else presence?.send(Command.MailListResp, { l: role.mails });
    world.save(role);
  },

  commands: {
    [Command.MailListReq]: ({ role }) => ({ l: role.mails }),

    [Command.OpenMailReq]({ role }, body) {
      const mail = findMail(role, read.int(body, 'id'));
      if (mail.st === MailState.Unread) mail.st = MailState.Read;
      return { info: stateOf(mail) };
    },

    [Command.ExtractAttachReq]({ role, purse }, body) {
      const mail = findMail(role, read.int(body, 'id'));
      if (!hasItems(mail)) refuse('没有可领取的附件');
      purse.grant(takeItems(mail));
      return { info: stateOf(mail) };
    },

    [Command.ExtractAllhReq]({ role, purse }) {
      const mails = role.mails.filter(hasItems);
      if (mails.length === 0) refuse('没有可领取的附件');
      purse.grant(mails.flatMap(takeItems));
      return { list: mails.map(stateOf), items: purse.takeRewards() };
    },

    [Command.DelMailReq]({ role }) {
      const done = role.mails.filter(isDone);
      if (done.length === 0) refuse('没有可删除的邮件');
      role.mails = role.mails.filter(mail => !isDone(mail));
      return { ids: done.map(({ id }) => id) };
    },
  },

  orders: {
    mail: ({ world, role }, words) =>
      world.write(role, { title: 'GM', text: words.join(' '), items: SMALL_CHANGE }),
  },
};

function post(role: Role, letter: Letter, time: number): MailInfo {
  const isWritten = 'title' in letter;
  const mail: MailInfo = {
    id: role.nextMailId++,
    sid: isWritten ? 0 : letter.mailId,
    ti: isWritten ? letter.title : '',
    ct: isWritten ? letter.text : '',
    pl: isWritten ? {} : (letter.params ?? {}),
    time,
    st: MailState.Unread,
    ah: (letter.items ?? []).flat(),
  };
  role.mails.unshift(mail);
  if (role.mails.length > MOST) {
    const done = role.mails.findLastIndex(isDone);
    role.mails.splice(done >= 0 ? done : MOST, 1);
  }
  return mail;
}

function findMail({ mails }: Role, id: number): MailInfo {
  return mails.find(mail => mail.id === id) ?? refuse('邮件已经不在了');
}

function stateOf({ id, st }: MailInfo) {
  return { id, st };
}

function hasItems({ st, ah }: MailInfo): boolean {
  return st !== MailState.Taken && ah.length > 0;
}

/** Whether the mail has been read and its items have been taken. */
function isDone(mail: MailInfo): boolean {
  return mail.st !== MailState.Unread && !hasItems(mail);
}

function takeItems(mail: MailInfo): number[][] {
  mail.st = MailState.Taken;
  const pairs = mail.ah.length / 2;
  return Array.from({ length: pairs }, (_, index) => mail.ah.slice(index * 2, index * 2 + 2));
}
