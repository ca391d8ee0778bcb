/*
 * Checks the layers of the network format from the bottom up: byte buffers, MessagePack values and
 * whole packets. Results are compared with independent references: the platform's text coders, a
 * published MessagePack library, Node's zlib, and a scrambler and packet builder written out here.
 * Much of the input is random but drawn from a seeded generator. The last tests feed damaged,
 * cut-off and exaggerated data, which must lead to null, `incomplete` or an error, with bounded
 * time and memory.
 */
import { deflateSync } from 'node:zlib';
import { decode, encode } from '@msgpack/msgpack';
import { beforeEach, expect, test, vi } from 'vitest';
import { deployment } from '#core/deployment';
import { BufferUtils } from '#core/Net/Buffer/BufferUtils';
import { ByteArray } from '#core/Net/Buffer/ByteArray';
import { TcpBuffer } from '#core/Net/Buffer/TcpBuffer';
import { AbstractWorker } from '#core/Net/msgpack/AbstractWorker';
import { incomplete } from '#core/Net/msgpack/incomplete';
import { MsgPack } from '#core/Net/msgpack/MsgPack';
import { MsgPackError } from '#core/Net/msgpack/MsgPackError';
import { MsgPackFlags } from '#core/Net/msgpack/MsgPackFlags';
import { seededRandom } from '#engine/Math/seededRandom';

let random: () => number;

beforeEach(() => {
  // Starting again from the same seed gives each test the same input whichever tests ran before
  // it, so a failure can be repeated.
  random = seededRandom(7);
});

/**
 * Gives a whole number from 0 up to, but not including, the limit.
 */
const below = (limit: number) => Math.floor(random() * limit);
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
/**
 * Spaces in the hex text are there for the reader and are dropped.
 */
const bytesOf = (text: string) => new Uint8Array(Buffer.from(text.replaceAll(' ', ''), 'hex'));
const randomBytes = (length: number) => Uint8Array.from({ length }, () => below(256));

// Byte buffers

test('a byte buffer reads either order, and no further than its end', () => {
  const buffer = new ByteArray(bytesOf('00000001 fffffffe'));
  // The default order is big endian, and fffffffe read as a signed number is -2.
  expect([buffer.readInt(), buffer.readInt(), buffer.bytesAvailable]).toEqual([1, -2, 0]);
  expect(() => buffer.readByte()).toThrow(RangeError);
  buffer.position = 0;
  buffer.endian = ByteArray.LITTLE_ENDIAN;
  // The same bytes in the other order are 0x01000000 and 0xfeffffff.
  expect([buffer.readInt(), buffer.readUnsignedInt()]).toEqual([16_777_216, 4_278_190_079]);

  buffer.clear();
  // Moving the cursor past the end lengthens the buffer and fills it with zeros.
  buffer.position = 3;
  expect(hex(buffer.buffer)).toBe('000000');
});

test('bytes are copied between buffers without moving the cursor of the other', () => {
  const source = new ByteArray(bytesOf('00010203040506070809'));
  const lengths = [[2], [2, 20], [-1], [9, 1], [10]].map(([offset, count]) => {
    const target = new ByteArray();
    target.writeBytes(source, offset, count);
    return target.length;
  });
  // Without a count the rest is copied. A count beyond the end is cut to the 8 bytes there are,
  // and an offset outside the source copies nothing.
  expect(lengths).toEqual([8, 8, 0, 1, 0]);

  source.position = 5;
  const target = new ByteArray(bytesOf('ffffff'));
  target.position = 1;
  source.readBytes(target, 2);
  // The bytes land at offset 2 of the target and lengthen it. Its own cursor stays at 1, while the
  // source has been read to its end.
  expect([hex(target.buffer), target.position, source.bytesAvailable]).toEqual(['ffff0506070809', 1, 0]);
});

test('texts are read as the platform reads them, also broken ones', () => {
  // `ignoreBOM` keeps a byte order mark in the text as a character, so our reader must not drop it
  // either.
  const platform = new TextDecoder('utf-8', { ignoreBOM: true });
  // After the valid characters come broken pieces, among them a cut-off character, an encoded
  // surrogate, a lone continuation byte and an overlong form.
  const pieces = ['61', 'c3a9', 'e5ae88', 'f09f9880', 'efbbbf', 'c0', 'e5ae', 'eda080', 'f5', '80', 'e08080'];
  for (let round = 0; round < 3000; round++) {
    const bytes = bytesOf(Array.from({ length: below(30) }, () => pieces[below(pieces.length)]).join(''));
    const text = new ByteArray(bytes).readUTFBytes(bytes.length);
    expect(text).toBe(platform.decode(bytes));
    const written = new ByteArray();
    // Cutting off the first unit can split an emoji, which leaves half a surrogate pair to be
    // written.
    written.writeUTFBytes(text + text.slice(1));
    expect(hex(written.buffer)).toBe(hex(new TextEncoder().encode(text + text.slice(1))));
  }
});

