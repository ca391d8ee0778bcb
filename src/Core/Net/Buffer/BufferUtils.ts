import { unzlibSync } from 'fflate';
import { ByteArray } from './ByteArray';

export class BufferUtils {
  /** Inflates one complete zlib stream; throws for anything else. */
  static decompress(bytes: Uint8Array): ByteArray {
    const inflated = unzlibSync(bytes);
    const sum = new DataView(bytes.buffer, bytes.byteOffset).getUint32(bytes.length - 4);
    if (sum !== adler32(inflated)) throw new Error('the checksum of a zlib stream is wrong');
    return new ByteArray(inflated);
  }
}

/** The checksum at the end of a zlib stream, which the inflater does not verify. */
function adler32(bytes: Uint8Array): number {
  let a = 1;
  let b = 0;
  for (let start = 0; start < bytes.length; start += 3800) {
    // Blocks of this size keep the sums below 32 bits.
    const end = Math.min(start + 3800, bytes.length);
    for (let index = start; index < end; index++) {
      a += bytes[index];
      b += a;
    }
    a %= 65521;
    b %= 65521;
  }
  return b * 65536 + a;
}
