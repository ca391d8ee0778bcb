// Runs before any package is installed, so it uses nothing but Node.js.
import { spawnSync } from 'node:child_process';
import { statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../../', import.meta.url));

/** Runs a command of the project and ends the process if it fails. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages that the lock file names, where they are missing or older than it. */
export function installPackages() {
  const age = file => statSync(`${root}${file}`, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const installed = age('node_modules/.package-lock.json');
  if (installed === 0) run('npm', ['ci', '--no-fund', '--no-audit']);
  else if (installed < age('package-lock.json')) run('npm', ['install', '--no-fund', '--no-audit']);
}

/** Builds the resources that have changed since the last time. */
export function buildResources() {
  run('npx', ['tsx', 'tools/resources/index.ts']);
}

/** npm hands a signal to the shell between it and us, which ends without telling: then this process ends, too. */
export function endWithNpm() {
  const parent = process.ppid;
  const look = () => process.ppid !== parent && process.kill(process.pid, 'SIGTERM');
  if (process.env.npm_lifecycle_event) setInterval(look, 200).unref();
}

/** The browser for the tests, on the path or where CHROMIUM_PATH says; undefined without one. */
export function findBrowser() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
  const programs = names.map(name => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim());
  return process.env.CHROMIUM_PATH || programs.find(Boolean);
}

/** Finds the browser, or installs it where that is possible. */
export function prepareBrowser() {
  const canInstall = process.getuid?.() === 0 && spawnSync('which', ['apt-get']).status === 0;
  if (!findBrowser() && canInstall) {
    run('apt-get', ['update', '-q']);
    run('apt-get', ['install', '-y', '-q', 'chromium', 'fonts-noto-cjk']);
  }
  process.env.CHROMIUM_PATH = findBrowser() ?? '';
  if (process.env.CHROMIUM_PATH) return;
  console.error('The browser tests need Chromium: install it, or name it in the variable CHROMIUM_PATH.');
  process.exit(1);
}
