import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type AssetIndex, type AtlasFile, assetKey } from '#engine/Assets/AssetIndex';

/** Mini-game hosts take no more than this at once; the rest is fetched when it is asked for. */
export const FIRST_PACKAGE_LIMIT = 4 * 1024 * 1024;

/** What the game asks for before and during the login. What these are made of comes with them. */
const FIRST = [
  'bytes Config/lang',
  'bytes Config/data',
  'text Config/mask_word',
  'prefab Prefab/shadow',
  'prefab View/Loading/LoadingView',
  'prefab View/Loading/HealthView',
  'prefab View/Loading/CadpaView',
  'prefab View/Login/LoginView',
  'prefab View/Login/ServerListView',
  'prefab View/Login/NoticeView',
  'prefab View/Tips/AlertView',
  'prefab View/Tips/GeneralTipsView',
  'prefab View/Tips/ScrollTipsView',
  'prefab View/Main/MainView',
  'prefab View/Chapter/ChapterView',
  'prefab View/Guide/GuideView',
  'prefab View/Battle/BattleView',
  'prefab View/Store/StoreView',
  'prefab View/Card/CardView',
  'prefab View/Pet/PetView',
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
