import { expectKnown, readWords } from '../words.mjs';
import { readAssetPaths } from './assetPaths';
import { checkTables } from './checkTables';
import { readGameTables } from './gameTables';
import { rowClasses } from './rowClasses';

const USAGE = `npx tsx tools/tables/check.ts

Checks the game's tables.`;
expectKnown(readWords(USAGE), [], USAGE);

const source = readGameTables();
const faults = checkTables(source, await readAssetPaths());
for (const fault of faults) console.error(fault);

const missing = [...rowClasses.keys()].filter(name => !source.tables.has(name));
if (missing.length > 0) console.log(`There are no rows yet for: ${missing.join(', ')}`);
console.log(`${source.tables.size} tables, ${faults.length} faults`);
process.exitCode = faults.length > 0 ? 1 : 0;
