import { AbsBABuff } from '../AbsBABuff';

/** A mark that everybody sees. It does no harm. */
export class Buff207 extends AbsBABuff {}
