import type { ByteArray } from '../../Buffer/ByteArray';
import { utf8Length } from '../../Buffer/utf8';
import { AbstractWorker } from '../AbstractWorker';
import { incomplete } from '../incomplete';
import { MsgPackFlags } from '../MsgPackFlags';
import { copyBytes } from './BinaryWorker';
import { Form, readLength, writeLength } from './length';

export class StringWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return (byte >= 0xa0 && byte <= 0xbf) || (byte >= 0xd9 && byte <= 0xdb);
  }

  override checkType(value: unknown): boolean {
    return typeof value === 'string';
  }

  override assembly(value: string, buffer: ByteArray): void {
    const length = utf8Length(value);
    if (length < 0x20) {
      buffer.writeByte(0xa0 | length);
    } else {
      const isOldForm = this.factory?.checkFlag(MsgPackFlags.SPEC2013_COMPATIBILITY);
      writeLength(length, 0xd9, buffer, isOldForm ? Form.Bits16 : Form.Bits8);
    }
    buffer.writeUTFBytes(value);
  }

  override disassembly(byte: number, buffer: ByteArray): unknown {
    const length = byte <= 0xbf ? byte & 0x1f : readLength(byte - 0xd9, buffer);
    if (length > buffer.bytesAvailable) return incomplete;
    const asBytes = this.factory?.checkFlag(MsgPackFlags.READ_STRING_AS_BYTE_ARRAY);
    return asBytes ? copyBytes(length, buffer) : buffer.readUTFBytes(length);
  }
}
