import { decodeUtf8, encodeUtf8 } from './utf8';

export type Endian = typeof ByteArray.BIG_ENDIAN | typeof ByteArray.LITTLE_ENDIAN;

/**
 * A growing byte buffer with one cursor for reading and writing. Reading past the end throws a `RangeError`: check
 * `bytesAvailable` first if the bytes are not trusted.
 */
export class ByteArray {
  static readonly BIG_ENDIAN = 'bigEndian';
  static readonly LITTLE_ENDIAN = 'littleEndian';

  private bytes: Uint8Array;
  private view: DataView;
  private _length: number;
  private _position = 0;
  private littleEndian = false;

  /** Works on the given bytes themselves, not on a copy. */
  constructor(bytes: Uint8Array = new Uint8Array(0)) {
    this.bytes = bytes;
    this.view = viewOf(bytes);
    this._length = bytes.length;
  }

  /** The byte order of multi-byte values; big-endian by default. */
  get endian(): Endian {
    return this.littleEndian ? ByteArray.LITTLE_ENDIAN : ByteArray.BIG_ENDIAN;
  }

  set endian(value: Endian) {
    this.littleEndian = value === ByteArray.LITTLE_ENDIAN;
  }

  get length(): number {
    return this._length;
  }

  get position(): number {
    return this._position;
  }

  /** A position past the end fills the gap with zeros. */
  set position(value: number) {
    this._position = Math.min(value, this._length);
    if (value === this._position) return;
    const end = this.reserve(value - this._position);
    this.bytes.fill(0, end, value);
  }

  get bytesAvailable(): number {
    return this._length - this._position;
  }

  /** The written bytes. This is not a copy: the next write changes them. */
  get buffer(): Uint8Array {
    return this.bytes.subarray(0, this._length);
  }

  /** Empties the buffer but keeps its memory. */
  clear(): void {
    this._length = 0;
    this._position = 0;
  }

  // Reading

  readByte(): number {
    return this.view.getInt8(this.pass(1));
  }

  readUnsignedByte(): number {
    return this.bytes[this.pass(1)];
  }

  readShort(): number {
    return this.view.getInt16(this.pass(2), this.littleEndian);
  }

  readUnsignedShort(): number {
    return this.view.getUint16(this.pass(2), this.littleEndian);
  }

  readInt(): number {
    return this.view.getInt32(this.pass(4), this.littleEndian);
  }

  readUnsignedInt(): number {
    return this.view.getUint32(this.pass(4), this.littleEndian);
  }

  readFloat(): number {
    return this.view.getFloat32(this.pass(4), this.littleEndian);
  }

  readDouble(): number {
    return this.view.getFloat64(this.pass(8), this.littleEndian);
  }

  /** Copies bytes into another buffer without moving its cursor. A count of 0 copies all that are left. */
  readBytes(target: ByteArray, offset = 0, count = 0): void {
    const size = count || this.bytesAvailable;
    const start = this.pass(size);
    const cursor = target.position;
    target.position = offset;
    target.write(this.bytes, start, size);
    target.position = cursor;
  }

  readUTFBytes(count: number): string {
    const start = this.pass(count);
    return decodeUtf8(this.bytes, start, start + count);
  }

  // Writing. Always reserve first, then write: growing replaces the array.

  writeByte(value: number): void {
    const at = this.reserve(1);
    this.bytes[at] = value;
  }

  writeShort(value: number): void {
    const at = this.reserve(2);
    this.view.setInt16(at, value, this.littleEndian);
  }

  writeUnsignedShort(value: number): void {
    this.writeShort(value);
  }

  writeInt(value: number): void {
    const at = this.reserve(4);
    this.view.setInt32(at, value, this.littleEndian);
  }

  writeUnsignedInt(value: number): void {
    this.writeInt(value);
  }

  writeDouble(value: number): void {
    const at = this.reserve(8);
    this.view.setFloat64(at, value, this.littleEndian);
  }

  /** Copies bytes from another buffer, whatever its cursor. A count of 0 copies everything from the offset on. */
  writeBytes(source: ByteArray, offset = 0, count = 0): void {
    if (offset < 0 || count < 0) return;
    const rest = source.length - offset;
    const size = count ? Math.min(rest, count) : rest;
    if (size > 0) this.write(source.bytes, offset, size);
  }

  /** Writes no length before the text. */
  writeUTFBytes(text: string): void {
    // A UTF-16 unit takes three bytes at most.
    const most = this._position + text.length * 3;
    if (most > this.bytes.length) this.grow(most);
    this.reserve(encodeUtf8(text, this.bytes, this._position));
  }

  /** Moves the cursor past existing bytes, and returns where they start. */
  private pass(size: number): number {
    const start = this._position;
    const end = start + size;
    if (end > this._length) throw new RangeError('read past the end of a byte buffer');
    this._position = end;
    return start;
  }

  /** Makes room for bytes, moves the cursor past them, and returns where to write them. */
  private reserve(size: number): number {
    const start = this._position;
    const end = start + size;
    if (end > this.bytes.length) this.grow(end);
    if (end > this._length) this._length = end;
    this._position = end;
    return start;
  }

  private write(source: Uint8Array, start: number, size: number): void {
    const at = this.reserve(size);
    this.bytes.set(source.subarray(start, start + size), at);
  }

  private grow(size: number): void {
    const bytes = new Uint8Array(Math.max(size, this.bytes.length * 2, 64));
    bytes.set(this.bytes.subarray(0, this._length));
    this.bytes = bytes;
    this.view = viewOf(bytes);
  }
}

function viewOf(bytes: Uint8Array): DataView {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
