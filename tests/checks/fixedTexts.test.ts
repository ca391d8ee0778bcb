import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { wordingsOfCode, wordingsOfView } from '../../tools/checks/fixedTexts';
import { readSources, type Source } from '../../tools/checks/sources';
import { readPlan } from '../../tools/resources/recipes';
import { readGameTables } from '../../tools/tables/gameTables';

/** Older files of which not everything is translated yet. It only gets shorter. */
const UNTRANSLATED = new URL('../../tools/checks/untranslated.txt', import.meta.url);

test('every text that stands in a view or in the code has its translations', async () => {
  const { views, pictures, prefabs, sounds, clips } = await readPlan();
  const { tables } = readGameTables();
  const resources = new Set(
    [...pictures.keys(), ...prefabs.keys(), ...sounds.keys(), ...clips.keys()].flatMap(path => [
      path,
      path.split('/').at(-1)!,
    ]),
  );
  const wordings = new Map([
    ...[...views].map(([path, view]) => [`resources/${path}.tsx`, wordingsOfView(view)] as const),
    ...[...readSources('src/Core', 'src/Game').values()].map(
      source => [source.path, wordingsOfCode(source, resources)] as const,
    ),
  ]);
  const textsOf = (table: string, column: string) =>
    tables.get(table)!.rows.flatMap(({ cells }) => cells[column]?.replaceAll('\\n', '\n') || []);
  const known = new Set(textsOf('fixed', 'zh_cn'));
  wordings.set('what the tutorial says', textsOf('guide', 'tips'));
  const later = new Set(readFileSync(UNTRANSLATED, 'utf8').split('\n'));
  const missing = [...wordings]
    .filter(([file]) => !later.has(file))
    .flatMap(([file, texts]) => texts.filter(text => !known.has(text)).map(text => `${file}: ${text}`));
  expect(missing, 'to be translated in resources/Lang/fixed').toEqual([]);
});

test('the check finds texts wherever they are kept', () => {
  const text = `
    // 注释
    const STATES = { full: ['爆满', 3] };
    Logger.warn('坏了', \`坏了\${1}\`);
    play('胜利');
    label.text = isWon ? say('胜利') : \`第\${wave}波\`;`;
  const found = wordingsOfCode({ path: 'a.ts', text } as Source, new Set(['胜利']));
  expect(found).toEqual(['爆满', '胜利', '第', '波']);
});
