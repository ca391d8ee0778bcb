import { createHash, randomBytes } from 'node:crypto';
import type { Store } from './Store';

interface Account {
  name: string;
  channel: string;
  /** Digests of the last tokens, one for each page that may be open; the tokens are known to the player alone. */
  tokens: string[];
}

const ACCOUNTS = 'accounts';
const KEPT_TOKENS = 5;

/** Who may log in to the game server: the accounts that the login centre has let in. */
export class Accounts {
  private readonly accounts: Record<string, Account>;

  constructor(private readonly store: Store) {
    this.accounts = Object.assign(Object.create(null), store.read(ACCOUNTS));
  }

  /** Lets a user of a channel in and gives them a token. */
  admit(channel: string, userId: string): { account: string; token: string } {
    const key = `${channel}:${userId}`;
    const account = (this.accounts[key] ??= { name: digest(key).slice(0, 24), channel, tokens: [] });
    const token = randomBytes(24).toString('hex');
    account.tokens = [digest(token), ...account.tokens].slice(0, KEPT_TOKENS);
    this.store.write({ [ACCOUNTS]: this.accounts });
    return { account: account.name, token };
  }

  /** The channel of an account whose token is right, or null. */
  check(account: string, token: string): string | null {
    const found = Object.values(this.accounts).find(item => item.name === account);
    return found?.tokens.includes(digest(token)) ? found.channel : null;
  }
}

function digest(text: string): string {
  return createHash('sha256').update(text).digest('hex');
}
