// npm run dev: the page from its sources beside the local server, both renewed on every change.
import { spawn } from 'node:child_process';
import { expectFree, readPlace } from '../../server/place.mjs';
import { buildResources, endWithNpm, installPackages } from './prepare.mjs';

endWithNpm();
const place = readPlace();
await expectFree(place);
installPackages();
buildResources();

process.env.VELMORA_ORDERS ??= 'on';
process.env.VELMORA_SERVER ??= `http://127.0.0.1:${place.port}`;
const { createServer } = await import('vite');
const page = await createServer();
await page.listen();
page.printUrls();

// Without npx, whose shells would not pass a signal on.
const watch = (...words) =>
  spawn(process.execPath, ['node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', ...words], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
const builder = watch('--include', 'resources/**/*', 'tools/resources/index.ts');
const server = watch('--include', 'build/resources/index.json', 'server/main.ts');
builder.stdout.pipe(process.stdout);
// The server says when it is ready. This is not repeated, since its own address has the last built page.
server.stdout.on('data', text => {
  if (String(text).includes('is played at')) page.ws.send({ type: 'full-reload' });
});

// Once: the second signal would cut the server off while it writes its last records.
const endAll = () => {
  for (const child of [builder, server]) if (!child.killed) child.kill();
  page.close();
};
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, endAll);
for (const child of [builder, server]) {
  child.on('exit', code => {
    endAll();
    process.exitCode = code ?? 0;
  });
}
