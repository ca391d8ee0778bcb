// npm run dev: the page from its sources, renewed on every change, beside the local server.
import { spawn } from 'node:child_process';
import { buildResources, endWithNpm, freePort, installPackages } from './prepare.mjs';

endWithNpm();
const port = await freePort();
installPackages();
buildResources();

const env = { VELMORA_SERVER: `http://127.0.0.1:${port}`, ...process.env };
// Without npx, whose shells would not pass a signal on.
const processes = [
  ['node_modules/tsx/dist/cli.mjs', 'watch', 'server/main.ts'],
  ['node_modules/vite/bin/vite.js'],
].map(command => spawn(process.execPath, command, { stdio: 'inherit', env }));

// Once: the second signal would cut the server off while it writes its last records.
const endAll = () => {
  for (const process_ of processes) if (!process_.killed) process_.kill();
};
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, endAll);
for (const process_ of processes) {
  process_.on('exit', code => {
    endAll();
    process.exitCode = code ?? 0;
  });
}
