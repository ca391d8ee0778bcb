import { zlibSync } from 'fflate';

/** Packs named texts into the form that `ZlipPacket` opens. */
export function packArchive(entries: ReadonlyMap<string, string>): Uint8Array {
  const index: Buffer[] = [int(entries.size)];
  const blob: Buffer[] = [];
  let position = 0;
  for (const [name, text] of entries) {
    const [title, content] = [Buffer.from(name), Buffer.from(text)];
    index.push(int(title.length), title, int(position), int(content.length));
    blob.push(content);
    position += content.length;
  }
  return zlibSync(Buffer.concat([...index, ...blob]), { level: 9 });
}

function int(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeInt32LE(value);
  return bytes;
}
