import { ByteArray } from '../../Buffer/ByteArray';
import { AbstractWorker } from '../AbstractWorker';
import { incomplete } from '../incomplete';
import { readLength, writeLength } from './length';

export class BinaryWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return byte >= 0xc4 && byte <= 0xc6;
  }

  override checkType(value: unknown): boolean {
    return value instanceof ByteArray;
  }

  /** Writes the whole content, wherever the value's cursor stands. */
  override assembly(value: ByteArray, buffer: ByteArray): void {
    writeLength(value.length, 0xc4, buffer);
    buffer.writeBytes(value);
  }

  override disassembly(byte: number, buffer: ByteArray): unknown {
    const length = readLength(byte - 0xc4, buffer);
    return length > buffer.bytesAvailable ? incomplete : copyBytes(length, buffer);
  }
}

/** The next bytes as a buffer of their own, since the one that is read may be used again. */
export function copyBytes(length: number, buffer: ByteArray): ByteArray {
  const bytes = new ByteArray();
  if (length > 0) buffer.readBytes(bytes, 0, length);
  return bytes;
}
