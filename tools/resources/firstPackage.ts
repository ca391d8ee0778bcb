import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type AssetIndex, type AtlasFile, assetKey } from '#engine/Assets/AssetIndex';

/** The maximum size of everything that players have to load before they can log in. The rest is loaded on demand. */
export const FIRST_PACKAGE_LIMIT = 2_150_000;

/** The views that are shown before the player is in the game. */
export const FIRST_VIEWS = [
  'View/Loading/LoadingView',
  'View/Loading/HealthView',
  'View/Login/LoginView',
  'View/Login/ServerListView',
  'View/Login/NoticeView',
  'View/Tips/AlertView',
  'View/Tips/GeneralTipsView',
  'View/Tips/ScrollTipsView',
  'View/Main/MainView',
  'View/Chapter/ChapterView',
  'View/Guide/GuideView',
  'View/Battle/BattleView',
  'View/Store/StoreView',
  'View/Card/CardView',
  'View/Pet/PetView',
];

/** The assets that the game loads before and during the login. Their parts are included. */
const FIRST = [
  'bytes Config/lang',
  'bytes Config/data',
  'text Config/mask_word',
  'prefab Prefab/shadow',
  ...FIRST_VIEWS.map(path => `prefab ${path}`),
  'prefab View/Loading/CadpaView',
  'sound Sounds/click',
];

export interface FirstPackage {
  bytes: number;
  files: string[];
}

/** The files without which the first screens cannot be shown. */
export function firstPackage(index: AssetIndex, folder: string): FirstPackage {
  const files = new Map<string, number>();
  const seen = new Set<string>();
  const read = (file: string) => readFileSync(join(folder, file));

  const visit = (asset: string) => {
    const entry = index.assets[asset];
    if (!entry || seen.has(asset)) return;
    seen.add(asset);
    files.set(entry.file, entry.bytes);
    if (!entry.file.endsWith('.json')) return;
    const document = JSON.parse(read(entry.file).toString());
    if (document.pages) {
      for (const { file } of (document as AtlasFile).pages) files.set(file, read(file).length);
    } else {
      for (const text of textsOf(entry.key ? document[entry.key] : document)) {
        for (const type of ['frame', 'atlas', 'skeleton', 'clip'] as const) visit(assetKey(type, text));
      }
    }
  };
  FIRST.forEach(visit);
  const bytes = [...files.values()].reduce((sum, size) => sum + size, 0);
  return { bytes, files: [...files.keys()].sort() };
}

/** All texts in a document. Those that name assets are found by looking them up. */
function textsOf(data: unknown): string[] {
  if (typeof data === 'string') return [data];
  return data && typeof data === 'object' ? Object.values(data).flatMap(textsOf) : [];
}
