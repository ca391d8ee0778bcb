import { expect, test } from 'vitest';
import { type PanelClass, type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import '#game/modules';
import { ConfigData } from '#core/Config/ConfigData';
import { assets } from '#engine/Assets/assets';
import { openScreen } from '../kit/screen';

const { game } = openScreen();
assets.load('bytes', 'Config/data', (_error, bytes) => ConfigData.init(bytes!));
game.step(3);

const isPanel = (name: string): name is PanelName => !!ClassUtils.getClassByName<PanelClass>(name)!.RES;
const panels = ClassUtils.getNames().filter(isPanel);

test('the game has panels', () => {
  expect(panels.length).toBeGreaterThan(8);
});

// What a panel misses in its view is reported, and fails the test.
test.each(panels)('the view of %s has what the panel looks up', name => {
  UIMrg.show(name);
  game.run(0.1);
  expect(UIMrg.checkExist(name)).toBe(true);
  UIMrg.close(name);
});
