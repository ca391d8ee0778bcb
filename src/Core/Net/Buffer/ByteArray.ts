import { decodeUtf8, encodeUtf8 } from './utf8';

export type Endian = typeof ByteArray.BIG_ENDIAN | typeof ByteArray.LITTLE_ENDIAN;

/**
 * A growing run of bytes with one cursor for reading and writing. Reading past the written length throws a
 * `RangeError`: look at `bytesAvailable` first when the bytes are foreign.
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

  /** The order of every multi-byte value; big-endian at first. */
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

  /** A place behind the end extends the bytes up to it, with zeros. */
  set position(value: number) {
    this._position = Math.min(value, this._length);
    if (value === this._position) return;
    const end = this.reserve(value - this._position);
    this.bytes.fill(0, end, value);
  }

  get bytesAvailable(): number {
    return this._length - this._position;
  }

  /** The written bytes. They are shared, so they change with the next write. */
  get buffer(): Uint8Array {
    return this.bytes.subarray(0, this._length);
  }

  /** Empties the buffer and keeps its room. */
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

  /** Copies bytes into another buffer, whose cursor stays. A count of 0 takes all that are left. */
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

  // Writing. Room is made in a step of its own, since growing replaces what is written to.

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

  /** Copies bytes of another buffer, wherever its cursor stands. A count of 0 takes all from the offset on. */
  writeBytes(source: ByteArray, offset = 0, count = 0): void {
    if (offset < 0 || count < 0) return;
    const rest = source.length - offset;
    const size = count ? Math.min(rest, count) : rest;
    if (size > 0) this.write(source.bytes, offset, size);
  }

  /** Writes no length before the text. */
  writeUTFBytes(text: string): void {
    // No unit of a text takes more than three bytes.
    const most = this._position + text.length * 3;
    if (most > this.bytes.length) this.grow(most);
    this.reserve(encodeUtf8(text, this.bytes, this._position));
  }

  /** Moves the cursor on over bytes that are there, and tells where they begin. */
  private pass(size: number): number {
    const start = this._position;
    const end = start + size;
    if (end > this._length) throw new RangeError('read past the end of a byte buffer');
    this._position = end;
    return start;
  }

  /** Moves the cursor on over bytes that are about to be written, and tells where they begin. */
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
