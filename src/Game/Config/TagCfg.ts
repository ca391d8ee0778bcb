/*
 * Binds the badge rows to the base class and adds no lookups.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { TagData } from './Item/TagData';

/** The badges. */
export class TagCfg extends AbsConfig<TagData> {
  static get ins(): TagCfg {
    return TagCfg.only(TagCfg, TagData);
  }
}
