import { assets } from '#engine/Assets/assets';
import { picture } from '#engine/Draw/picture';
import type { TexturePage } from '#engine/Draw/SpriteFrame';
import type { Node } from '#engine/Scene/Node';
import { Sprite } from '#engine/Widgets/Sprite';

/** Pictures that a screen shows all of a sudden: they are ready from `hold` to `release`, seen or not. */
export class HeldPictures {
  private pages = new Set<TexturePage>();

  /** Names atlases. */
  hold(paths: Iterable<string>): void {
    const { pages } = this;
    picture.held.add(pages);
    for (const path of paths) {
      assets.load('atlas', path, (_error, atlas) => {
        for (const page of atlas?.pages ?? []) pages.add(page);
      });
    }
  }

  /** Takes what a view shows, also what it does not show yet. */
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
