// npm start: builds what is missing, starts the local server and says where to play.
import { buildResources, installPackages, run } from './prepare.mjs';

installPackages();
buildResources();
run('npx', ['vite', 'build', '--logLevel', 'warn']);
run('npx', ['tsx', 'server/main.ts']);
