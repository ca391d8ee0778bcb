import type { ByteArray } from '../../Buffer/ByteArray';
import { AbstractWorker } from '../AbstractWorker';
import { incomplete } from '../incomplete';
import { Form, readLength, writeLength } from './length';

type Members = Record<string, unknown>;

/** Takes every object that is no list and no byte buffer. */
export class MapWorker extends AbstractWorker {
  override checkByte(byte: number): boolean {
    return (byte >= 0x80 && byte <= 0x8f) || byte === 0xde || byte === 0xdf;
  }

  override checkType(value: unknown): boolean {
    return typeof value === 'object';
  }

  override assembly(value: Members, buffer: ByteArray): void {
    const factory = this.factory!;
    const keys = Object.keys(value);
    if (keys.length < 0x10) buffer.writeByte(0x80 | keys.length);
    else writeLength(keys.length, 0xdd, buffer, Form.Bits16);
    const texts = factory.getWorkerByType('');
    factory.enter();
    for (const key of keys) {
      texts.assembly(key, buffer);
      factory.write(value[key], buffer);
    }
    factory.leave();
  }

  override disassembly(byte: number, buffer: ByteArray): unknown {
    const factory = this.factory!;
    const count = byte <= 0x8f ? byte & 0x0f : readLength(byte - 0xdd, buffer);
    // Each member takes two bytes at least, so a false count ends here and not after a long loop.
    if (count * 2 > buffer.bytesAvailable) return incomplete;
    factory.enter();
    const map: Members = {};
    for (let index = 0; index < count; index++) {
      const key = this.readKey(buffer);
      const value = key === incomplete ? incomplete : factory.read(buffer);
      if (value === incomplete) return incomplete;
      setMember(map, keyText(key), value);
    }
    factory.leave();
    return map;
  }

  /** As `read` of the factory does it; keys are nearly all texts, which makes a place of their own quicker. */
  private readKey(buffer: ByteArray): unknown {
    if (buffer.bytesAvailable === 0) return incomplete;
    const byte = buffer.readUnsignedByte();
    return this.factory!.getWorkerByByte(byte).disassembly(byte, buffer);
  }
}

function keyText(key: unknown): string {
  if (typeof key === 'string') return key;
  // Bytes from outside may hold whole structures as keys; of those only the kind is named.
  return typeof key === 'object' && key ? Object.prototype.toString.call(key) : String(key);
}

function setMember(map: Members, key: string, value: unknown): void {
  if (key !== '__proto__') map[key] = value;
  // An assignment would change the map's prototype.
  else Object.defineProperty(map, key, { value, configurable: true, enumerable: true, writable: true });
}
