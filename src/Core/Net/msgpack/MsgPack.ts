import { ByteArray } from '../Buffer/ByteArray';
import { MsgPackError } from './MsgPackError';
import { MsgPackFlags } from './MsgPackFlags';
import { WorkerFactory } from './WorkerFactory';
import { ArrayWorker } from './workers/ArrayWorker';
import { BinaryWorker } from './workers/BinaryWorker';
import { BooleanWorker } from './workers/BooleanWorker';
import { MapWorker } from './workers/MapWorker';
import { NullWorker } from './workers/NullWorker';
import { NumberWorker } from './workers/NumberWorker';
import { StringWorker } from './workers/StringWorker';

/**
 * The MessagePack format over byte buffers. Every failure is a `MsgPackError`; bytes that end too early are
 * none and read as `incomplete`.
 */
export class MsgPack {
  static readonly VERSION = '0.0.1';
  private static readonly plain = new MsgPack();

  readonly factory: WorkerFactory;

  constructor(flags = 0, factory: WorkerFactory | null = null) {
    this.factory = factory ?? standardFactory(flags);
  }

  static write(value: unknown, buffer?: ByteArray): ByteArray {
    return MsgPack.plain.write(value, buffer);
  }

  static read(buffer: ByteArray): unknown {
    return MsgPack.plain.read(buffer);
  }

  /** Writes at the buffer's cursor and returns the buffer, its cursor at the start. */
  write(value: unknown, buffer = new ByteArray()): ByteArray {
    this.checkBigEndian(buffer);
    this.factory.begin();
    this.factory.write(value, buffer);
    buffer.position = 0;
    return buffer;
  }

  /** Reads one value; what follows it stays unread. */
  read(buffer: ByteArray): unknown {
    this.checkBigEndian(buffer);
    this.factory.begin();
    return this.factory.read(buffer);
  }

  checkBigEndian(buffer: ByteArray): void {
    if (buffer.endian === ByteArray.BIG_ENDIAN) return;
    if (this.factory.checkFlag(MsgPackFlags.ACCEPT_LITTLE_ENDIAN)) return;
    throw new MsgPackError(
      'Object uses little endian but MessagePack was designed for big endian. ' +
        'To avoid this error use the flag ACCEPT_LITTLE_ENDIAN.',
    );
  }
}

function standardFactory(flags: number): WorkerFactory {
  const factory = new WorkerFactory(flags);
  // The map takes every object that is left, so it is asked last.
  factory.assign(new NullWorker());
  factory.assign(new BooleanWorker());
  factory.assign(new NumberWorker());
  factory.assign(new StringWorker());
  factory.assign(new ArrayWorker());
  factory.assign(new BinaryWorker());
  factory.assign(new MapWorker());
  return factory;
}
