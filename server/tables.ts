import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ConfigData } from '#core/Config/ConfigData';
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { type AssetIndex, assetKey, INDEX_FILE } from '#engine/Assets/AssetIndex';
import type { AssetType } from '#engine/Assets/AssetTypes';

/** Opens the game's tables and the list of masked words out of the packed resources. */
export function loadTables(resourceFolder: string): void {
  if (ConfigData.isReady) return;
  const index: AssetIndex = JSON.parse(readFileSync(join(resourceFolder, INDEX_FILE), 'utf8'));
  const read = (type: AssetType, path: string) => {
    const entry = index.assets[assetKey(type, path)];
    if (!entry) throw new Error(`${resourceFolder} has no "${path}": run "npm run resources"`);
    return readFileSync(join(resourceFolder, entry.file));
  };
  if (!ConfigData.init(read('bytes', 'Config/data'))) throw new Error('the tables are damaged');
  MaskWordCfg.ins.init(read('text', 'Config/mask_word').toString('utf8'));
}
