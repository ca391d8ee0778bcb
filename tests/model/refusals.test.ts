import { expect, test } from 'vitest';
import { loadTables } from '../../server/tables';
import { idOfText } from '../../server/world/texts';
import { readSources } from '../../tools/checks/sources';

test('players are refused in their own language', () => {
  loadTables('build/resources');
  const refusals = [...readSources('server/features').values()]
    // Orders for trying things out are for people who read the code.
    .map(({ text }) => text.replace(/\n {2}orders: \{.*?\n {2}\},/s, ''))
    .flatMap(text => [...text.matchAll(/\brefuse\(([^;]*?)\)/g)])
    .flatMap(([, reason]) => [...reason.matchAll(/'([^']*\p{Script=Han}[^']*)'/gu)].map(([, said]) => said));
  expect(refusals.length).toBeGreaterThan(50);
  expect([...new Set(refusals)].filter(said => !idOfText(said))).toEqual(['无权使用GM指令']);
});