test('a damaged zlib stream is refused', () => {
  const stream = deflateSync('the same words again and again and again');
  expect(BufferUtils.decompress(stream).readUTFBytes(8)).toBe('the same');
  // The three places lie in the header, in the compressed data and in the checksum at the end.
  for (const place of [0, 12, stream.length - 1]) {
    const damaged = Uint8Array.from(stream);
    damaged[place] ^= 0x10;
    expect(() => BufferUtils.decompress(damaged)).toThrow();
  }
  // A stream that just stops must be refused as well.
  expect(() => BufferUtils.decompress(stream.subarray(0, 9))).toThrow();
});

// MessagePack

const LETTERS = ['a', 'z', ' ', '守', 'é', '😀'];

/** Any value of the protocol. */
function randomValue(depth = 0): unknown {
  // Drawing the exponent first spreads the numbers over all sizes up to 2 ** 53, so that short
  // encodings turn up as often as long ones.
  const kinds = [
    () => below(2 ** below(54)) * (below(2) || -1),
    () => random() * 1e6,
    () => [null, true, false][below(3)],
    () => Array.from({ length: 2 ** below(8) }, () => LETTERS[below(LETTERS.length)]).join(''),
    () => Array.from({ length: below(20) }, () => randomValue(depth + 1)),
    () =>
      Object.fromEntries(Array.from({ length: below(20) }, () => [`k${below(99)}`, randomValue(depth + 1)])),
  ];
  // From depth 3 on the two containers are out of reach, which bounds the nesting.
  return kinds[below(depth < 3 ? 6 : 4)]();
}

test('ours and a published codec write the same bytes and read the same values', () => {
  // These numbers lie on both sides of the limits at which an integer needs a longer form, such as
  // 127 and 128.
  const edges = [
    0,
    127,
    128,
    255,
    256,
    65_535,
    65_536,
    2 ** 32 - 1,
    2 ** 32,
    -1,
    -32,
    -33,
    -128,
    -129,
    -32_768,
  ];
  // The sizes do the same for texts and arrays, and the object with 70,000 members needs a length
  // of 32 bits.
  const table = [
    ...edges,
    ...[-32_769, -(2 ** 31), -(2 ** 31) - 1, Number.MAX_SAFE_INTEGER, Number.MIN_SAFE_INTEGER, 1e300, -1e300],
    ...[1.5, Number.NaN, Number.POSITIVE_INFINITY, '', null, true, false, [], {}, { rid: null, 5: 1 }],
    ...[15, 16, 31, 32, 255, 256, 65_535, 65_536].flatMap(size => [
      'x'.repeat(size),
      new Array(size).fill(1),
    ]),
    Object.fromEntries(Array.from({ length: 70_000 }, (_, index) => [`${index}`, index])),
  ];
  const values = [...table, ...Array.from({ length: 10_000 }, () => randomValue())];
  for (const value of values) {
    const bytes = encode(value);
    // Comparing buffers is quick. The hex texts are made on a mismatch alone, to give a readable
    // message.
    if (!Buffer.from(MsgPack.write(value).buffer).equals(bytes)) {
      expect(hex(MsgPack.write(value).buffer)).toBe(hex(bytes));
    }
    // Through bytes again, since comparing ten thousand trees by value takes long.
    if (!Buffer.from(encode(MsgPack.read(new ByteArray(bytes)))).equals(bytes)) {
      // Different bytes are not yet an error here; the values decide.
      expect(MsgPack.read(new ByteArray(bytes))).toEqual(decode(bytes));
    }
  }
});

test('what only others write is read too', () => {
  // These are valid forms that `write` does not choose: a short float, 64-bit integers for small
  // values, and keys that are no texts. When a key comes twice the later value wins, and bytes
  // after the value are ignored.
  const values: [string, unknown][] = [
    ['ca 3fc00000', 1.5],
    ['cf 0020000000000000', 2 ** 53],
    ['d3 ffffffffffffffff', -1],
    ['82 05 01 a1 61 02', { 5: 1, a: 2 }],
    ['82 a1 61 01 a1 61 02', { a: 2 }],
    ['81 c0 c3', { null: true }],
    ['92 01 02 03', [1, 2]],
  ];
  for (const [bytes, value] of values) expect(MsgPack.read(new ByteArray(bytesOf(bytes)))).toEqual(value);
});

