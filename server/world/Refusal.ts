import { idOfText } from './texts';

/** Ends a request: the player is told why, and nothing has changed. */
export class Refusal extends Error {
  /** The id of a text or, easier to read, the text in Chinese. */
  constructor(readonly reason: number | string) {
    super(`refused: ${reason}`);
  }

  get body(): object {
    const id = typeof this.reason === 'number' ? this.reason : idOfText(this.reason);
    return id ? { errCode: id } : { errCode: -1, errMsg: this.reason };
  }
}

export function refuse(reason: number | string): never {
  throw new Refusal(reason);
}
