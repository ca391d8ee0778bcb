/*
 * Starts each tool in a process of its own, once with "--help" and once with an unknown word, and
 * compares exit codes and output.
 */
import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';

test.each([
  'tables/balance.ts',
  'tables/week.ts',
  'tables/tune.ts',
  'tables/check.ts',
  'manifest.ts',
  '../resources/kit/puppet/sheet.ts',
  'resources/index.ts',
  'bench/index.ts',
  'look/index.js',
])('%s says how it is used when asked, and when it does not know a word', tool => {
  const run = (word: string) =>
    spawnSync(process.execPath, ['--import', 'tsx', `tools/${tool}`, word], { encoding: 'utf8' });
  const [asked, wrong] = [run('--help'), run('nonsense')];
  expect([asked.status, wrong.status]).toEqual([0, 1]);
  expect(asked.stdout).toMatch(/^(npx|npm|node) /);
  // The usage goes to stderr after a mistake, and stdout stays for what was asked.
  expect(wrong.stderr).toContain(asked.stdout.trim());
});
