import { readdirSync } from 'node:fs';

/** Runs every bench of this folder in turn, or those that are named: `npm run bench -- frame codec`. */
const named = process.argv.slice(2);
const benches = readdirSync(new URL('.', import.meta.url))
  .filter(file => file.endsWith('.ts') && file !== 'index.ts')
  .map(file => file.slice(0, -3));

for (const bench of benches.filter(name => named.length === 0 || named.includes(name))) {
  console.log(`\n— ${bench}`);
  try {
    await import(`./${bench}.ts`);
  } catch (error) {
    // The others are measured all the same.
    console.error(error);
    process.exitCode = 1;
  }
}
