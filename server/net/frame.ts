import { deflateSync } from 'node:zlib';
import { decode, encode } from '@msgpack/msgpack';
import { deployment } from '#core/deployment';
import { checkClaims } from './claims';

/** One packet of the game protocol. */
export interface Packet {
  cmd: number;
  stamp: number;
  body: unknown;
}

const HEADER = 13;
/** Bodies above this size travel compressed. */
const COMPRESS_FROM = 1024;

/** Writes a packet: length, command, stamp and flag, then the scrambled body. */
export function writePacket({ cmd, stamp, body }: Packet): Buffer {
  const plain = encode(body ?? {}, { ignoreUndefined: true });
  const isCompressed = plain.length >= COMPRESS_FROM;
  const bytes = isCompressed ? deflateSync(plain) : Buffer.from(plain);
  scramble(bytes, cmd, stamp);
  const packet = Buffer.alloc(HEADER + bytes.length);
  packet.writeInt32BE(HEADER - 4 + bytes.length, 0);
  packet.writeInt32BE(cmd, 4);
  packet.writeInt32BE(stamp, 8);
  packet.writeUInt8(isCompressed ? 1 : 0, 12);
  packet.set(bytes, HEADER);
  return packet;
}

/** Reads a client's packet, whose body is never compressed. Throws if it is invalid. */
export function readPacket(message: Buffer): Packet {
  const { cmd, stamp, isCompressed, bytes } = openPacket(message);
  if (isCompressed) throw new Error('a compressed request');
  checkClaims(bytes);
  return { cmd, stamp, body: decode(bytes) };
}

/** Reads the header of a packet, and unscrambles its body. */
export function openPacket(message: Buffer) {
  if (message.length < HEADER + 1 || message.readInt32BE(0) !== message.length - 4) {
    throw new Error('not a packet');
  }
  const cmd = message.readInt32BE(4);
  const stamp = message.readInt32BE(8);
  const bytes = Buffer.from(message.subarray(HEADER));
  scramble(bytes, cmd, stamp);
  return { cmd, stamp, isCompressed: message.readUInt8(12) !== 0, bytes };
}

/** Combines a body with a key stream made from command, stamp and length. Applying it twice restores the body. */
function scramble(bytes: Uint8Array, cmd: number, stamp: number): void {
  const size = bytes.length;
  const modulus = deployment.scrambleModulus;
  let p = cmd;
  let q = stamp;
  let key = ((size & p) + (q ^ p)) % modulus;
  for (let index = 0; index < size; index++) {
    p -= ((key * size) ^ q) % modulus;
    q -= key;
    key = p & 255;
    bytes[index] ^= key;
  }
}
