import type { ByteArray } from '../Buffer/ByteArray';
import { MsgPackError } from './MsgPackError';
import type { WorkerFactory } from './WorkerFactory';
import { WorkerPriority } from './WorkerPriority';

/** Writes and reads one kind of value. */
export class AbstractWorker {
  /** Set while the worker is assigned. */
  factory: WorkerFactory | null = null;

  constructor(private _priority: number = WorkerPriority.DEFAULT_PRIORITY) {}

  get priority(): number {
    return this._priority;
  }

  /** Among workers that accept the same value, the one of the highest priority gets it. */
  set priority(value: number) {
    if (value === this._priority) return;
    this._priority = value;
    const { factory } = this;
    factory?.unassign(this);
    factory?.assign(this);
  }

  /** Whether a value that begins with this byte is of the worker's kind. */
  checkByte(_byte: number): boolean {
    return false;
  }

  checkType(_value: unknown): boolean {
    return false;
  }

  assembly(_value: unknown, _buffer: ByteArray): void {
    throw new MsgPackError('The assembly method must be overriden by a subclass.');
  }

  /** Reads the rest of the value whose first byte was read, or gives `incomplete`. */
  disassembly(_byte: number, _buffer: ByteArray): unknown {
    throw new MsgPackError('The disassembly method must be overriden by a subclass.');
  }
}
