import type { ByteArray } from '../Buffer/ByteArray';
import type { AbstractWorker } from './AbstractWorker';
import { incomplete } from './incomplete';
import { MsgPackError } from './MsgPackError';

/** Deeper than any body of the game: what goes beyond runs in circles, or is meant to exhaust the stack. */
const MAX_DEPTH = 200;

/** The workers of a codec, and the choice among them. */
export class WorkerFactory {
  /** By falling priority; equal ones in the order of assignment. */
  private readonly workers: AbstractWorker[] = [];
  private depth = 0;

  // The choices made so far

  private byByte: AbstractWorker[] = [];
  private readonly byKind = new Map<unknown, AbstractWorker>();
  private forNumbers: AbstractWorker | null = null;

  constructor(readonly flags: number) {}

  assign(worker: AbstractWorker | null): void {
    if (!worker) return;
    worker.factory?.unassign(worker);
    worker.factory = this;
    const lower = this.workers.findIndex(other => other.priority < worker.priority);
    this.workers.splice(lower < 0 ? this.workers.length : lower, 0, worker);
    this.forgetChoices();
  }

  unassign(worker: AbstractWorker): AbstractWorker {
    const index = this.workers.indexOf(worker);
    if (index < 0) throw new MsgPackError("Worker cannot be unassigned because it hasn't been assigned");
    this.workers.splice(index, 1);
    worker.factory = null;
    this.forgetChoices();
    return worker;
  }

  /** Takes the workers from the end of the list, which is empty afterwards. */
  assignAll(workers: AbstractWorker[]): void {
    while (workers.length > 0) this.assign(workers.pop()!);
  }

  unassignAll(): AbstractWorker[] {
    return [...this.workers].map(worker => this.unassign(worker));
  }

  getWorkerByClass<T extends AbstractWorker>(type: new (...args: any[]) => T): T {
    const worker = this.workers.find(worker => worker instanceof type);
    if (!worker) throw new MsgPackError(`Worker for class '${type.name}' not found`);
    return worker as T;
  }

  getWorkerByType(value: unknown): AbstractWorker {
    const kind = kindOf(value);
    let worker = this.byKind.get(kind);
    if (worker) return worker;
    worker = this.workers.find(worker => worker.checkType(value));
    if (!worker) throw new MsgPackError(`Worker for type '${Object(value).constructor.name}' not found`);
    this.byKind.set(kind, worker);
    return worker;
  }

  getWorkerByByte(byte: number): AbstractWorker {
    return (this.byByte[byte] ??= this.findByByte(byte));
  }

  checkFlag(flag: number): boolean {
    return (this.flags & flag) !== 0;
  }

  /** Writes one value at the buffer's cursor. */
  write(value: unknown, buffer: ByteArray): void {
    // Numbers are most of a body: a call of their own lets the script engine inline them.
    if (typeof value === 'number') (this.forNumbers ??= this.getWorkerByType(value)).assembly(value, buffer);
    else this.getWorkerByType(value).assembly(value, buffer);
  }

  /** Reads one value from the buffer's cursor on, or `incomplete`. */
  read(buffer: ByteArray): unknown {
    if (buffer.bytesAvailable === 0) return incomplete;
    const byte = buffer.readUnsignedByte();
    return this.getWorkerByByte(byte).disassembly(byte, buffer);
  }

  /** A new value begins, whatever became of the one before. */
  begin(): void {
    this.depth = 0;
  }

  /** A worker begins with the elements of its value. */
  enter(): void {
    if (++this.depth > MAX_DEPTH) throw new MsgPackError('The value is nested too deeply.');
  }

  leave(): void {
    this.depth--;
  }

  private findByByte(byte: number): AbstractWorker {
    const worker = this.workers.find(worker => worker.checkByte(byte));
    if (!worker) throw new MsgPackError(`Worker for signature 0x${byte.toString(16)} not found`);
    return worker;
  }

  private forgetChoices(): void {
    this.byByte = [];
    this.byKind.clear();
    this.forNumbers = null;
  }
}

/** What decides about a value's worker: the class of an object, else the type. */
function kindOf(value: unknown): unknown {
  return typeof value === 'object' && value ? Object.getPrototypeOf(value) : typeof value;
}
