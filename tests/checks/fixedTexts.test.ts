/*
 * Compares every Chinese wording found in views, prefabs, tables, client code and server code with
 * the translated texts, and reports those without a translation. The wordings are gathered under
 * the place they come from, so that a failure names the file to look in. A second test lists what
 * client code shows without say(), and the last one proves both finders on small samples.
 */
import { expect, test } from 'vitest';
import {
  unsaidWordings,
  wordingsOfCode,
  wordingsOfServer,
  wordingsOfView,
} from '../../tools/checks/fixedTexts';
import { readSources, type Source } from '../../tools/checks/sources';
import { readPlan } from '../../tools/resources/recipes';
import { readGameTables } from '../../tools/tables/gameTables';
import { translationsOf, wordingsOfRows } from '../../tools/tables/translateRows';

test('every text that players read has its translations', async () => {
  const { views, pictures, prefabs, sounds, clips } = await readPlan();
  const { tables } = readGameTables();
  // Each resource is known by its full path and by its last segment, since code may name it either
  // way: "a/b" adds "a/b" and "b". Without this set the names would pass for texts.
  const resources = new Set(
    [...pictures.keys(), ...prefabs.keys(), ...sounds.keys(), ...clips.keys()].flatMap(path => [
      path,
      path.split('/').at(-1)!,
    ]),
  );
  const wordings = new Map([
    ...[...views].map(([path, view]) => [`resources/${path}.tsx`, wordingsOfView(view)] as const),
    ...[...prefabs].map(([path, prefab]) => [`resources/${path}`, wordingsOfView(prefab)] as const),
    ...wordingsOfRows(tables),
    ...[...readSources('src/Core', 'src/Game').values()].map(
      source => [source.path, wordingsOfCode(source, resources)] as const,
    ),
    ...[...readSources('server').values()].map(source => [source.path, wordingsOfServer(source)] as const),
  ]);
  // Line breaks are brought to one form here and in the filter below, so a text written with a
  // backslash and "n" matches one with a real line break.
  const known = new Set([...translationsOf(tables).keys()].map(text => text.replaceAll('\\n', '\n')));
  const missing = [...wordings].flatMap(([place, texts]) =>
    texts.filter(text => !known.has(text.replaceAll('\\n', '\n'))).map(text => `${place}: ${text}`),
  );
  expect(missing, 'to be translated in resources/Lang/fixed').toEqual([]);
});

test('what the code shows is said in the language of the player', () => {
  const unsaid = [...readSources('src/Core', 'src/Game').values()].flatMap(source =>
    unsaidWordings(source).map(text => `${source.path}: ${text}`),
  );
  expect(unsaid, "to be put into say('…')").toEqual([]);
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
  const shown = "label.text = isFull ? '爆满' : say('流畅'); GeneralTips.show('坏了'); play('胜利');";
  // The branch inside say() is left out, its neighbour is not.
  expect(unsaidWordings({ path: 'a.ts', text: shown } as Source)).toEqual(['爆满', '坏了']);
});
