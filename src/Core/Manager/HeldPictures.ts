import { assets } from '#engine/Assets/assets';
import { picture } from '#engine/Draw/picture';
import type { TexturePage } from '#engine/Draw/SpriteFrame';
import type { Node } from '#engine/Scene/Node';
import { Sprite } from '#engine/Widgets/Sprite';

/** Keeps pictures ready to be drawn, from `hold` to `release`, for a screen that shows them without warning. */
export class HeldPictures {
  private pages = new Set<TexturePage>();

  /** Takes the paths of atlases. */
  hold(paths: Iterable<string>): void {
    const { pages } = this;
    picture.held.add(pages);
    for (const path of paths) {
      assets.load('atlas', path, (_error, atlas) => {
        for (const page of atlas?.pages ?? []) pages.add(page);
      });
    }
  }

  /** Holds all pictures of a view, including those that are still hidden. */
  holdView(view: Node): void {
    picture.held.add(this.pages);
    const frame = view.getComponent(Sprite)?.frame;
    if (frame) this.pages.add(frame.page);
    for (const child of view.children) this.holdView(child);
  }

  release(): void {
    picture.held.delete(this.pages);
    this.pages = new Set();
  }
}
