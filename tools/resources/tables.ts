import { existsSync } from 'node:fs';
import type { PackedFile } from './buildAssets.ts';

/** The archives of tables and texts and the word list. */
export async function packedTables(faults: string[]): Promise<PackedFile[]> {
  const packer = new URL('../tables/pack.ts', import.meta.url);
  if (!existsSync(packer)) return [];
  try {
    return (await import(packer.href)).packTables();
  } catch (error) {
    faults.push(`tables: ${(error as Error).message}`);
    return [];
  }
}
