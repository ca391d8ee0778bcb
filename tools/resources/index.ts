import { existsSync, mkdirSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expectKnown, readWords } from '../words.mjs';
import { alone } from './alone.ts';
import { digest } from './Store.ts';

const ROOT = fileURLToPath(new URL('../..', import.meta.url));
const OUTPUT = join(ROOT, 'build/resources');
const TOOLS = ['tools/resources', 'package-lock.json'];
const SOURCES = [
  'resources',
  'tools/fonts',
  'tools/tables',
  'src/Engine',
  'src/Core/Config',
  'src/Game/Config',
  'server/http/notice.ts',
];

const USAGE = `npm run resources

Builds what has changed of the game's resources into build/resources.`;

async function main(): Promise<void> {
  const start = Date.now();
  const tools = digestOf(TOOLS);
  const state = tools + digestOf(SOURCES);
  const stamp = join(OUTPUT, 'state.txt');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return;

  if (!existsSync(stamp)) console.log('building all resources, which takes a minute');
  // Only imported if needed, since loading the tools takes longer than detecting that nothing has changed.
  const { buildResources } = await import('./buildResources.ts');
  const faults = await buildResources({ output: OUTPUT, tools, state });
  console.log(`resources built in ${((Date.now() - start) / 1000).toFixed(1)} s`);
  for (const fault of faults) console.error(`  ${fault}`);
  if (faults.length > 0) process.exitCode = 1;
}

function digestOf(paths: string[]): string {
  const contents = paths
    .flatMap(path => filesOf(join(ROOT, path)))
    .map(file => relative(ROOT, file) + digest(readFileSync(file)));
  return digest(contents.join());
}

function filesOf(path: string): string[] {
  if (!existsSync(path)) return [];
  if (statSync(path).isFile()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap(name => filesOf(join(path, name)));
}

expectKnown(readWords(USAGE), [], USAGE);
mkdirSync(OUTPUT, { recursive: true });
await alone(`${OUTPUT}.lock`, main);
