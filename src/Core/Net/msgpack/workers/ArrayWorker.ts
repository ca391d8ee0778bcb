import type { ByteArray } from '../../Buffer/ByteArray';
import { AbstractWorker } from '../AbstractWorker';
import { incomplete } from '../incomplete';
import { Form, readLength, writeLength } from './length';

export class ArrayWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return (byte >= 0x90 && byte <= 0x9f) || byte === 0xdc || byte === 0xdd;
  }

  override checkType(value: unknown): boolean {
    return Array.isArray(value);
  }

  override assembly(value: unknown[], buffer: ByteArray): void {
    const factory = this.factory!;
    if (value.length < 0x10) buffer.writeByte(0x90 | value.length);
    else writeLength(value.length, 0xdb, buffer, Form.Bits16);
    factory.enter();
    for (let index = 0; index < value.length; index++) factory.write(value[index], buffer);
    factory.leave();
  }

  override disassembly(byte: number, buffer: ByteArray): unknown {
    const factory = this.factory!;
    const count = byte <= 0x9f ? byte & 0x0f : readLength(byte - 0xdb, buffer);
    // Each element takes a byte at least, so a false count ends here and not after a long loop.
    if (count > buffer.bytesAvailable) return incomplete;
    factory.enter();
    const list: unknown[] = [];
    for (let index = 0; index < count; index++) {
      const element = factory.read(buffer);
      if (element === incomplete) return incomplete;
      list.push(element);
    }
    factory.leave();
    return list;
  }
}
