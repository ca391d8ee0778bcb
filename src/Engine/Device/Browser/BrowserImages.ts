import type { AssetAnswer } from '../../Assets/AssetTypes';
import { attempt } from '../../Assets/answers';
import { createPage, type TexturePage } from '../../Draw/SpriteFrame';
import type { Images } from '../Device';
import { pictureSize } from '../pictureSize';

/** Keeps pictures packed, which takes a hundredth of their room: the renderer unpacks those that are shown. */
export class BrowserImages implements Images {
  read(bytes: Uint8Array, answer: AssetAnswer<TexturePage>): void {
    attempt(answer, () => {
      const { width, height } = pictureSize(bytes);
      answer(null, createPage(width, height, new Blob([bytes as Uint8Array<ArrayBuffer>])));
    });
  }
}
