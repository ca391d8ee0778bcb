import { Logger } from '../../Base/Logger';
import { deployment } from '../../deployment';
import { incomplete } from '../msgpack/incomplete';
import { MsgPack } from '../msgpack/MsgPack';
import { BufferUtils } from './BufferUtils';
import { ByteArray } from './ByteArray';

export interface Packet {
  cmd: number;
  stamp: number;
  body: any;
}

/** The length field counts the bytes after itself: command, stamp, flag and body. */
const LENGTH_SIZE = 4;
const HEADER_SIZE = 13;

/** Set in packets of the server whose body is a zlib stream. */
const DEFLATED = 1;

// Reused for every packet: one call ends before the next begins.
const outBody = new ByteArray();
const outPacket = new ByteArray();
const inBody = new ByteArray();

/**
 * The packets of the game server. A packet is the length, the command and the stamp (32 bits each), a flag
 * byte, and the scrambled MessagePack body.
 */
export class TcpBuffer {
  /** The packet must be sent before the next one is encoded: they use the same buffer. */
  static encode(cmd: number, stamp: number, body: unknown): ByteArray {
    outBody.clear();
    MsgPack.write(body, outBody);
    TcpBuffer.encrypt(cmd, stamp, outBody);

    outPacket.clear();
    outPacket.writeInt(HEADER_SIZE - LENGTH_SIZE + outBody.length);
    outPacket.writeInt(cmd);
    outPacket.writeInt(stamp);
    outPacket.writeByte(0);
    outPacket.writeBytes(outBody);
    return outPacket;
  }

  /** Decodes a message; null if it does not hold a complete packet. */
  static decode(message: Uint8Array): Packet | null {
    try {
      return readPacket(message);
    } catch (error) {
      Logger.warn('an unreadable packet was dropped:', error);
      return null;
    }
  }

  /** Scrambles or unscrambles a body in place; doing it twice restores the body. */
  static encrypt(cmd: number, stamp: number, body: ByteArray): void {
    const bytes = body.buffer;
    const { length } = bytes;
    const modulus = deployment.scrambleModulus;
    // All sums are kept to 32 bits: no higher bit ever reaches a key byte.
    let p = cmd | 0;
    let q = stamp | 0;
    let key = ((length & p) + (q ^ p)) % modulus;
    for (let index = 0; index < length; index++) {
      p = (p - ((Math.imul(key, length) ^ q) % modulus)) | 0;
      q = (q - key) | 0;
      key = p & 0xff;
      bytes[index] ^= key;
    }
    body.position = 0;
  }
}

function readPacket(message: Uint8Array): Packet {
  const packet = new ByteArray(message);
  const length = packet.readInt();
  const cmd = packet.readInt();
  const stamp = packet.readInt();
  const flag = packet.readUnsignedByte();
  if (length !== message.length - LENGTH_SIZE) console.warn('黏包：', length, message.length);

  inBody.clear();
  inBody.writeBytes(packet, HEADER_SIZE);
  TcpBuffer.encrypt(cmd, stamp, inBody);
  const body = MsgPack.read(flag === DEFLATED ? BufferUtils.decompress(inBody.buffer) : inBody);
  if (body === incomplete) throw new Error('the body ends too early');
  return { cmd, stamp, body };
}