test('byte buffers travel whole, and do not share the room they were read from', () => {
  const value = new ByteArray(randomBytes(200));
  // The cursor must not matter: all 200 bytes are written, not the 150 behind it.
  value.position = 50;
  const packed = MsgPack.write({ v: value, none: new ByteArray() });
  const read = MsgPack.read(packed) as { v: ByteArray; none: ByteArray };
  // Wiping the source shows whether the values that were read have their own memory.
  packed.buffer.fill(0);
  expect([hex(read.v.buffer), read.none.length]).toEqual([hex(value.buffer), 0]);
});

test('a member named like the prototype stays a member', () => {
  // JSON.parse creates `__proto__` as an ordinary member. A reader that simply assigned it would
  // change the prototype, and `isAdmin` would then be found on the result.
  const read = MsgPack.read(new ByteArray(encode(JSON.parse('{"__proto__":{"isAdmin":true}}')))) as any;
  expect(read.isAdmin).toBeUndefined();
  expect(Object.keys(read)).toEqual(['__proto__']);
});

test('flags change the form of texts and the order that is taken', () => {
  const text = 'x'.repeat(32);
  const old = new MsgPack(MsgPackFlags.SPEC2013_COMPATIBILITY);
  // The older form has no one-byte length, so 32 characters take da with the length 0020, followed
  // by the letters (78).
  expect(hex(old.write(text).buffer)).toMatch(/^da002078/);
  const raw = new MsgPack(MsgPackFlags.READ_STRING_AS_BYTE_ARRAY);
  expect((raw.read(old.write(text)) as ByteArray).length).toBe(32);

  const little = new ByteArray();
  little.endian = ByteArray.LITTLE_ENDIAN;
  expect(() => MsgPack.write(1, little)).toThrow(/little endian/);
  // 256 is 0x0100, which puts the low byte 00 first.
  expect(hex(new MsgPack(MsgPackFlags.ACCEPT_LITTLE_ENDIAN).write(256, little).buffer)).toBe('cd0001');
});

test('a worker of higher priority takes its values from the others, until it leaves', () => {
  // It claims arrays and writes just their length, so its output is easy to tell from the regular
  // one.
  class ListWorker extends AbstractWorker {
    override checkType = Array.isArray;
    override assembly(value: unknown[], buffer: ByteArray): void {
      buffer.writeByte(value.length);
    }
  }
  const codec = new MsgPack();
  const written = () => hex(codec.write([7, 7, 7]).buffer);
  const worker = new ListWorker();
  codec.factory.assign(worker);
  // Assigning alone is not enough: the worker that was there before still writes the array.
  expect(written()).toBe('93070707');
  // The priority may change after the worker was assigned and takes effect with the next write.
  worker.priority = 0;
  expect(written()).toBe('03');
  codec.factory.unassign(worker);
  expect(written()).toBe('93070707');
  // A worker that has already left cannot be removed again.
  expect(() => codec.factory.unassign(worker)).toThrow(MsgPackError);
});

test('what the format cannot hold is refused with a reason', () => {
  const circle: unknown[] = [];
  // A list that contains itself has no end and must lead to an error of the codec.
  circle.push(circle);
  expect(() => MsgPack.write({ run: () => 1 })).toThrow("Worker for type 'Function' not found");
  expect(() => MsgPack.write(circle)).toThrow(MsgPackError);
  // d4 opens an extension value, for which no worker is registered.
  expect(() => MsgPack.read(new ByteArray(bytesOf('d4 01 00')))).toThrow(
    'Worker for signature 0xd4 not found',
  );
  // The codec still works after an error.
  expect(MsgPack.read(MsgPack.write([[1]]))).toEqual([[1]]);
});

test('a value that ends too early is incomplete, wherever it ends', () => {
  // The value mixes texts, integers of several widths, a float and raw bytes, so cuts fall into
  // headers as well as contents.
  const bytes = encode({ a: [1, 'text', 300, 1.5, -70_000], b: new Uint8Array(3), c: { d: 2 ** 40 } });
  for (let length = 0; length < bytes.length; length++) {
    // `incomplete` is returned and not thrown, and is compared by identity.
    expect(MsgPack.read(new ByteArray(bytes.slice(0, length)))).toBe(incomplete);
  }
});

// Packets

