// What only one server can have: an address and a data folder. Plain JavaScript, since `npm start` looks at them before
// any package is installed.
import { createHash } from 'node:crypto';
import { accessSync, constants, mkdirSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

/** Where the server listens and keeps its data, with defaults that work on one machine. */
export function readPlace(env = process.env) {
  return {
    host: env.VELMORA_HOST || '127.0.0.1',
    port: Number(env.VELMORA_PORT || 8080),
    dataFolder: resolve(env.VELMORA_DATA || '.data'),
  };
}

/** Ends the process with a sentence if the server could not work there. */
export async function expectFree({ host, port, dataFolder }) {
  try {
    mkdirSync(dataFolder, { recursive: true });
    accessSync(dataFolder, constants.W_OK);
  } catch {
    refuse(`The data folder ${dataFolder} cannot be written: choose another one with VELMORA_DATA.`);
  }
  await expectUnclaimed(dataFolder);
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    refuse('VELMORA_PORT has to be a number up to 65535.');
  }
  const code = await listenOnce({ host, port });
  if (code === 'EADDRINUSE') refuse(`Port ${port} is in use: choose another one with VELMORA_PORT.`);
  if (code)
    refuse(`The server cannot listen on ${host}, port ${port} (${code}): see VELMORA_HOST and VELMORA_PORT.`);
}

/**
 * Keeps other servers away from a data folder as long as the process lives, since two would overwrite each other's
 * records. The sign is a socket, because nothing answers on it after a crash. Where it cannot be set up, nobody is kept
 * away; nor is a server with another folder for temporary files.
 */
export async function claim(dataFolder) {
  const path = signOf(dataFolder);
  const sign = createServer(caller => caller.destroy());
  const setUp = () => new Promise((done, fail) => sign.once('error', fail).listen(path, done));
  try {
    await setUp().catch(async () => {
      // The sign that is in the way belongs to a server that started at the same moment, or to one that crashed.
      await expectUnclaimed(dataFolder);
      rmSync(path, { force: true });
      await setUp();
    });
  } catch {
    return;
  }
  sign.unref();
  process.on('exit', () => rmSync(path, { force: true }));
}

async function expectUnclaimed(dataFolder) {
  const isClaimed = await new Promise(answer => {
    const call = connect(signOf(dataFolder), () => answer(true));
    call.on('connect', () => call.destroy()).on('error', () => answer(false));
  });
  if (isClaimed)
    refuse(`Another server uses ${dataFolder}: end it, or choose another folder with VELMORA_DATA.`);
}

function signOf(dataFolder) {
  const name = createHash('md5').update(realpathSync(dataFolder)).digest('hex');
  return join(tmpdir(), `velmora-${name}`);
}

/** The code of the error, if there is one. */
function listenOnce(place) {
  const probe = createServer();
  return new Promise(done => {
    probe.once('error', ({ code }) => done(code)).listen(place, () => probe.close(() => done(null)));
  });
}

function refuse(sentence) {
  console.error(sentence);
  process.exit(1);
}
