import { type PackedFile, packTables } from '../tables/pack.ts';
import { buildAssets } from './buildAssets.ts';
import { FIRST_PACKAGE_LIMIT, firstPackage } from './firstPackage.ts';
import { firstPage } from './page/index.ts';
import { readPlan } from './recipes.ts';
import { Store } from './Store.ts';

export interface BuildOptions {
  output: string;
  /** The version of the tools, and of everything together. */
  tools: string;
  state: string;
}

/** Builds everything that can be built, and returns a line for each fault in the rest. */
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

/** The archives of tables and texts, and the word list. Faulty tables do not prevent building the pictures. */
function packedTables(faults: string[]): PackedFile[] {
  try {
    return packTables();
  } catch (error) {
    faults.push(`tables: ${(error as Error).message}`);
    return [];
  }
}
