import { expect, test } from 'vitest';
import { engine } from '#engine/Engine';
import { Prefab } from '#engine/Scene/Prefab';
import { installHeadless } from '#kit/headless';
import { arrange } from '../../resources/kit/arrange';
import { List } from '../../resources/kit/elements/List';
import '#engine/components';

test('a list follows its own size, and begins at its upper edge', () => {
  const game = installHeadless();
  const view = arrange(List({ name: 'list', width: 300, height: 200, free: true }), () => ({
    width: 0,
    height: 0,
  }));
  const list = new Prefab('', view, () => null).instantiate();
  engine.stage.addChild(list);
  game.step();
  list.setSize(400, 500);
  game.step(2);
  const shown = list.find('view')!;
  const content = shown.find('content')!;
  expect([shown.width, shown.height, shown.x, shown.y]).toEqual([400, 500, 0, 0]);
  expect([content.width, content.y]).toEqual([400, 250]);
});
