// npm start: builds what is missing, starts the local server and says where to play.
import { expectFree, readPlace } from '../../server/place.mjs';
import { buildResources, endWithNpm, installPackages, run } from './prepare.mjs';

endWithNpm();
await expectFree(readPlace());
installPackages();
buildResources();
run('npx', ['vite', 'build', '--logLevel', 'warn']);

// In this very process, so that whoever ends it ends the server.
const { register } = await import('tsx/esm/api');
register();
await import('../../server/main.ts');
