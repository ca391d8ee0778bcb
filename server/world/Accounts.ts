import { createHash, randomBytes } from 'node:crypto';
import type { Store } from './Store';

interface Account {
  channel: string;
  /** Digests of the last tokens, one for each page that may be open; the tokens are known to the player alone. */
  tokens: string[];
}

const NAME = /^[0-9a-f]{24}$/;
const KEPT_TOKENS = 5;

/** Who may log in to the game server: the accounts that the login centre has let in. */
export class Accounts {
  constructor(private readonly store: Store) {}

  /** Lets a user of a channel in and gives them a token. */
  admit(channel: string, userId: string): { account: string; token: string } {
    const account = digest(`${channel}:${userId}`).slice(0, 24);
    const token = randomBytes(24).toString('hex');
    const tokens = [digest(token), ...(this.read(account)?.tokens ?? [])].slice(0, KEPT_TOKENS);
    this.store.write({ [recordOf(account)]: { channel, tokens } satisfies Account });
    return { account, token };
  }

  /** The channel of an account whose token is right, or null. */
  check(account: string, token: string): string | null {
    const found = NAME.test(account) ? this.read(account) : null;
    return found?.tokens.includes(digest(token)) ? found.channel : null;
  }

  /** A damaged one is as good as none: the next admission writes it anew. */
  private read(account: string): Account | null {
    try {
      return this.store.read(recordOf(account)) as Account | null;
    } catch (error) {
      if (error instanceof SyntaxError) return null;
      throw error;
    }
  }
}

function recordOf(account: string): string {
  return `account ${account}`;
}

function digest(text: string): string {
  return createHash('sha256').update(text).digest('hex');
}
