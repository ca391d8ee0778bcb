import { readdirSync } from 'node:fs';
import { expectKnown, readWords } from '../words.mjs';

const benches = readdirSync(new URL('.', import.meta.url))
  .filter(file => file.endsWith('.ts') && file !== 'index.ts')
  .map(file => file.slice(0, -3));
const USAGE = `npm run bench [-- benches]

Runs every bench in turn, or those that are named: ${benches.join(', ')}.`;

const named = readWords(USAGE);
expectKnown(named, benches, USAGE);

for (const bench of benches.filter(name => named.length === 0 || named.includes(name))) {
  console.log(`\n— ${bench}`);
  try {
    await import(`./${bench}.ts`);
  } catch (error) {
    // The others are measured anyway.
    console.error(error);
    process.exitCode = 1;
  }
}
