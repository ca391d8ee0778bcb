import { AbstractWorker } from '../AbstractWorker';
import { MsgPackError } from '../MsgPackError';

/** Names the extension formats, which the game's protocol does not use. */
export class ExtensionWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return (byte >= 0xd4 && byte <= 0xd8) || (byte >= 0xc7 && byte <= 0xc9);
  }

  override assembly(): never {
    throw new MsgPackError('Extension format not supported.');
  }

  override disassembly(): never {
    throw new MsgPackError('Extension format not supported.');
  }
}
