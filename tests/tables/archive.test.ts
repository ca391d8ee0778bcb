import { zlibSync } from 'fflate';
import { expect, test } from 'vitest';
import { ConfigData } from '#core/Config/ConfigData';
import { ZlipPacket } from '#core/Config/ZlipPacket';
import { CardCfg } from '#game/Config/CardCfg';
import { packArchive } from '../../tools/tables/archive';

/** An archive with any index. */
function archiveOf(content: string, index: [name: string, position: number, size: number][]): Uint8Array {
  const int = (value: number) => Buffer.from(new Int32Array([value]).buffer);
  const entries = index.map(([name, position, size]) =>
    Buffer.concat([int(Buffer.byteLength(name)), Buffer.from(name), int(position), int(size)]),
  );
  return zlibSync(Buffer.concat([int(index.length), ...entries, Buffer.from(content)]));
}

test('entries are found by name, wherever they lie', () => {
  const packet = new ZlipPacket(
    archiveOf('abcdef', [
      ['twice', 0, 2],
      ['地图', 2, 2],
      ['twice', 1, 3],
      ['whole', 0, 6],
      ['beyond', 3, 4],
      ['before', -1, 2],
    ]),
  );
  const read = ['twice', '地图', 'whole', 'beyond', 'before', 'missing'].map(name => packet.readString(name));
  expect(read).toEqual(['bcd', 'cd', 'abcdef', '', '', '']);
});

test('what is packed comes out again', () => {
  const texts = new Map([
    ['card', 'id\tname\r\nint\tstring\r\n1\t骑士 🛡'],
    ['empty', ''],
  ]);
  const packet = new ZlipPacket(packArchive(texts));
  for (const [name, text] of texts) expect(packet.readString(name)).toBe(text);
});

test('a damaged archive is refused, the next one taken and then kept', () => {
  const archive = packArchive(new Map([['card', 'id\tcardId\tlevel\r\nint\tint\tint\r\n1\t102\t1']]));
  const damaged = [
    archive.slice(0, archive.length / 2),
    Buffer.from('no archive'),
    archiveOf('', []).slice(0, 3),
  ];

  expect(CardCfg.ins.list).toEqual([]);
  expect(damaged.map(bytes => ConfigData.init(bytes))).toEqual([false, false, false]);
  expect(ConfigData.readString('card')).toBeNull();

  expect(ConfigData.init(archive)).toBe(true);
  ConfigData.init(packArchive(new Map()));
  expect(ConfigData.readString('missing')).toBe('');
  // A table that was requested too early is available now.
  expect(CardCfg.ins.getDataByLevel(102)?.id).toBe(1);
  expect(CardCfg.ins).toBe(CardCfg.ins);
});
