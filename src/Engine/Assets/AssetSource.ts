import type { AssetAnswer } from './AssetTypes';

/** Where the files of the packed resources come from. Names are relative to the index, with "/". */
export interface AssetSource {
  /** Answers once, at once or later. */
  read(file: string, answer: AssetAnswer<Uint8Array>): void;
}
