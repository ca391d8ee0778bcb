import type { AssetAnswer } from '../../Assets/AssetTypes';
import { createPage, type TexturePage } from '../../Draw/SpriteFrame';
import type { Images } from '../Device';

/** Decodes pictures off the main thread. Their colours arrive multiplied by alpha, as they are drawn. */
export class BrowserImages implements Images {
  decode(bytes: Uint8Array, answer: AssetAnswer<TexturePage>): void {
    createImageBitmap(new Blob([bytes as Uint8Array<ArrayBuffer>]), { premultiplyAlpha: 'premultiply' }).then(
      image => answer(null, createPage(image.width, image.height, image)),
      error => answer(error, null),
    );
  }
}
