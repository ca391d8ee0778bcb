// Takes a picture of a panel: node tools/look MailPanel. What it can do is told by a call without a name.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, openSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { readWords, refuse } from '../words.mjs';

const HELP = `node tools/look <what> [picture.png]

what        a panel with its sample ("MailPanel", "MailPanel:empty"), a view alone ("View/Mail/MailView"), the
            kit's elements ("kit/sheets/controls", "kit/sheets/things"), or pictures ("Atlas/Feature");
            "stop" ends the kept game
--height    of the window, 1280 to 1600; 1280 if not given
--lang      zh, en or tw
--data      what the panel is shown with, as JSON, instead of the sample's
--order     an order to the server before it is shown, "additem 1 500"; as often as needed
--role      new or grown, instead of the sample's
--tap       a node to press afterwards, "root/musicSwitch/btnSwitch"; as often as needed
--after     seconds after which the picture is taken; 1 if not given
--fresh     begins with a new player`;

const root = fileURLToPath(new URL('../..', import.meta.url));
const folder = `${root}build`;
const desk = `${folder}/look.json`;
/** Seconds that the game may take to come up on a busy machine. */
const PATIENCE = 180;

const text = { type: 'string' };
const texts = { type: 'string', multiple: true };
const options = {
  height: text,
  lang: text,
  data: text,
  order: texts,
  role: text,
  tap: texts,
  after: text,
  fresh: { type: 'boolean' },
};

const { values, positionals } = readCall();
const [what = '', file = 'look.png'] = positionals;
if (!isThere(what)) refuse(`There is no "${what}".\n\n${HELP}`);
const answer = await ask({ ...values, what, file: resolve(file) }, what !== 'stop');
for (const fault of answer.faults) console.error(fault);
if (answer.seconds) console.log(`${file} (${answer.seconds.toFixed(1)} s)`);
else process.exitCode = what === 'stop' ? 0 : 1;

function readCall() {
  const args = readWords(HELP, 1);
  try {
    return parseArgs({ args, options, allowPositionals: true });
  } catch (error) {
    return refuse(`${error.message}\n\n${HELP}`);
  }
}

/** Whether it can be looked at: the game needs a while to come up, and need not do so for a slip of the pen. */
function isThere(what) {
  if (what === 'stop' || /^(Atlas|Texture|Model)\b/.test(what)) return true;
  if (what.includes('/')) return existsSync(`${root}resources/${what}.tsx`);
  const [panel] = what.split(':');
  return readdirSync(`${root}src`, { recursive: true }).some(path => basename(path) === `${panel}.ts`);
}

/** Asks the process that keeps the game, and starts it where there is none. */
async function ask(request, mayStart) {
  const body = JSON.stringify(request);
  let isStarted = false;
  for (let tries = 0; tries < PATIENCE * 5; tries++) {
    const address = addressOfDesk();
    try {
      const answer = address && (await (await fetch(address, { method: 'POST', body })).json());
      if (answer && !answer.isOld) return answer;
    } catch {
      // It has ended; its note is all that is left.
    }
    if (address) rmSync(desk, { force: true });
    if (!mayStart) break;
    if (!isStarted) start();
    isStarted = true;
    await wait(200);
  }
  return { faults: mayStart ? ['The game does not come up: see build/look.log.'] : [] };
}

function addressOfDesk() {
  try {
    return JSON.parse(readFileSync(desk, 'utf8')).address;
  } catch {
    return null;
  }
}

function start() {
  mkdirSync(folder, { recursive: true });
  const log = openSync(`${folder}/look.log`, 'w');
  const options = { cwd: root, detached: true, stdio: ['ignore', log, log] };
  spawn(process.execPath, ['--import', 'tsx', 'tools/look/main.ts'], options).unref();
}
