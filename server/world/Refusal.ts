/** Ends a request with an explanation for the player. Nothing is changed. */
export class Refusal extends Error {
  /** The id of a text, or a Chinese text that clients translate into the player's language. */
  constructor(readonly reason: number | string) {
    super(`refused: ${reason}`);
  }

  get body(): object {
    const { reason } = this;
    return typeof reason === 'number' ? { errCode: reason } : { errCode: -1, errMsg: reason };
  }
}

export function refuse(reason: number | string): never {
  throw new Refusal(reason);
}

/** For requests that the client never sends, and for typing errors in test commands. */
export function refuseValue(value: string): never {
  return refuse(`无效的参数：${value}`);
}
