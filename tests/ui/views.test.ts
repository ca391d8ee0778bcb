import { beforeAll, expect, test } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { type PanelClass, UIMrg } from '#core/Manager/UIMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import '#game/modules';
import { drawnWords } from '../kit/drawnWords';
import { panelOf, samples } from '../kit/samples';
import { clearScreen, showSample } from '../kit/showSample';
import { textFaults } from '../kit/textFaults';
import { touchFaults } from '../kit/touchFaults';
import { TestWorld } from '../kit/world';
import odd from '../samples/Odd';

const LANGUAGES = [LanguageEnum.English, LanguageEnum.TW, LanguageEnum.Chinese];

let world: TestWorld;
beforeAll(async () => {
  world = await TestWorld.open();
  return () => world.close();
});

test('every panel has a sample', () => {
  const panels: string[] = ClassUtils.getNames().filter(
    name => (ClassUtils.getClassByName(name) as PanelClass).RES,
  );
  const shown: string[] = Object.keys(samples).map(panelOf);
  expect(panels.filter(name => !shown.includes(name))).toEqual([]);
});

// The new player's come first: nobody gets younger.
const names = Object.keys(samples).sort(
  (a, b) => Number(samples[b].role === 'new') - Number(samples[a].role === 'new'),
);

/** Its open menu lies over the rest, and takes a tap beside it to close. */
const UNDER_MENU = 'NetCmdPanel:languages';

// What a panel or a row misses in its view is reported, and fails the test.
test.each(names)('%s has what it looks up, readable texts, and buttons within reach', async name => {
  await showSample(name, world);
  world.game.run(0.5);
  const faults = LANGUAGES.map(language => {
    LangCfg.setLang(language);
    world.game.step(2);
    return textFaults(UIMrg.root);
  });
  if (name !== UNDER_MENU) faults.push(touchFaults(UIMrg.root));
  const words = drawnWords(UIMrg.root);
  clearScreen();
  expect(faults.flat()).toEqual([]);
  if (name in odd) expect(words, 'names are shown as they were typed').toMatch(/<[bi]>/);
});
