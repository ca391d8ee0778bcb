import { type PackedFile, packTables } from '../tables/pack.ts';
import { buildAssets } from './buildAssets.ts';
import { FIRST_PACKAGE_LIMIT, firstPackage } from './firstPackage.ts';
import { firstPage } from './page/index.ts';
import { readPlan } from './recipes.ts';
import { Store } from './Store.ts';

export interface BuildOptions {
  output: string;
  /** The state of the tools, and of everything together. */
  tools: string;
  state: string;
}

/** Builds what can be built and returns what is wrong with the rest, a line for each fault. */
export async function buildResources({ output, tools, state }: BuildOptions): Promise<string[]> {
  const store = new Store(output, tools);
  const plan = await readPlan();
  const tables = packedTables(plan.faults);
  const index = await buildAssets(plan, tables, store);
  store.writeFixed('index.json', JSON.stringify(index));
  const first = firstPackage(index, output);
  store.writeFixed('first.json', JSON.stringify(first));
  store.writeFixed('page.json', JSON.stringify(await firstPage(plan, store)));
  if (first.bytes > FIRST_PACKAGE_LIMIT) {
    plan.faults.push(`the first package has ${first.bytes} bytes, ${FIRST_PACKAGE_LIMIT} are allowed`);
  }
  if (plan.faults.length === 0) store.writeFixed('state.txt', state);
  store.close();
  return plan.faults;
}

/** The archives of tables and texts and the word list. A faulty table keeps back no picture. */
function packedTables(faults: string[]): PackedFile[] {
  try {
    return packTables();
  } catch (error) {
    faults.push(`tables: ${(error as Error).message}`);
    return [];
  }
}
