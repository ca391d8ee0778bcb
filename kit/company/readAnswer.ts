import { inflateSync } from 'node:zlib';
import { decode } from '@msgpack/msgpack';
import { openPacket, type Packet } from '../../server/net/frame';

/** Reads a packet of the server, whose larger bodies are compressed. */
export function readAnswer(message: Buffer): Packet {
  const { cmd, stamp, isCompressed, bytes } = openPacket(message);
  return { cmd, stamp, body: decode(isCompressed ? inflateSync(bytes) : bytes) };
}
