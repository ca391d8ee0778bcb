import type { ByteArray } from '../../Buffer/ByteArray';
import { AbstractWorker } from '../AbstractWorker';

export class NullWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return byte === 0xc0;
  }

  override checkType(value: unknown): boolean {
    return value === null || value === undefined;
  }

  override assembly(_value: null | undefined, buffer: ByteArray): void {
    buffer.writeByte(0xc0);
  }

  override disassembly(): null {
    return null;
  }
}
