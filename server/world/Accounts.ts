import { createHash, randomBytes } from 'node:crypto';
import type { Store } from './Store';

interface Account {
  channel: string;
  /** Digests of the last tokens, one for each page that may be open. The tokens themselves are not stored. */
  tokens: string[];
}

const NAME = /^[0-9a-f]{24}$/;
const KEPT_TOKENS = 5;

/** The accounts that the login centre has admitted, which may log in to the game server. */
export class Accounts {
  constructor(private readonly store: Store) {}

  /** Admits a user of a channel, and returns a token. */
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

  /** A damaged record counts as missing: the next admission writes a new one. */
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
