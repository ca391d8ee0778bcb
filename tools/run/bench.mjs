// npm run bench: measures what must stay fast, each against its measure in the same run.
import { buildResources, findBrowser, installPackages, run } from './prepare.mjs';

installPackages();
process.env.CHROMIUM_PATH = findBrowser();
buildResources();
run('npx', ['tsx', 'tools/bench/index.ts', ...process.argv.slice(2)]);
