import { idOfText } from './texts';

/** Ends a request: the player is told why, and nothing has changed. */
export class Refusal extends Error {
  /** The id of a text or, easier to read, the text in Chinese. */
  constructor(readonly reason: number | string) {
    super(`refused: ${reason}`);
  }

  get body(): object {
    const { reason } = this;
    if (typeof reason === 'number') return { errCode: reason };
    // A client that has the text says it in the player's language.
    return { errCode: idOfText(reason) ?? -1, errMsg: reason };
  }
}

export function refuse(reason: number | string): never {
  throw new Refusal(reason);
}

/** For what no screen of ours asks, and what is misspelt in an order. */
export function refuseValue(value: string): never {
  return refuse(`无效的参数：${value}`);
}
