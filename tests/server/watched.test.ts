import { expect, test } from 'vitest';
import { Watched } from '../../server/world/Watched';

const newRecord = () => ({
  count: 1,
  list: [
    { id: 1, tags: ['a', 'b'] },
    { id: 2, tags: [] as string[] },
  ],
  byName: { x: { n: 1 }, y: { n: 2 } } as Record<string, { n: number }>,
});
type Change = (record: ReturnType<typeof newRecord>) => void;

test.each<[what: string, change: Change]>([
  ['a value', record => record.count++],
  ['a value deep inside', ({ list }) => list[0].tags.push('c')],
  ['an order', ({ list }) => list.reverse()],
  ['something taken out', ({ list }) => list.splice(0, 1)],
  ['a list made empty', record => Object.assign(record.list, { length: 0 })],
  ['a list made anew of its parts', record => (record.list = record.list.filter(({ id }) => id === 2))],
  ['a key that has gone', ({ byName }) => delete byName['x']],
  [
    'something new that changes afterwards',
    ({ list }) => {
      const added = { id: 3, tags: ['new'] };
      list.push(added);
      added.tags.push('newer');
      list[2].id = 4;
    },
  ],
])('%s is noticed, kept and taken back', (_what, change) => {
  const plain = newRecord();
  change(plain);
  const watched = new Watched(newRecord());
  expect(watched.hasChanged).toBe(false);
  change(watched.record);
  expect([watched.hasChanged, watched.record]).toEqual([true, plain]);
  // Saving must not go through the watched objects.
  expect(JSON.stringify(watched.source)).toBe(JSON.stringify(plain));
  watched.takeBack();
  expect([watched.hasChanged, JSON.stringify(watched.source)]).toEqual([false, JSON.stringify(newRecord())]);

  change(watched.record);
  watched.keep();
  watched.record.count = 99;
  watched.takeBack();
  expect(watched.record).toEqual(plain);
});

test('looking changes nothing, and finds the same objects each time', () => {
  const watched = new Watched(newRecord());
  const { record } = watched;
  const [first, second] = record.list;
  record.count = 1;
  record.list[1] = second;
  expect(record.list.find(({ id }) => id === 2)).toBe(second);
  expect(watched.hasChanged).toBe(false);
  record.list = record.list.filter(item => item !== first);
  expect([record.list.indexOf(second), record.list[0] === second]).toEqual([0, true]);
});
