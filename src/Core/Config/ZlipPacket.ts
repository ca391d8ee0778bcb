import { BufferUtils } from '../Net/Buffer/BufferUtils';
import { ByteArray } from '../Net/Buffer/ByteArray';

interface Place {
  position: number;
  size: number;
}

/**
 * An opened archive of named texts.
 *
 * The file is one zlib stream. Inflated, it starts with the number of entries, then lists for each the length of its
 * name, the name, and the position and size of its text in the rest of the file. All numbers are 32-bit and
 * little-endian.
 */
export class ZlipPacket {
  private readonly content: ByteArray;
  private readonly places = new Map<string, Place>();
  /** Where the texts begin. */
  private readonly start: number;

  /** Throws if the bytes are not an archive. */
  constructor(bytes: Uint8Array) {
    this.content = BufferUtils.decompress(bytes);
    this.content.endian = ByteArray.LITTLE_ENDIAN;
    for (let left = this.content.readInt(); left > 0; left--) {
      const name = this.content.readUTFBytes(this.content.readInt());
      this.places.set(name, { position: this.content.readInt(), size: this.content.readInt() });
    }
    this.start = this.content.position;
  }

  /** The text of this name; "" if it is missing or out of range. */
  readString(name: string): string {
    const place = this.places.get(name);
    if (!place || place.position < 0 || place.size < 0) return '';
    this.content.position = Math.min(this.start + place.position, this.content.length);
    return place.size <= this.content.bytesAvailable ? this.content.readUTFBytes(place.size) : '';
  }
}
