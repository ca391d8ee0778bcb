// npm run dev: the page from its sources, renewed on every change, beside the local server.
import { spawn } from 'node:child_process';
import { buildResources, installPackages } from './prepare.mjs';

installPackages();
buildResources();
const processes = [
  spawn('npx', ['tsx', 'watch', 'server/main.ts'], { stdio: 'inherit' }),
  spawn('npx', ['vite'], { stdio: 'inherit' }),
];
for (const process_ of processes) {
  process_.on('exit', code => {
    for (const other of processes) other.kill();
    process.exitCode = code ?? 0;
  });
}
