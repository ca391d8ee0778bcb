/** The maximum depth of nested lists and maps; the client's deepest request has seven levels. */
const MOST_LEVELS = 16;

/** What follows the first byte of a value: the number of its bytes, and of the values inside it. */
type Rest = [bytes: number, values: number];

/**
 * Checks the lengths in a MessagePack body before it is decoded. The decoder allocates a list as soon as it has read
 * the length, so nested lists that each claim millions of values would use up the memory. A value needs at least one
 * byte, so an honest body never promises more values than it has bytes left.
 */
export function checkClaims(body: Buffer): void {
  /** The number of missing values on each open level. */
  const open = [1];
  let promised = 1;
  let at = 0;
  for (;;) {
    if (promised > body.length - at) throw new Error('the body claims more than it holds');
    if (promised === 0) return;
    const [bytes, values] = restOf(body, at);
    at += 1 + bytes;
    promised += values - 1;
    open[open.length - 1]--;
    if (values > 0) open.push(values);
    while (open.at(-1) === 0) open.pop();
    if (open.length > MOST_LEVELS) throw new Error('the body is too deep');
  }
}

function restOf(body: Buffer, at: number): Rest {
  const type = body[at];
  /** The length, which is stored in this many bytes after the type. */
  const length = (size: number) => body.readUIntBE(at + 1, size);
  if (type < 0x80 || type >= 0xe0) return [0, 0];
  if (type < 0x90) return [0, 2 * (type & 15)];
  if (type < 0xa0) return [0, type & 15];
  if (type < 0xc0) return [type & 31, 0];
  // Bytes, extensions and texts with a length before them.
  if (type >= 0xc4 && type <= 0xc6) return sized(2 ** (type - 0xc4));
  if (type >= 0xc7 && type <= 0xc9) return sized(2 ** (type - 0xc7), 1);
  if (type >= 0xd9 && type <= 0xdb) return sized(2 ** (type - 0xd9));
  if (type === 0xdc || type === 0xdd) return [2 * (type - 0xdb), length(2 * (type - 0xdb))];
  if (type === 0xde || type === 0xdf) return [2 * (type - 0xdd), 2 * length(2 * (type - 0xdd))];
  return [FIXED[type] ?? 0, 0];

  function sized(size: number, more = 0): Rest {
    return [size + more + length(size), 0];
  }
}

/** Numbers, and extensions of a fixed size. */
const FIXED: Readonly<Record<number, number>> = {
  202: 4,
  203: 8,
  204: 1,
  205: 2,
  206: 4,
  207: 8,
  208: 1,
  209: 2,
  210: 4,
  211: 8,
  212: 2,
  213: 3,
  214: 5,
  215: 9,
  216: 17,
};
