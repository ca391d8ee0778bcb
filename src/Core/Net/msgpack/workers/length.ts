import type { ByteArray } from '../../Buffer/ByteArray';

/** The forms of a length or count, as they follow one another in the first bytes of each kind. */
export const Form = { Bits8: 0, Bits16: 1, Bits32: 2 } as const;

/** Writes the kind's first byte for the smallest form that holds the length, and the length. */
export function writeLength(
  length: number,
  kind: number,
  buffer: ByteArray,
  smallest: number = Form.Bits8,
): void {
  if (length < 0x100 && smallest === Form.Bits8) {
    buffer.writeByte(kind);
    buffer.writeByte(length);
  } else if (length < 0x10000) {
    buffer.writeByte(kind + Form.Bits16);
    buffer.writeUnsignedShort(length);
  } else {
    buffer.writeByte(kind + Form.Bits32);
    buffer.writeUnsignedInt(length);
  }
}

/** Reads a length; it is infinite when it is not all there. */
export function readLength(form: number, buffer: ByteArray): number {
  if (buffer.bytesAvailable < 1 << form) return Number.POSITIVE_INFINITY;
  if (form === Form.Bits8) return buffer.readUnsignedByte();
  return form === Form.Bits16 ? buffer.readUnsignedShort() : buffer.readUnsignedInt();
}
