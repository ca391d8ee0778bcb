/** Ends a request: the player is told why, and nothing has changed. */
export class Refusal extends Error {
  /** The id of a text, or what is said in Chinese: clients know it by that wording, and say it in the player's language. */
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

/** For what no screen of ours asks, and what is misspelt in an order. */
export function refuseValue(value: string): never {
  return refuse(`无效的参数：${value}`);
}
