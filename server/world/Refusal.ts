/** Ends a request: the player is told why, and nothing has changed. */
export class Refusal extends Error {
  /** A text id of the language table, or a text of its own. */
  constructor(readonly reason: number | string) {
    super(`refused: ${reason}`);
  }

  get body(): object {
    return typeof this.reason === 'number' ? { errCode: this.reason } : { errCode: -1, errMsg: this.reason };
  }
}

export function refuse(reason: number | string): never {
  throw new Refusal(reason);
}
