import { expect, test } from 'vitest';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { AbsMainPanel } from '#game/Module/Coms/AbsMainPanel';
import { openScreen } from '#kit/screen';

class FirstTab extends AbsMainPanel {
  static override readonly RES = new UIViewRes('AlertView', 'Tips', UILayer.BackLayer);
  static {
    ClassUtils.register('FirstTab', this);
  }
}

class SecondTab extends AbsMainPanel {
  static override readonly RES = new UIViewRes('RuleTipsView', 'Tips', UILayer.BackLayer);
  static {
    ClassUtils.register('SecondTab', this);
  }
}

test('the screens of the main bar fade into each other, and one that comes back at once stays', () => {
  const { game } = openScreen();
  const tabs = [FirstTab, SecondTab];
  const look = () =>
    tabs.map(tab => {
      const { parent, opacity } = UIMrg.getPanel(tab)!.view;
      return parent ? Math.round(opacity) : 'gone';
    });
  for (const tab of tabs) {
    UIMrg.show(tab);
    game.run(0.3);
  }
  expect(look()).toEqual(['gone', 255]);
  UIMrg.show(FirstTab);
  game.run(0.05);
  expect(look().every(opacity => opacity !== 'gone' && opacity > 0 && opacity < 255)).toBe(true);
  UIMrg.show(SecondTab);
  game.run(0.3);
  expect(look()).toEqual(['gone', 255]);
  UIMrg.closeAll();
  game.run(0.3);
  UIMrg.show(SecondTab);
  game.run(0.3);
  expect(look()).toEqual(['gone', 255]);
});
