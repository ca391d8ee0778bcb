import type { SpriteFrame, TexturePage } from '../Draw/SpriteFrame';
import type { ClipSet } from '../Motion/ClipSet';
import type { SkeletonData } from '../Motion/SkeletonData';
import type { Prefab } from '../Scene/Prefab';
import type { Atlas } from './Atlas';

/** Whatever the platform's sound player made of a sound file. */
export interface SoundClip {
  readonly path: string;
  /** Seconds. */
  readonly duration: number;
  readonly data: unknown;
}

/** The kinds of assets, and what the game gets for each. */
export interface AssetTypes {
  prefab: Prefab;
  frame: SpriteFrame;
  atlas: Atlas;
  texture: TexturePage;
  sound: SoundClip;
  skeleton: SkeletonData;
  clip: ClipSet;
  bytes: Uint8Array;
  text: string;
}

export type AssetType = keyof AssetTypes;
export type AssetAnswer<T> = (error: Error | null, asset: T | null) => void;
