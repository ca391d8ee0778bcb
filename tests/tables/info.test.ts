import { expect, test } from 'vitest';
import { AbsInfo } from '#core/Info/AbsInfo';

interface Row {
  id: number;
  level: number;
}

class WeaponInfo extends AbsInfo<Row> {
  /** Field initialisers must not overwrite the values of the row. */
  level = 0;

  override init(row: Row): void {
    super.init(row);
    this.level = row.level;
  }
}

test('a record takes its row when it is made, or later', () => {
  const weapon = WeaponInfo.create({ id: 7, level: 3 });
  expect([weapon.level, weapon.data?.id, weapon.getCfgData('id'), weapon.getCfgData('hp')]).toEqual([
    3,
    7,
    7,
    undefined,
  ]);

  const empty = WeaponInfo.create();
  expect([empty.data, empty.getCfgData('id')]).toEqual([null, undefined]);
  empty.init({ id: 8, level: 1 });
  expect(empty.level).toBe(1);

  weapon.destroy();
  expect(weapon.data).toBeNull();
});
