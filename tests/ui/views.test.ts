import { beforeAll, expect, test } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LANGUAGES } from '#core/Config/languages';
import { LanguageEnum } from '#core/LanguageEnum';
import { type PanelClass, UIMrg } from '#core/Manager/UIMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';
import '#game/modules';
import { chineseWords } from '#kit/reading/chineseWords';
import { drawnWords } from '#kit/reading/drawnWords';
import { textFaults } from '#kit/reading/textFaults';
import { touchFaults } from '#kit/reading/touchFaults';
import { wordsOf } from '#kit/reading/words';
import { panelOf, samples } from '#kit/samples';
import odd from '#kit/samples/Odd';
import { clearScreen, showSample } from '#kit/showSample';
import { TestWorld } from '#kit/world';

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

// Samples for new players come first, since the player cannot become new again.
const names = Object.keys(samples).sort(
  (a, b) => Number(samples[b].role === 'new') - Number(samples[a].role === 'new'),
);

/** Its open menu lies over the rest, and takes a tap beside it to close. */
const UNDER_MENU = 'NetCmdPanel:languages';

// What a panel or a row misses in its view is reported, and fails the test.
test.each(names)('%s has what it looks up, texts in every language, and buttons within reach', async name => {
  const faults: string[] = [];
  for (const [index, language] of LANGUAGES.entries()) {
    LangCfg.setLang(language);
    await showSample(name, world, index > 0 ? { orders: [] } : {});
    world.game.run(0.5);
    faults.push(...textFaults(UIMrg.root));
    if (language === LanguageEnum.English) {
      faults.push(...chineseWords(wordsOf(UIMrg.root)).map(words => `"${words}" is Chinese`));
    }
    if (name !== UNDER_MENU) faults.push(...touchFaults(UIMrg.root));
    if (name in odd && !/<[bi]>/.test(drawnWords(UIMrg.root))) {
      faults.push('names are not shown as they were typed');
    }
    clearScreen();
  }
  expect(faults).toEqual([]);
});
