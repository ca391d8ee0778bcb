// npm test: every check there is. Names of tests or folders after it run those alone.
import { readFileSync, rmSync } from 'node:fs';
import { installPackages, prepareBrowser, run } from './prepare.mjs';

const wanted = process.argv.slice(2);
const report = 'build/tests.json';

installPackages();
prepareBrowser();
if (wanted.length === 0) {
  run('npx', ['biome', 'ci', '--error-on-warnings']);
  run('npx', ['tsc']);
}
rmSync(report, { force: true });
process.on('exit', () => {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    console.log(`${numPassedTests} passed, ${numFailedTests} failed`);
  } catch {
    console.error('no test was run');
  }
});
run('npx', [
  'vitest',
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile.json=${report}`,
  ...wanted,
]);
