// npm run bench: measures what must stay fast, each against its measure in the same run.
import { buildResources, installPackages, prepareBrowser, run } from './prepare.mjs';

installPackages();
prepareBrowser();
buildResources();
run('npx', ['tsx', 'tools/bench/index.ts', ...process.argv.slice(2)]);
