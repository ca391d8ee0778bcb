/*
 * Loads the picture that a tag's row names into its own sprite; the base class asks for it only
 * when the row changes.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { Sprite } from '#engine/Widgets/Sprite';
import type { TagData } from '../../../Config/Item/TagData';
import { AbsTagItemCom } from './AbsTagItemCom';

/** A tag as a small picture. */
export class TagIconItemCom extends AbsTagItemCom {
  protected override draw({ icon }: TagData): void {
    ResMrg.loadSprite(this.part(Sprite), `Atlas/Tag/${icon}`);
  }
}
