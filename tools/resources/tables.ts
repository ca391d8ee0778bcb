import { packTables } from '../tables/pack.ts';
import type { PackedFile } from './buildAssets.ts';

/** The archives of tables and texts and the word list. A faulty table keeps back no picture. */
export function packedTables(faults: string[]): PackedFile[] {
  try {
    return packTables();
  } catch (error) {
    faults.push(`tables: ${(error as Error).message}`);
    return [];
  }
}
