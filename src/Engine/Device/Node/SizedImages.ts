/*
 * Answers each picture with a page that has its size but no source. The size comes from the file's
 * header, so no pixels are decoded.
 */
import type { AssetAnswer } from '../../Assets/AssetTypes';
import { attempt } from '../../Assets/answers';
import { createPage, type TexturePage } from '../../Draw/SpriteFrame';
import type { Images } from '../Device';
import { pictureSize } from '../pictureSize';

/** Pictures where nothing is drawn: layouts need their sizes only. */
export class SizedImages implements Images {
  read(bytes: Uint8Array, answer: AssetAnswer<TexturePage>): void {
    // pictureSize throws for an unknown format, hence the wrapper.
    attempt(answer, () => {
      const { width, height } = pictureSize(bytes);
      answer(null, createPage(width, height));
    });
  }
}
