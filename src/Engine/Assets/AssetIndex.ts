import type { AssetType } from './AssetTypes';

/**
 * What the build writes beside the packed resources ("index.json"), and what the loader finds them by: one
 * line for each asset, under its type and its path without extension ("prefab View/Tips/AlertView").
 *
 * | type                   | the entry's file                                                           |
 * |------------------------|----------------------------------------------------------------------------|
 * | prefab, skeleton, clip | JSON: the asset's data or, where the entry has a key, many under their keys |
 * | atlas                  | JSON: an `AtlasFile`                                                       |
 * | frame                  | the `AtlasFile` that has the frame under the entry's key                   |
 * | texture                | a picture                                                                  |
 * | sound, bytes, text     | the content as it is; texts in UTF-8                                       |
 */
export interface AssetIndex {
  version: number;
  assets: Record<string, AssetEntry>;
}

export interface AssetEntry {
  /** The file that holds the asset, relative to the index. Its name carries a digest of its content. */
  file: string;
  /** The asset's key within the file, where many small ones share it. */
  key?: string;
  bytes: number;
}

/** Pages of pictures and the place of every frame. Pictures that stand alone have one page and one frame. */
export interface AtlasFile {
  /** `file` is relative to the index, as everywhere. */
  pages: { file: string; width: number; height: number }[];
  frames: Record<string, FrameEntry>;
}

export interface FrameEntry {
  page: number;
  /** Place in the page's pixels: x, y from the upper left corner, width, height. */
  at: [number, number, number, number];
  /** Size in design pixels, where it differs. */
  drawn?: [number, number];
  /** Left, top, right and bottom border that keep their size when stretched, in design pixels. */
  borders?: [number, number, number, number];
}

export const INDEX_FILE = 'index.json';

export function assetKey(type: AssetType, path: string): string {
  return `${type} ${normalisePath(path)}`;
}

/** "/X", "X" and "X.mp3" name the same asset. */
export function normalisePath(path: string): string {
  return path.replace(/^\/+/, '').replace(/\.(mp3|wav|ogg|png|jpg|webp|json|txt|bin|prefab)$/i, '');
}
