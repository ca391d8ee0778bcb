import { MsgPackError } from './MsgPackError';

export class WorkerPriority {
  static readonly DEFAULT_PRIORITY = -50;

  constructor() {
    throw new MsgPackError('WorkerPriority cannot be instantiated.');
  }
}
