import type { ByteArray } from '../../Buffer/ByteArray';
import { AbstractWorker } from '../AbstractWorker';
import { incomplete } from '../incomplete';

const WORD = 2 ** 32;

/** Bytes after each of the first bytes 0xca to 0xd3. */
const SIZES = [4, 8, 1, 2, 4, 8, 1, 2, 4, 8];

export class NumberWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return byte < 0x80 || byte >= 0xe0 || (byte >= 0xca && byte <= 0xd3);
  }

  override checkType(value: unknown): boolean {
    return typeof value === 'number';
  }

  /** Whole numbers take the smallest form that holds them, and a fraction's where 64 bits do not. */
  override assembly(value: number, buffer: ByteArray): void {
    if (!Number.isInteger(value) || value >= WORD * WORD || value < (WORD * WORD) / -2) {
      buffer.writeByte(0xcb);
      buffer.writeDouble(value);
    } else if (value >= 0) {
      writePositive(value, buffer);
    } else {
      writeNegative(value, buffer);
    }
  }

  override disassembly(byte: number, buffer: ByteArray): unknown {
    if (byte < 0x80) return byte;
    if (byte >= 0xe0) return byte - 256;
    if (buffer.bytesAvailable < SIZES[byte - 0xca]) return incomplete;
    switch (byte) {
      case 0xca:
        return buffer.readFloat();
      case 0xcb:
        return buffer.readDouble();
      case 0xcc:
        return buffer.readUnsignedByte();
      case 0xcd:
        return buffer.readUnsignedShort();
      case 0xce:
        return buffer.readUnsignedInt();
      case 0xcf:
        return buffer.readUnsignedInt() * WORD + buffer.readUnsignedInt();
      case 0xd0:
        return buffer.readByte();
      case 0xd1:
        return buffer.readShort();
      case 0xd2:
        return buffer.readInt();
      default:
        return buffer.readInt() * WORD + buffer.readUnsignedInt();
    }
  }
}

function writePositive(value: number, buffer: ByteArray): void {
  if (value < 0x80) {
    buffer.writeByte(value);
  } else if (value < 0x100) {
    buffer.writeByte(0xcc);
    buffer.writeByte(value);
  } else if (value < 0x10000) {
    buffer.writeByte(0xcd);
    buffer.writeUnsignedShort(value);
  } else if (value < WORD) {
    buffer.writeByte(0xce);
    buffer.writeUnsignedInt(value);
  } else {
    buffer.writeByte(0xcf);
    writeWords(value, buffer);
  }
}

function writeNegative(value: number, buffer: ByteArray): void {
  if (value >= -0x20) {
    buffer.writeByte(value);
  } else if (value >= -0x80) {
    buffer.writeByte(0xd0);
    buffer.writeByte(value);
  } else if (value >= -0x8000) {
    buffer.writeByte(0xd1);
    buffer.writeShort(value);
  } else if (value >= -0x80000000) {
    buffer.writeByte(0xd2);
    buffer.writeInt(value);
  } else {
    buffer.writeByte(0xd3);
    writeWords(value, buffer);
  }
}

function writeWords(value: number, buffer: ByteArray): void {
  const high = Math.floor(value / WORD);
  buffer.writeInt(high);
  buffer.writeUnsignedInt(value - high * WORD);
}
