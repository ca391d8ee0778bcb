import type { ByteArray } from '../../Buffer/ByteArray';
import { AbstractWorker } from '../AbstractWorker';

export class BooleanWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return byte === 0xc2 || byte === 0xc3;
  }

  override checkType(value: unknown): boolean {
    return typeof value === 'boolean';
  }

  override assembly(value: boolean, buffer: ByteArray): void {
    buffer.writeByte(value ? 0xc3 : 0xc2);
  }

  override disassembly(byte: number): boolean {
    return byte === 0xc3;
  }
}
