// Runs before any package is installed, so it uses nothing but Node.js.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../../', import.meta.url));
const installed = `${root}node_modules/.installed-for`;

/** Runs a command of the project and ends the process if it fails. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages that the lock file names, unless they are there. */
export function installPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(`${root}package-lock.json`))
    .digest('hex');
  if (existsSync(installed) && readFileSync(installed, 'utf8') === lock) return;
  run('npm', ['ci', '--no-fund', '--no-audit']);
  writeFileSync(installed, lock);
}

/** Builds the resources that have changed since the last time. */
export function buildResources() {
  run('npx', ['tsx', 'tools/resources/index.ts']);
}

/** Finds the browser for the tests on the path, or installs it where that is possible. */
export function findBrowser() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const find = () =>
    process.env.CHROMIUM_PATH ||
    names.map(name => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim()).find(Boolean);
  if (find()) return find();
  if (process.getuid?.() === 0 && spawnSync('which', ['apt-get']).status === 0) {
    run('apt-get', ['update', '-q']);
    run('apt-get', ['install', '-y', '-q', 'chromium', 'fonts-noto-cjk']);
    if (find()) return find();
  }
  console.error('The browser tests need Chromium: install it, or name it in the variable CHROMIUM_PATH.');
  process.exit(1);
}