/** The scrambler by its definition, in whole numbers of any size. */
function scramble(bytes: Uint8Array, cmd: number, stamp: number): Uint8Array {
  // The key stream depends on the length, `cmd` and `stamp` but not on the bytes. As it is applied
  // by exclusive or, the same function scrambles and restores.
  const modulus = BigInt(deployment.scrambleModulus);
  const length = BigInt(bytes.length);
  // Bitwise operators on ordinary numbers work on signed 32 bits; this does the same for big
  // integers.
  const wrap = (value: bigint) => BigInt.asIntN(32, value);
  let [p, q] = [BigInt(cmd), BigInt(stamp)];
  let key = ((wrap(length) & wrap(p)) + (wrap(q) ^ wrap(p))) % modulus;
  return bytes.map(byte => {
    // The order matters: `p` changes with the old `q` and `key`, then `q` with the old `key`, and
    // the new `key` is the low byte of `p`.
    p -= (wrap(key * length) ^ wrap(q)) % modulus;
    q -= key;
    key = BigInt.asUintN(8, p);
    return byte ^ Number(key);
  });
}

function packet(cmd: number, stamp: number, flag: number, body: Uint8Array): Uint8Array {
  const head = Buffer.alloc(13);
  // The length leaves out its own 4 bytes and counts 4 for `cmd`, 4 for `stamp`, 1 for the flag
  // and the body.
  head.writeInt32BE(9 + body.length, 0);
  head.writeInt32BE(cmd, 4);
  head.writeInt32BE(stamp, 8);
  head.writeUInt8(flag, 12);
  return new Uint8Array(Buffer.concat([head, scramble(body, cmd, stamp)]));
}

test('packets are what the server writes and reads', () => {
  // An empty object is a single byte, behind a head of 13.
  expect(TcpBuffer.encode(0x0102, 7, {}).length).toBe(14);
  for (let round = 0; round < 300; round++) {
    // The stamp covers the whole signed 32-bit range, negative values included.
    const [cmd, stamp] = [below(0x1100), below(2 ** 32) - 2 ** 31];
    const body = { round, text: 'x'.repeat(2 ** below(12)) };
    const bytes = encode(body);
    expect(hex(TcpBuffer.encode(cmd, stamp, body).buffer)).toBe(hex(packet(cmd, stamp, 0, bytes)));
    expect(TcpBuffer.decode(packet(cmd, stamp, 0, bytes))).toEqual({ cmd, stamp, body });
    // Flag 1 marks a body that was compressed before it was scrambled. Our own packets carry flag
    // 0, whatever their length.
    expect(TcpBuffer.decode(packet(cmd, stamp, 1, deflateSync(bytes)))).toEqual({ cmd, stamp, body });
  }
});

test('a wrong length is told, and the packet read all the same', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const bytes = packet(1, 2, 0, encode([5]));
  // This raises the lowest byte of the length field. The body has 2 bytes, so the field now says
  // 12 and not 9 + 2 = 11, while the packet is 15 bytes long.
  bytes[3]++;
  expect(TcpBuffer.decode(bytes)?.body).toEqual([5]);
  expect(warn).toHaveBeenCalledWith('黏包：', 12, 15);
  warn.mockRestore();
});

test('random and cut-off packets come to nothing, or to some value', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const whole = packet(0x0101, 3, 0, encode(randomValue()));
  // Odd rounds take random bytes, even ones a beginning of a valid packet that is never complete.
  // `decode` must not throw on either.
  for (let round = 0; round < 20_000; round++) {
    const bytes = round % 2 ? randomBytes(below(200)) : whole.slice(0, below(whole.length));
    const read = TcpBuffer.decode(bytes);
    // A head without a body is not a packet yet.
    if (bytes.length <= 13) expect(read).toBeNull();
  }
  vi.restoreAllMocks();
});

test('packets that claim more than they hold take neither time nor memory', () => {
  const size = 1_000_000;
  // Some claims announce huge arrays, maps, texts or byte blocks: `dd 000ffff0` promises 1,048,560
  // elements. Others, such as `91`, open another array with each byte and so nest a million deep.
  const claims = [
    'dd 000ffff0',
    'df 0007fff0',
    'dd ffffffff',
    'db ffffffff',
    'c6 ffffffff',
    '91',
    '81 91',
    'dc ffff 01',
  ];
  for (const claim of claims) {
    const piece = bytesOf(claim);
    // The pattern is repeated until the body is full, so the claim returns at each level that the
    // reader enters.
    const body = Uint8Array.from({ length: size }, (_, index) => piece[index % piece.length]);
    const message = packet(1, 1, 0, body);
    // Measuring starts after the message was built, so its own cost is not counted.
    const [heap, start] = [process.memoryUsage(), performance.now()];
    expect(TcpBuffer.decode(message), claim).toBeNull();
    const after = process.memoryUsage();
    // External memory is included because the contents of byte buffers live outside the JavaScript
    // heap.
    expect(after.heapUsed + after.external - heap.heapUsed - heap.external, claim).toBeLessThan(20 * size);
    expect(performance.now() - start, claim).toBeLessThan(2000);
  }
});
